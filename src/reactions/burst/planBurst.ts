import type { PlayReactionsParams } from '../ReactionsProvider';

/** How many emoji can be in the air at once. */
export const POOL_SIZE = 60;

const PER_EMOJI = 20;
const PER_HELD_EMOJI = 30;
const MEAN_GAP = 75;

function countPerEmoji({ reactions, intensity = 0, perEmojiCount }: PlayReactionsParams) {
  const fitting = Math.floor(POOL_SIZE / reactions.length);
  if (perEmojiCount !== undefined) return Math.min(perEmojiCount, fitting);
  // Whoever holds on to the end gets a burst out of proportion.
  if (intensity >= 1) return fitting;
  const wanted =
    intensity > 0.1 ? PER_EMOJI + Math.floor((PER_HELD_EMOJI - PER_EMOJI) * intensity) : PER_EMOJI;
  return Math.min(wanted, fitting);
}

/** Which emoji sets off when, in milliseconds: the first at once, the others after it like drops of rain. */
export function planBurst(params: PlayReactionsParams, random = Math.random) {
  const count = countPerEmoji(params);
  const emojis = count > 0 ? params.reactions : params.reactions.slice(0, POOL_SIZE);
  const total = emojis.length * Math.max(count, 1);
  const meanGap = params.spawnDurationMs ? params.spawnDurationMs / total : MEAN_GAP;

  let delay = 0;
  return Array.from({ length: total }, (_, index) => {
    const particle = { emoji: emojis[index % emojis.length] as string, delay };
    delay += Math.floor(-Math.log(1 - random()) * meanGap);
    return particle;
  });
}
