import type { emojiTable } from './emojiTable';

export type EmojiCategory = keyof typeof emojiTable;

export interface CataloguedEmoji {
  emoji: string;
  hasSkinTones: boolean;
  /** English, in lower case. */
  words: string[];
}

export type EmojiCatalogue = { category: EmojiCategory; emojis: CataloguedEmoji[] }[];

function readEntry(entry: string): CataloguedEmoji {
  const [name = '', ...words] = entry.split(' ');
  const hasSkinTones = name.endsWith('*');
  return { emoji: hasSkinTones ? name.slice(0, -1) : name, hasSkinTones, words };
}

let catalogue: Promise<EmojiCatalogue> | undefined;

/** All emojis, in the order in which keyboards show them. */
export function loadEmojiCatalogue(): Promise<EmojiCatalogue> {
  catalogue ??= import('./emojiTable').then(
    (module) =>
      Object.entries(module.emojiTable).map(([category, entries]) => ({
        category: category as EmojiCategory,
        emojis: entries.split('|').map(readEntry),
      })),
    (error) => {
      // Offline, perhaps: the next opening asks again.
      catalogue = undefined;
      throw error;
    },
  );
  return catalogue;
}

/** Those that have a word for each word of the search. An emoji finds itself. */
export function searchEmojis(catalogue: EmojiCatalogue, search: string): CataloguedEmoji[] {
  const terms = search.trim().toLowerCase().split(/\s+/);
  const fits = ({ emoji, words }: CataloguedEmoji) =>
    terms.every((term) => emoji === term || words.some((word) => word.startsWith(term)));
  return catalogue.flatMap(({ emojis }) => emojis.filter(fits));
}

const SKIN_TONES = ['🏻', '🏼', '🏽', '🏾', '🏿'];

/** The emoji in all its skin tones, the neutral one first. Of several people, each gets the tone. */
export const getSkinTones = (emoji: string) => [
  emoji,
  ...SKIN_TONES.map((tone) =>
    emoji.replace(/^.\uFE0F?|[👨👩🧑]/gu, (person) => person.replace('\uFE0F', '') + tone),
  ),
];
