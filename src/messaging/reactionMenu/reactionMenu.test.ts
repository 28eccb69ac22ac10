/*
 * Checks which emojis the menu offers and where its bar and card land, as plain calculations
 * without rendering.
 */
import { buildReactionOptions } from './buildReactionOptions';
import { BAR_HEIGHT, placeReactionMenu } from './placeReactionMenu';

test("one's own reaction comes first, then what others chose most, then one's favourites", () => {
  const emojiRanking = ['💛', '👍', '💀', '😮', '🥺'];
  // 💛 with two votes goes before 🔥 with one and isn't repeated from the ranking; the limit of five
  // cuts off 😮 and 🥺.
  expect(
    buildReactionOptions({ currentEmoji: '😂', existingEmojis: ['🔥', '💛', '💛'], emojiRanking }),
  ).toEqual(['😂', '💛', '🔥', '👍', '💀']);
});

const screen = { appWidth: 400, appHeight: 800, insets: { top: 20, bottom: 24 } };
const sizes = { buttonCount: 6, cardHeight: 100 };

// The card can't start lower than 800 - 24 - 8 - 100 = 668, and the bar then gives way to 668 - 64
// - 8 = 596.
test.each([
  ['above and below a message', { y: 300, height: 50 }, 228, 358],
  ['below the status bar', { y: 30, height: 50 }, 20, 88],
  ['in reach of the newest message', { y: 700, height: 50 }, 596, 668],
  ['in reach of a message taller than the screen', { y: -3000, height: 9000 }, 20, 668],
])('the menu lies %s', (_case, message, barTop, cardTop) => {
  const { bar, card } = placeReactionMenu({ x: 50, width: 100, ...message }, sizes, screen);
  expect([bar.top, card.top]).toEqual([barTop, cardTop]);
  expect(bar.top + BAR_HEIGHT).toBeLessThanOrEqual(card.top);
});
