/*
 * Covers how listContacts normalises, deduplicates and sorts numbers, and how addSuggestions turns
 * a server count into fields.
 */
import type { AddressBookContact } from '../../native/deviceTypes';
import { addSuggestions, listContacts } from './listContacts';

const contact = (name: string, ...numbers: (string | undefined)[]): AddressBookContact => ({
  name,
  phoneNumbers: numbers.map((number) => ({ number })),
});

test('every number stands once, under its first owner, and as its country writes it', async () => {
  const contacts = await listContacts(
    [
      contact('Zoe', '020 7946 0018', '+44 20 7946 0018'),
      contact('Ann', '+442079460018', '+1 202 555 0101'),
      contact('', '+1 202 555 0102'),
      contact('Nobody', undefined, '+1 202 555 0103'),
      contact('Bakery', 'call the shop'),
    ],
    'GB',
  );
  // Both of Zoe's spellings become +442079460018, which leaves Ann only her second number. Each
  // still has `showNumber`, as it counts the numbers in the address book, not the entries left.
  // Nobody is dropped whole because the first number is missing.
  expect(contacts.map(({ name, number, showNumber }) => [name, number, showNumber])).toEqual([
    ['Ann', '+12025550101', true],
    ['Zoe', '+442079460018', true],
    ['', '+12025550102', false],
  ]);
});

test.each([
  [null, { score: 0, commonFriendsCount: 0, brivetUser: false }],
  [2, { score: 2, commonFriendsCount: 0, brivetUser: true }],
  [5, { score: 5, commonFriendsCount: 2, brivetUser: true }],
])('a number that the server counts %s times', async (count, expected) => {
  const [known, unknown] = await listContacts(
    [contact('Ann', '+12025550101'), contact('Ben', '+12025550102')],
    'US',
  );
  // A count of 5 gives 5 - 3 = 2 common friends, and 2 is held at 0. Ben's number isn't among the
  // suggestions, so his entry comes back without a score.
  const marked = addSuggestions([known, unknown] as never, [{ phone: '+12025550101', count }]);
  expect(marked).toEqual([{ ...known, ...expected }, unknown]);
});
