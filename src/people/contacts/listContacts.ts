import { delay } from '../../core/async';
import { toE164 } from '../../core/phoneNumbers';
import type { AddressBookContact } from '../../native/deviceTypes';
import type { PhoneContact } from './phoneContact';

/** Reading a phone number takes long: of a large address book, the first screen would stand still. */
const CONTACTS_AT_ONCE = 100;

/** One entry for each distinct number, sorted by name. `region` reads numbers without a calling code. */
export async function listContacts(addressBook: readonly AddressBookContact[], region: string) {
  const byNumber = new Map<string, PhoneContact>();
  for (const [index, contact] of addressBook.entries()) {
    if (index % CONTACTS_AT_ONCE === CONTACTS_AT_ONCE - 1) await delay(0);
    const phoneNumbers = contact.phoneNumbers ?? [];
    if (!phoneNumbers[0]?.number) continue;
    for (const { number: text } of phoneNumbers) {
      const number = text && toE164(text, region);
      if (!number || byNumber.has(number)) continue;
      byNumber.set(number, { ...contact, number, showNumber: phoneNumbers.length > 1 });
    }
  }
  return [...byNumber.values()].sort(byName);
}

/** By character codes, so that every phone sorts alike; the nameless come last. */
function byName({ name: a }: PhoneContact, { name: b }: PhoneContact) {
  if (!a || !b) return Number(!a) - Number(!b);
  return a < b ? -1 : Number(a > b);
}

interface Suggestion {
  phone: string;
  count?: number | null;
}

/** The server counts this much for every number that it knows; the rest are friends in common. */
const COUNT_OF_A_STRANGER = 3;

export function addSuggestions(
  contacts: readonly PhoneContact[],
  suggestions: readonly Suggestion[],
): PhoneContact[] {
  const counts = new Map(suggestions.map(({ phone, count }) => [phone, count ?? 0]));
  return contacts.map((contact) => {
    const score = counts.get(contact.number);
    if (score === undefined) return contact;
    const commonFriendsCount = Math.max(0, score - COUNT_OF_A_STRANGER);
    return { ...contact, score, commonFriendsCount, brivetUser: score > 0 };
  });
}
