/*
 * Makes initials from the names of users and contacts; a contact's single name is split and then
 * treated like a user's.
 */
import { getFirstCharacterOrEmoji } from './emoji';

const getInitial = (name: string | null | undefined) => getFirstCharacterOrEmoji(name?.trim()).toUpperCase();

interface Named {
  first_name?: string | null;
  last_name?: string | null;
}

export function generateUserInitials(user: Named | null | undefined) {
  if (!user) return null;
  const firstInitial = getInitial(user.first_name);
  const lastInitial = getInitial(user.last_name);
  return { twoInitialsTogether: firstInitial + lastInitial, firstInitial, lastInitial };
}

export function generateContactInitials(contact: { name?: string | null }) {
  // A name of spaces alone gets past this and gives empty initials, not null.
  if (!contact.name) return null;
  // Only the first two words count: "a b c" gives "AB".
  const [first_name, last_name] = contact.name.trim().split(' ');
  return generateUserInitials({ first_name, last_name });
}
