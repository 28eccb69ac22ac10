import emojiRegex from 'emoji-regex';

type Text = string | null | undefined;

const findEmojis = (text: Text): string[] => text?.match(emojiRegex()) ?? [];

export const emojiCount = (text: Text) => findEmojis(text).length;

export const containsEmoji = (text: Text) => emojiCount(text) > 0;

export const removeEmojis = (text: Text) => text?.replace(emojiRegex(), '') ?? '';

/** In code units; families and flags take the most. */
const LONGEST_EMOJI = 40;

export const isSingleEmoji = (text: Text) =>
  (text?.trim().length ?? 0) <= LONGEST_EMOJI && emojiCount(text) === 1 && removeEmojis(text).trim() === '';

export const containsOnlyEmojis = (text: Text) =>
  Boolean(text) && removeEmojis(text).replaceAll(' ', '') === '';

export function getFirstCharacterOrEmoji(text: Text) {
  const [emoji] = findEmojis(text);
  // Whole characters: half of a name's styled letter, such as 𝓐, would show as "�".
  return emoji && text?.startsWith(emoji) ? emoji : (Array.from(text ?? '')[0] ?? '');
}
