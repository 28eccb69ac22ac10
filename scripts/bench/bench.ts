/*
 * Measures Brivet against a small app built from the same packages and prints tables, with limits
 * beside many of the figures. The first command-line argument picks one part; without a known one,
 * bench runs the long comparison. The print functions measure and print, and those that need the
 * empty app's build receive its folder, so bench makes that build once and hands it on. The
 * shorter parts make their own builds first and then call the same print functions. A figure above
 * its limit is only shown beside it; what ends the process with code 1 is a thrown error.
 */
import { join } from 'node:path';
import { buildWebWhenChanged, WEB_BUILD } from '../webBuild';
import { build, getBytecodeSize, getScriptSize, getStartScriptSize } from './builds';
import { countDrawings, type Drawn, listCauses, sumDrawn } from './countDrawings';
import { measureFrames } from './measureFrames';
import { measureGroups } from './measureGroups';
import { measureLargeAccount } from './measureLargeAccount';
import { measureSending } from './measureSending';
import { measureStarts } from './measureStarts';

/**
 * Both paths start from this script's folder and not from the working directory, so they hold
 * wherever it is started.
 */
const ROOT = join(__dirname, '../..');
const EMPTY_APP = join(__dirname, 'emptyApp');

/** How many components each step may draw. */
const MOST_DRAWN: Record<string, number> = {
  'Leaving the app': 10,
  'Coming back': 10,
  'Coming to rest on the history': 100,
  'Pressing the shutter': 600,
  Sending: 1000,
  // The emojis are ranked anew for each photo.
  'A page of the history': 350,
  'A letter of a caption': 20,
  'Pressing the shutter, with 50 groups': 600,
  'A message, on the chat list': 300,
  'Opening a group': 4000,
  'A message, in a group': 300,
  'Back to the chat list': 300,
};

/**
 * Only the goal is rounded, as it may be computed from a measured time: twice 100.3 ms is shown as
 * 201. The other two figures are printed as they come.
 */
const row = (empty: number, brivet: number, goal: number) => ({
  'Empty app': empty,
  Brivet: brivet,
  'At most': Math.round(goal),
});

/**
 * Prints size and start beside an empty app of the same packages, and what is drawn again. Sizes and counts are exact.
 * Of times only the ratio within one run counts: whatever else the computer does slows both.
 */
async function bench() {
  console.log('Building both apps and opening them in turn. This takes some minutes.');
  buildWebWhenChanged();
  const emptyWeb = build(EMPTY_APP, 'web');
  // This size is also the base of the limit below: 400 kB in the empty app would allow Brivet 750
  // kB.
  const script = getStartScriptSize(emptyWeb);
  const bytecode = getBytecodeSize(build(EMPTY_APP, 'android'));
  const brivetBytecode = getBytecodeSize(build(ROOT, 'android'));
  const { online, offline, photo } = await measureStarts(emptyWeb, WEB_BUILD);

  // Sizes may exceed the empty app's by a fixed amount, times by a factor of two. The first photo
  // of 5,000 moments is held to the time of 50, so a longer history is allowed no extra time.
  console.table({
    'Script before the first screen (kB, gzip)': row(script, getStartScriptSize(WEB_BUILD), script + 350),
    'All script (kB, gzip)': { 'Empty app': getScriptSize(emptyWeb), Brivet: getScriptSize(WEB_BUILD) },
    'Bytecode for the phone (kB)': row(bytecode, brivetBytecode, bytecode + 6500),
    'First screen (ms)': row(online.empty, online.few, online.empty * 2),
    '… with 5,000 moments in place of 50': row(online.empty, online.many, online.empty * 2),
    '… with the backend stopped': row(offline.empty, offline.few, offline.empty * 2),
    'First photo of 50 moments (ms)': { Brivet: photo.few },
    'First photo of 5,000 moments (ms)': { Brivet: photo.many, 'At most': photo.few },
  });
  // Each part is awaited before the next one starts; run together, they would compete for the
  // processor and distort each other's times.
  await printDrawings(WEB_BUILD);
  await printLargeAccount(WEB_BUILD);
  await printFrames(emptyWeb);
  await printSending(emptyWeb);
  await printGroups();
}

async function printLargeAccount(webBuild: string) {
  const { opening, idle, drawn } = await measureLargeAccount(webBuild);
  console.table({
    'Opening the chat list with 200 friends (ms)': { Brivet: Math.round(opening) },
    'At rest on the chat list: work each second (ms)': { Brivet: Math.round(idle.work), 'At most': 10 },
    // The groups ask now and then whether their socket has gone deaf.
    '… requests in a minute': { Brivet: idle.requests, 'At most': 2 },
  });
  printDrawn(drawn);
  // The counts go back to explainDrawings, which lists their causes; bench ignores them.
  return drawn;
}

async function printSending(emptyWeb: string) {
  const { plain, chat } = await measureSending(emptyWeb, WEB_BUILD);
  console.table({
    'One more row among 500 (ms)': { 'Plain list': plain, 'Sent message': chat, 'At most': 2 * plain },
  });
}

async function printFrames(emptyWeb: string) {
  const longest = await measureFrames(emptyWeb, WEB_BUILD);
  // The limit is read by the key 'Plain pager', which has to stay the same as in the result of
  // measureFrames. A plain frame of 50 ms allows 100.
  console.table({
    'Longest frame, slowed four times (ms)': { ...longest, 'At most': 2 * longest['Plain pager'] },
  });
}

async function benchFrames() {
  buildWebWhenChanged();
  await printFrames(build(EMPTY_APP, 'web'));
}

async function benchLargeAccount() {
  buildWebWhenChanged();
  await printLargeAccount(WEB_BUILD);
}

async function benchSending() {
  buildWebWhenChanged();
  await printSending(build(EMPTY_APP, 'web'));
}

async function printGroups() {
  const groups = await measureGroups();
  // Keeps one decimal: 12.34 becomes 123.4, then 123, then 12.3.
  const round = (value: number) => Math.round(10 * value) / 10;
  console.table({
    'Storing 10,000 group messages in 250 pages (ms)': {
      Plainly: round(groups.plain),
      Brivet: round(groups.pages),
      'At most': round(2 * groups.plain),
    },
  });
  // The first row turns milliseconds into microseconds, so 0.25 ms for a message is shown as 250.
  // The second row stays in milliseconds.
  console.table({
    'Catching up with one message (µs)': {
      'Of 1,000': round(1000 * groups.eachOfFew),
      'Of 5,000': round(1000 * groups.eachOfMany),
    },
    'Longest that the screen waits (ms)': {
      'Of 1,000': round(groups.longestWithFew),
      'Of 5,000': round(groups.longestWithMany),
    },
  });
}

async function printDrawings(webBuild: string) {
  const { commitsBeforeFirstScreen, steps } = await countDrawings(webBuild);
  printDrawn(steps);
  console.log(`Commits before the first screen: ${commitsBeforeFirstScreen} (at most 3)`);
  return steps;
}

function printDrawn(steps: Record<string, Drawn>) {
  // The limit is found by the step's name, so a step renamed where it is counted must be renamed
  // in MOST_DRAWN too. Without an entry it is printed with no limit.
  const rows = Object.entries(steps).map(([name, drawn]) => [
    name,
    { 'Components drawn': sumDrawn(drawn), 'At most': MOST_DRAWN[name] },
  ]);
  console.table(Object.fromEntries(rows));
}

/** Only the counts, with what causes them, from a build that keeps the components' names. */
async function explainDrawings() {
  // The extra option becomes part of the output folder's name, so this build does not overwrite
  // the minified one.
  const webBuild = build(ROOT, 'web', '--no-minify');
  const steps = { ...(await printDrawings(webBuild)), ...(await printLargeAccount(webBuild)) };
  for (const name in steps) console.log(`\n${name}: ${listCauses(steps[name] ?? {})}`);
}

// Comes before any part runs, so that the settings are in the environment by then. Without the
// file this throws and nothing is measured.
process.loadEnvFile(join(ROOT, '.env'));
const parts: Record<string, () => Promise<unknown>> = {
  friends: benchLargeAccount,
  drawings: explainDrawings,
  frames: benchFrames,
  groups: printGroups,
  sending: benchSending,
};
const run = parts[process.argv[2] ?? ''] ?? bench;
// Exits explicitly because a browser or server left open by a failed part could otherwise keep the
// process alive.
run().catch((error) => {
  console.error(error);
  process.exit(1);
});
