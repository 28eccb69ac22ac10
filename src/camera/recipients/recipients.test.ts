/*
 * Checks the rules of choosing by pressing recipients one after another, beginning with everyone,
 * and looking at who remains.
 */
import { ALL_FRIENDS, everyone, hasNoRecipient, pressGroup, pressRecipient } from './recipients';

test.each<[string, string[], string[]]>([
  ['a friend takes the place of everyone', ['ben'], ['ben']],
  ['friends add up in the order of their presses', ['ben', 'cleo'], ['ben', 'cleo']],
  ['a second press gives a friend up', ['ben', 'cleo', 'ben'], ['cleo']],
  ['everyone takes the place of friends', ['ben', 'cleo', ALL_FRIENDS], [ALL_FRIENDS]],
  ['everyone can be given up', [ALL_FRIENDS], []],
])('%s', (_, presses, selectedFriends) => {
  // Each press works on the result of the one before. For ben, cleo, ben the selection goes from
  // everyone to ben, to ben and cleo, to cleo.
  const chosen = presses.reduce(pressRecipient, everyone);
  expect(chosen.selectedFriends).toEqual(selectedFriends);
  expect(hasNoRecipient(chosen)).toBe(selectedFriends.length === 0);
});

// The last line presses the chosen group again, which leaves nobody rather than going back to
// everyone.
test('a group stands alone: it takes the place of friends, and a friend that of a group', () => {
  const group = pressGroup(everyone, 'climbers');
  expect(group).toEqual({ selectedFriends: [], selectedGroupId: 'climbers' });
  expect(hasNoRecipient(group)).toBe(false);
  expect(pressRecipient(group, 'ben')).toEqual({ selectedFriends: ['ben'], selectedGroupId: null });
  expect(hasNoRecipient(pressGroup(group, 'climbers'))).toBe(true);
});
