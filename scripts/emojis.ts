/**
 * Writes the emojis that people can choose from, with the words by which they are found. Run it after an update of
 * the packages that it reads: `npx tsx scripts/emojis.ts`.
 */
import { execFileSync } from 'node:child_process';
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import keywords from 'emojilib/dist/emoji-en-US.json';
import groups from 'unicode-emoji-json/data-by-group.json';

/** Phones in use draw no later ones. */
const LATEST_VERSION = 15;

const root = join(__dirname, '..');

function wordsOf({ emoji, name }: { emoji: string; name: string }) {
  const texts = [name, ...((keywords as Record<string, string[]>)[emoji] ?? [])];
  const words = texts.flatMap((text) => text.toLowerCase().match(/[\p{L}\d]+/gu) ?? []);
  return [...new Set(words)].join(' ');
}

const lines = groups.map(({ slug, emojis }) => {
  const entries = emojis
    .filter(({ emoji_version }) => Number(emoji_version) <= LATEST_VERSION)
    .map((emoji) => `${emoji.emoji}${emoji.skin_tone_support ? '*' : ''} ${wordsOf(emoji)}`);
  return `  ${slug}: ${JSON.stringify(entries.join('|'))},`;
});
const file = 'src/reactions/picker/emojiTable.ts';
writeFileSync(
  join(root, file),
  `// Written by scripts/emojis.ts. An emoji that comes in several skin tones has a star.\nexport const emojiTable = {\n${lines.join('\n')}\n};\n`,
);
execFileSync('npx', ['biome', 'format', '--write', file], { cwd: root });
