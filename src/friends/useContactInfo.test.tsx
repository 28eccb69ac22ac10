/*
 * Checks which picture useContactInfo picks for a friend who may also be in the address book. Each
 * row changes one address book entry, and the hook runs with that entry and the friend ann
 * supplied through the two contexts.
 */
import { renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { ContactsContext, useContacts } from '../people/contacts/ContactsProvider';
import type { PhoneContact } from '../people/contacts/phoneContact';
import type { User } from '../people/users';
import { FriendsContext, type FriendsContextValue } from './FriendsProvider';
import useContactInfo from './useContactInfo';

const ann: User = {
  uid: 'ann',
  first_name: 'ann',
  last_name: '',
  phone: '+12025550101',
  profile_picture_url: 'profile.jpg',
  badge: null,
};

/**
 * Has ann's number, which is what links the two. The name differs, so the test also shows that
 * fullName comes from the profile.
 */
const entry = { name: 'Annie', number: '+12025550101', showNumber: false };

function Providers({ contact, children }: PropsWithChildren<{ contact: Partial<PhoneContact> }>) {
  const contacts = [{ ...entry, ...contact }];
  // The cast allows a value with `friends` alone, the one field that the hook reads.
  return (
    <FriendsContext.Provider value={{ friends: { ann } } as unknown as FriendsContextValue}>
      <ContactsContext.Provider value={{ ...useContacts(), contacts }}>{children}</ContactsContext.Provider>
    </FriendsContext.Provider>
  );
}

// The flag decides, not the image: an entry that claims a picture without having one gives
// undefined, with no return to the profile's.
test.each<[string, Partial<PhoneContact>, string | undefined]>([
  ['the address book has one', { imageAvailable: true, image: { uri: 'book.jpg' } }, 'book.jpg'],
  ['the address book has none', { imageAvailable: false }, 'profile.jpg'],
  ['the address book only claims one', { imageAvailable: true }, undefined],
  [
    'another number has one',
    { number: '+1', imageAvailable: true, image: { uri: 'book.jpg' } },
    'profile.jpg',
  ],
])("a friend's picture when %s", (_case, contact, profilePictureUri) => {
  const { result } = renderHook(() => useContactInfo('ann'), {
    wrapper: ({ children }) => <Providers contact={contact}>{children}</Providers>,
  });
  // The empty last name must leave no trailing space.
  expect(result.current).toMatchObject({ fullName: 'ann', initials: 'A', profilePictureUri });
});
