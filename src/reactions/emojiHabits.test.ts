/*
 * Tests how emojis are ranked and how picks are stored. The ranking gets counts and ages directly,
 * measured from a fixed time, while the storage tests pick through openEmojiHabits and read the
 * legacy store back. Each of those has a user id of its own, so that no counts carry over.
 */
import * as legacyStore from '../core/legacyStore';
import { getDefaultQuickReactionParams } from '../core/remoteConfig/builtInRecords';
import { openEmojiHabits } from './openEmojiHabits';
import { rankReactions } from './rankReactions';

const NOW = Date.UTC(2026, 0, 20);
const config = getDefaultQuickReactionParams();

/** Each emoji with how often, and how many days ago, it was picked. */
const rank = (picks: Record<string, [count: number, days: number]>, count = 3, values = config) =>
  rankReactions(
    {
      emojiScores: new Map(Object.entries(picks).map(([emoji, [picked]]) => [emoji, picked])),
      lastPicked: new Map(
        Object.entries(picks).map(([emoji, [, days]]) => [emoji, new Date(NOW - days * 86_400_000)]),
      ),
      config: values,
      now: NOW,
    },
    count,
  ).join('');

test('ranks by count and age, with an advance for the emojis that everybody starts with', () => {
  expect(rank({})).toBe('💛🔥😂');
  // Six are not the three above with more added: 🔥 and 😂 are missing here.
  expect(rank({}, 6)).toBe('💛🫶😍💕🤣😋');
  // 💛 leads while nothing is picked, but three picks from ten days ago leave it out of the first
  // three.
  expect(rank({ '😍': [12, 2], '💛': [3, 10] })).toBe('🔥😂😍');
  expect(rank({ '🐸': [1, 0] })).toBe('💛🔥😂');
  // One pick wasn't enough to bring in an emoji from outside the defaults; seven put it second.
  expect(rank({ '🐸': [7, 0] })).toBe('💛🐸🔥');
  // The clock was set back by a day since the pick.
  expect(rank({ '🐸': [7, -1] })).toBe('💛🐸🔥');
  expect(rank({ '🐸': [70, 0] }, 3, { ...config, default_bonus_count: 0 })).toBe('💛🔥😂');
});

describe('what is stored', () => {
  const storedCounts = async (uid: string) => Object.fromEntries(await legacyStore.getNumTimesPicked(uid));
  // `void` keeps the spy from being returned, since Jest accepts only a promise or undefined from
  // a hook.
  beforeEach(() => void jest.spyOn(console, 'error').mockImplementation());
  afterEach(() => jest.restoreAllMocks());

  test('picks from before the stored ones are read join them', async () => {
    await legacyStore.setNumTimesPicked('ada', new Map([['🐸', 40]]));
    await legacyStore.setLastPicked('ada', new Map([['🐸', new Date(NOW)]]));
    const habits = openEmojiHabits('ada');
    // Nothing has loaded the habits yet, and both picks start before either is awaited. The stored
    // 40 must still be added to: 40 + 1 = 41.
    await Promise.all([habits.pick('🐸', 1), habits.pick('🔥', 0.5)]);
    expect(await storedCounts('ada')).toEqual({ '🐸': 41, '🔥': 0.5 });
    expect([...(await legacyStore.getLastPicked('ada')).keys()]).toEqual(['🐸', '🔥']);
  });

  test('a failed reading overwrites nothing, and the next pick reads again', async () => {
    await legacyStore.setNumTimesPicked('ben', new Map([['🐸', 40]]));
    // Rejects only once, so the second pick reads the real store.
    jest.spyOn(legacyStore, 'getNumTimesPicked').mockRejectedValueOnce(new Error('The disk is busy.'));
    const habits = openEmojiHabits('ben');
    await habits.pick('🐸', 1);
    // Writing now would have replaced the stored 40 with a count of 1.
    expect(await storedCounts('ben')).toEqual({ '🐸': 40 });
    await habits.pick('🐸', 1);
    // The first pick was held in memory, not lost: 40 + 1 + 1 = 42.
    expect(await storedCounts('ben')).toEqual({ '🐸': 42 });
  });

  test('a text that is no JSON counts as nothing', async () => {
    // Unlike the plain Error above, a SyntaxError doesn't hold back the writing: this pick is
    // stored at once.
    jest.spyOn(legacyStore, 'getLastPicked').mockRejectedValueOnce(new SyntaxError('Unexpected token'));
    const habits = openEmojiHabits('cleo');
    await habits.pick('🔥', 1);
    expect(await storedCounts('cleo')).toEqual({ '🔥': 1 });
  });
});
