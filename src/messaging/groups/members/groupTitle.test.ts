/*
 * Pins down how a nameless group is titled from first names, and when two names count as the same.
 */
import { defaultGroupTitle, hasGroupNameChanged } from './groupTitle';

// "Zeta" is given before "alpha" because capitals sort first by character code: the expected
// titles need a comparison that ignores case.
test.each([
  [[], 'Group', 'Group'],
  [['Ben'], 'Group', 'Group'],
  [['Zeta', 'alpha'], 'alpha and Zeta', 'alpha and Zeta'],
  [['Zeta', 'alpha', 'Beta'], 'alpha, Beta and Zeta', '3 people'],
  [['Zeta', 'alpha', 'Beta', 'Dan'], 'alpha, Beta and 2 others', '4 people'],
])('a group of %j is called "%s", or "%s" where there is little room', (names, title, compact) => {
  expect([defaultGroupTitle(names), defaultGroupTitle(names, 'compact')]).toEqual([title, compact]);
});

test('blanks around a name, or alone, make no other name', () => {
  expect([hasGroupNameChanged(' Walks', 'Walks '), hasGroupNameChanged('  ', null)]).toEqual([false, false]);
  expect(hasGroupNameChanged('Walks', null)).toBe(true);
});
