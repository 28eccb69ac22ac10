const MOST_OPTIONS = 5;

interface Options {
  /** What the user reacted with. */
  currentEmoji: string | null;
  /** What the others reacted with, one entry each. */
  existingEmojis: readonly string[];
  /** What the user likes best. */
  emojiRanking: readonly string[];
}

/** The emojis to react with: the user's own choice, then what others chose, then the user's favourites. */
export function buildReactionOptions({ currentEmoji, existingEmojis, emojiRanking }: Options): string[] {
  const counts = new Map<string, number>();
  for (const emoji of existingEmojis) counts.set(emoji, (counts.get(emoji) ?? 0) + 1);
  const popular = [...counts].sort(([, a], [, b]) => b - a).map(([emoji]) => emoji);
  const options = new Set([...(currentEmoji ? [currentEmoji] : []), ...popular, ...emojiRanking]);
  return [...options].slice(0, MOST_OPTIONS);
}
