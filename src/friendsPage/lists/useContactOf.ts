import { useMemo } from 'react';
import { useContacts } from '../../people/contacts/ContactsProvider';
import type { User } from '../../people/users';

/** Finds people in the address book by their number. */
export function useContactOf() {
  const { contacts } = useContacts();
  return useMemo(() => {
    const byNumber = new Map(contacts.map((contact) => [contact.number, contact]));
    return ({ phone }: User) => (phone ? byNumber.get(phone) : undefined);
  }, [contacts]);
}
