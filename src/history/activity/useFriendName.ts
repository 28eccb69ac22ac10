/*
 * Gives components a function that looks up a uid among the current friends and contacts and
 * returns the first name.
 */
import { useFriends } from '../../friends/FriendsProvider';
import { friendUidToContact } from '../../moments/cell/friendUidToContact';
import { useContacts } from '../../people/contacts/ContactsProvider';

/** What the user calls a friend. */
export function useFriendName() {
  const { friends } = useFriends();
  const { contacts } = useContacts();
  return (uid: string) => friendUidToContact(Object.values(friends), contacts, uid).firstName;
}
