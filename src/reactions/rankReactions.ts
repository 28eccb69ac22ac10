import type { QuickReactionParams } from './remoteValues';

/** Picks in the order in which each emoji was first picked; a quick tap counts half. */
export interface EmojiHabits {
  emojiScores: ReadonlyMap<string, number>;
  lastPicked: ReadonlyMap<string, Date>;
}

const DAY_IN_SECONDS = 86_400;

/** For when more emojis are asked for than the remote values name. */
const builtInReactions = ['💛', '🫶', '😍', '💕', '🤣', '😋', '🥰', '🥺', '😱'];

export function getDefaultReactions({ default_reactions }: QuickReactionParams, count: number) {
  const reactions = default_reactions.length >= count ? default_reactions : builtInReactions;
  return reactions.slice(0, count);
}

/** A clock that was set back, or a date that can't be read, makes a pick as recent as can be. */
function getAgeInDays(pickedAt: Date, now: number) {
  const seconds = Math.floor((now - pickedAt.getTime()) / 1000);
  return seconds > 0 ? seconds / DAY_IN_SECONDS : 0;
}

interface Ranking extends EmojiHabits {
  config: QuickReactionParams;
  now: number;
}

/** The emojis somebody is most likely to want, by how often and how recently they chose them. */
export function rankReactions({ emojiScores, lastPicked, config, now }: Ranking, count: number): string[] {
  const defaults = getDefaultReactions(config, count);
  const { time_weight, frequency_weight, default_bonus_count } = config;
  const fullCount = defaults.length * default_bonus_count;
  if (lastPicked.size === 0 || fullCount === 0) return defaults;

  const scores = new Map<string, number>();
  for (const [emoji, pickedAt] of lastPicked) {
    const picks = emojiScores.get(emoji);
    const score =
      picks === undefined
        ? 0
        : time_weight / (1 + getAgeInDays(pickedAt, now)) + frequency_weight * (picks / fullCount);
    scores.set(emoji, score);
  }
  for (const [position, emoji] of defaults.entries()) {
    const bonus = ((default_bonus_count + defaults.length - 1 - position) / fullCount) * frequency_weight;
    scores.set(emoji, bonus + (scores.get(emoji) ?? time_weight));
  }
  return [...scores]
    .sort(([, one], [, other]) => other - one)
    .slice(0, count)
    .map(([emoji]) => emoji);
}
