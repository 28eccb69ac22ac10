/*
 * Pins down the sizes at which a message cell changes: how many reaction badges fit, how much of a
 * name is left beside them, and which words of a sentence turn bold.
 */
import { computeMaxFit, getReactionRowWidth } from './badgeGeometry';
import { getDisplayName } from './getDisplayName';
import { splitIntoBoldSegments } from './splitIntoBoldSegments';

// The pairs sit on either side of a limit. Two badges take 72 - 4 = 68, which is 52.5 + 15.5, so
// at 52 only one is left.
test.each([
  [52.5, 0, 0],
  [0, 1, 1],
  [52.5, 2, 2],
  [52, 2, 1],
  [84.5, 3, 3],
  [84, 3, 2],
  [94.5, 5, 3],
  [94, 5, 2],
])('on a message %d wide with %i reactions there is room for %i', (width, count, fit) => {
  expect(computeMaxFit(width, count)).toBe(fit);
});

// Beside two badges on 120 there is 120 + 15.5 - 72 - 8 = 55.5: too little for the 58.5 of
// "Annabella", yet above 19.5, so the first name is kept. On 50 with one badge 17.5 remains, and
// the name goes.
test('a name gives way to the reactions beside it', () => {
  const roomBeside = (bubbleWidth: number, count: number) =>
    bubbleWidth + 15.5 - getReactionRowWidth(count, bubbleWidth) - 8;
  const nameIn = (room: number) => getDisplayName('Annabella', 'Smith', room);
  expect([
    nameIn(200),
    nameIn(80),
    nameIn(60),
    nameIn(roomBeside(120, 2)),
    nameIn(roomBeside(50, 1)),
  ]).toEqual(['Annabella Smith', 'Annabella S.', 'Annabella', 'Annabella', null]);
  expect(getDisplayName('Ann', undefined, 10)).toBeNull();
});

test('names stand out in a sentence, each where it follows the one before', () => {
  const show = (text: string, tokens: string[]) =>
    splitIntoBoldSegments(text, tokens).map((segment) =>
      segment.isBold ? `*${segment.text}*` : segment.text,
    );
  expect(show('Ben called it Ben', ['Ben', 'Ben'])).toEqual(['*Ben*', ' called it ', '*Ben*']);
  expect(show('left the group', ['', 'Cleo', 'group'])).toEqual(['left the ', '*group*']);
});
