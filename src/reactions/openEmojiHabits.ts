import { getLastPicked, getNumTimesPicked, setLastPicked, setNumTimesPicked } from '../core/legacyStore';
import { logger } from '../core/logger';
import type { EmojiHabits } from './rankReactions';

interface Pick {
  emoji: string;
  weight: number;
  at: Date;
}

const addPick = ({ emojiScores, lastPicked }: EmojiHabits, { emoji, weight, at }: Pick): EmojiHabits => ({
  emojiScores: new Map(emojiScores).set(emoji, (emojiScores.get(emoji) ?? 0) + weight),
  lastPicked: new Map(lastPicked).set(emoji, at),
});

/** A text that is no JSON holds nothing that could still be saved. */
async function orEmpty<Value>(reading: Promise<Map<string, Value>>): Promise<Map<string, Value>> {
  try {
    return await reading;
  } catch (error) {
    if (error instanceof SyntaxError) return new Map();
    throw error;
  }
}

/**
 * What one person reacts with. Both tables are written whole, so picks wait until the stored ones are
 * read: written earlier, a single tap would replace the habits of years.
 */
export function openEmojiHabits(uid: string | null) {
  let habits: EmojiHabits = { emojiScores: new Map(), lastPicked: new Map() };
  let waiting: Pick[] = [];
  let isRead = false;
  let reading: Promise<void> | undefined;

  async function read() {
    if (!uid) return;
    try {
      const [emojiScores, lastPicked] = await Promise.all([
        orEmpty(getNumTimesPicked(uid)),
        orEmpty(getLastPicked(uid)),
      ]);
      habits = waiting.reduce<EmojiHabits>(addPick, { emojiScores, lastPicked });
      waiting = [];
      isRead = true;
    } catch (error) {
      logger.error(new Error('Failed to load emoji frequency data', { cause: error }));
    } finally {
      reading = undefined;
    }
  }

  async function write() {
    if (!uid) return;
    try {
      await Promise.all([
        setNumTimesPicked(uid, new Map(habits.emojiScores)),
        setLastPicked(uid, new Map(habits.lastPicked)),
      ]);
    } catch (error) {
      logger.error(new Error('Failed to persist emoji frequency data', { cause: error }));
    }
  }

  /** Settles when the stored picks are read, or can't be. */
  async function load() {
    if (isRead) return;
    reading ??= read();
    await reading;
  }

  return {
    getHabits: () => habits,
    load,
    /** Counts at once, and never fails. */
    async pick(emoji: string, weight: number) {
      const pick = { emoji, weight, at: new Date() };
      habits = addPick(habits, pick);
      if (!isRead) {
        waiting.push(pick);
        await load();
      }
      if (isRead) await write();
    },
  };
}
