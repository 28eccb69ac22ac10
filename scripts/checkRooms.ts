/*
 * Reads the TypeScript files under `src/` and holds their relative imports against the order of
 * `ROOMS`. Faults are collected and printed together, and any of them makes the process end with
 * code 1.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { preProcessFile } from 'typescript';

/** The rooms of `src/`. Each imports only from those below it; rooms in one line never import each other. */
const ROOMS = [
  ['app'],
  ['home'],
  [
    'login',
    'camera',
    'history',
    'catchup',
    'conversations',
    'groups',
    'invites',
    'quorvale',
    'journal',
    'account',
  ],
  ['friendsPage'],
  ['debug'],
  ['profile'],
  ['moments'],
  ['messaging'],
  ['captions'],
  ['reactions'],
  ['friends'],
  ['sharing'],
  ['widget'],
  ['people'],
  ['session'],
  ['navigation'],
  ['media'],
  ['ui'],
  ['i18n'],
  ['telemetry'],
  ['core'],
  ['native'],
];

const SRC = join(__dirname, '../src');
const getRoom = (path: string) => path.split('/')[0] ?? '';
/**
 * Turns the place in the list into a height: `app` has 0, `home` -1, `camera` -2. A folder that
 * isn't listed is found at -1 and so gets 1, above all others.
 */
const getHeight = (path: string) => -ROOMS.findIndex((rooms) => rooms.includes(getRoom(path)));

/** The browser plays the phone's documents with the backend's own rules; tests use whatever they need. */
const mayLeave = (file: string, target: string) =>
  /\.test\.tsx?$/.test(file) ||
  (/^native\/.*\.web\.ts$/.test(file) && target.startsWith('../backend/documents/'));

const faults: string[] = [];
for (const file of readdirSync(SRC, { recursive: true, encoding: 'utf8' })) {
  if (!/\.tsx?$/.test(file)) continue;
  if (getHeight(file) === 1) faults.push(`src/${file}: the room "${getRoom(file)}" has no place in the list`);
  for (const { fileName } of preProcessFile(readFileSync(join(SRC, file), 'utf8')).importedFiles) {
    if (!fileName.startsWith('.')) continue;
    // Brings the import into the same form as `file`: `../ui/button` in `home/page.ts` becomes
    // `ui/button`.
    const target = relative(SRC, join(SRC, dirname(file), fileName));
    if (target.startsWith('..')) {
      if (!mayLeave(file, target))
        faults.push(`src/${file} imports ${join('src', target)}, which stays outside the app`);
      continue;
    }
    if (getRoom(target) === getRoom(file)) continue;
    // Equal heights count too: `camera` and `history` are both at -2 and may not import each
    // other.
    if (getHeight(target) >= getHeight(file)) faults.push(`src/${file} imports src/${target}`);
  }
}

if (faults.length > 0) {
  console.error(faults.join('\n'));
  console.error(
    '\nImports point down the list in scripts/checkRooms.ts: hand in what a room needs from above.',
  );
  // Unlike `process.exit`, this lets the messages above be written out first.
  process.exitCode = 1;
}
