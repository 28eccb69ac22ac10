/*
 * Checks how many emojis a burst holds and how their delays are spaced.
 */
import { planBurst } from './planBurst';

const emojis = (count: number) => Array.from({ length: count }, (_, index) => String(index));

// Intensity 0.5 gives 20 + floor(10 × 0.5) = 25, while 1 takes all that fit. Seven emojis fit
// floor(60 / 7) = 8 times each, so 56 fly. Of 61 none fits even once, and the first 60 go singly.
test.each([
  // emojis, what the burst is asked for, how many fly in all
  [1, {}, 20],
  [1, { intensity: 0.1 }, 20],
  [1, { intensity: 0.5 }, 25],
  [1, { intensity: 0.99 }, 29],
  [1, { intensity: 1 }, 60],
  [3, { intensity: 1 }, 60],
  [7, {}, 56],
  [61, {}, 60],
  [2, { perEmojiCount: 3, intensity: 1 }, 6],
  [2, { perEmojiCount: 0 }, 2],
  [2, { perEmojiCount: 50 }, 60],
])('%i emojis with %j are %i in the air', (count, wish, total) => {
  expect(planBurst({ reactions: emojis(count), from: 'top', ...wish })).toHaveLength(total);
});

test('The emojis take turns, the first at once and the rest spread over the time given', () => {
  const burst = planBurst(
    { reactions: ['🔥', '😂'], from: 'bottom', perEmojiCount: 2, spawnDurationMs: 400 },
    () => 0.5,
  );
  // The mean gap is 400 / 4 = 100 ms, and a random value of 0.5 makes each step floor(-ln(0.5) ×
  // 100) = 69.
  expect(burst).toEqual([
    { emoji: '🔥', delay: 0 },
    { emoji: '😂', delay: 69 },
    { emoji: '🔥', delay: 138 },
    { emoji: '😂', delay: 207 },
  ]);
});
