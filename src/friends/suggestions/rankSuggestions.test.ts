/*
 * Covers the picking of likely friends from the address book, the weighted ranking of contacts
 * together with users, and the search by name. The helpers build contacts whose number derives
 * from their name, so each made here has its own key and the expected order can be read off names.
 */
import type { PhoneContact } from '../../people/contacts/phoneContact';
import type { User } from '../../people/users';
import { getSuggestionKey } from './friendSuggestion';
import { getFriendSuggestions, jitter, searchByName, sortSuggestions } from './rankSuggestions';

const contact = (name: string, more: Partial<PhoneContact> = {}): PhoneContact => ({
  name,
  number: `+${name}`,
  showNumber: false,
  ...more,
});
const list = (count: number, create: (index: number) => PhoneContact) =>
  Array.from({ length: count }, (_, index) => create(index));
const names = (contacts: readonly PhoneContact[]) => contacts.map(({ name }) => name);

test('a few names with an emoji come first, then whom the server knows best, then those with a picture', () => {
  const friends = list(3, (index) => contact(`🌵${index}`));
  const known = list(12, (index) => contact(`k${index}`, { score: index + 1 }));
  const others = [contact('plain'), contact('pictured', { imageAvailable: true })];

  // Thirteen come back: the limit of ten applies to the scored contacts apart from the three with
  // an emoji. The score is index + 1, so k11 leads with 12, and k0 and k1 fall out. No place is
  // left for the pictured one.
  expect(names(getFriendSuggestions([...known, ...others, ...friends]))).toEqual([
    ...names(friends),
    ...names(known.toReversed().slice(0, 10)),
  ]);
  expect(names(getFriendSuggestions(others))).toEqual(['pictured', 'plain']);
  // Six people with an emoji are no longer the few closest.
  const many = list(6, (index) => contact(`🌵${index}`));
  expect(names(getFriendSuggestions([...many, ...known])).slice(0, 1)).toEqual(['k11']);
});

test('friends of friends rank by how many friends they share, and everybody keeps their place', () => {
  const dan = { uid: 'dan' } as User;
  const eve = { uid: 'eve' } as User;
  // With only fof_per_mutual at work, eve scores 4, dan 1 and both contacts 0, so the tie between
  // a and b shows that equals keep their order.
  const weights = {
    contact_with_emoji: 0,
    fof_per_mutual: 1,
    contact_per_mutual: 0,
    with_photo: 0,
    random: 0,
  };
  const fofCountByUid = new Map([
    ['dan', 1],
    ['eve', 4],
  ]);
  const ranked = sortSuggestions([contact('a'), contact('b'), dan, eve], { weights, fofCountByUid });
  expect(ranked.map(getSuggestionKey)).toEqual(['eve', 'dan', '+a', '+b']);
  // Traced by hand: 97, then 31 * 97 + 98 = 3105, then 31 * 3105 + 99 = 96354, divided by 2 ** 31
  // - 1.
  expect(jitter('abc')).toBe(96354 / 2147483647);
});

test('a search finds whose first, last or whole name begins so', () => {
  const contacts = [
    contact('Anna Smith', { firstName: 'Anna' }),
    contact('Lee Andrews', { lastName: 'Andrews' }),
    contact('Joanna Lee', { firstName: 'Joanna' }),
  ];
  // Joanna contains "an" but doesn't begin with it, so she is left out.
  expect(names(searchByName(contacts, 'AN'))).toEqual(['Anna Smith', 'Lee Andrews']);
  const chloes = [contact('Chloé Martin'), contact('CHLOE')];
  // Case and accents must not matter, neither in the query nor in the name.
  for (const text of ['chloe', 'Chloé']) expect(searchByName(chloes, text)).toEqual(chloes);
  expect(searchByName(contacts, '')).toEqual([]);
});
