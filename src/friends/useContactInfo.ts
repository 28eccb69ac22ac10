import { useMemo } from 'react';
import { generateUserInitials } from '../core/initials';
import { useContacts } from '../people/contacts/ContactsProvider';
import type { PhoneContact } from '../people/contacts/phoneContact';
import { readStoredUser } from '../people/fetchUser';
import type { User } from '../people/users';
import { useFriends } from './FriendsProvider';

export interface ContactInfo {
  friend?: User;
  /** The friend, or somebody who was one, as the phone has kept them. */
  person?: User;
  /** Their entry in the phone's address book. */
  contact?: PhoneContact;
  /** Whichever of the two has the picture to show. */
  face?: User | PhoneContact;
  fullName: string;
  initials?: string;
  profilePictureUri?: string;
}

/** What a screen needs to show a friend. The picture that the user chose for them in the address book comes first. */
export default function useContactInfo(uid: string | null | undefined): ContactInfo {
  const { friends } = useFriends();
  const { contacts } = useContacts();
  const friend = uid ? friends[uid] : undefined;
  // Nothing new is asked about whoever has ended the friendship, or blocked the user.
  const person = useMemo(
    () => friend ?? (uid ? readStoredUser(uid, 'useContactInfo') : undefined),
    [friend, uid],
  );
  return useMemo(() => {
    if (!person) return { fullName: '' };
    const contact = person.phone ? contacts.find(({ number }) => number === person.phone) : undefined;
    const isPictured = contact?.imageAvailable;
    return {
      friend,
      person,
      contact,
      face: isPictured ? contact : person,
      fullName: [person.first_name, person.last_name].filter(Boolean).join(' '),
      initials: generateUserInitials(person)?.twoInitialsTogether,
      profilePictureUri: (isPictured ? contact?.image?.uri : person.profile_picture_url) ?? undefined,
    };
  }, [friend, person, contacts]);
}
