import { useMemo } from 'react';
import { generateUserInitials } from '../core/initials';
import { useContacts } from '../people/contacts/ContactsProvider';
import type { PhoneContact } from '../people/contacts/phoneContact';
import type { User } from '../people/users';
import { useFriends } from './FriendsProvider';

export interface ContactInfo {
  friend?: User;
  /** The friend's entry in the phone's address book. */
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
  return useMemo(() => {
    if (!friend) return { fullName: '' };
    const contact = friend.phone ? contacts.find(({ number }) => number === friend.phone) : undefined;
    const isPictured = contact?.imageAvailable;
    return {
      friend,
      contact,
      face: isPictured ? contact : friend,
      fullName: [friend.first_name, friend.last_name].filter(Boolean).join(' '),
      initials: generateUserInitials(friend)?.twoInitialsTogether,
      profilePictureUri: (isPictured ? contact?.image?.uri : friend.profile_picture_url) ?? undefined,
    };
  }, [friend, contacts]);
}
