import { join } from 'node:path';
import { buildWebWhenChanged, WEB_BUILD } from '../webBuild';
import { build, getBytecodeSize, getScriptSize, getStartScriptSize } from './builds';
import { measureStarts } from './measureStarts';

const ROOT = join(__dirname, '../..');
const EMPTY_APP = join(__dirname, 'emptyApp');

const row = (empty: number, brivet: number, goal: number) => ({
  'Empty app': empty,
  Brivet: brivet,
  'At most': Math.round(goal),
});

/**
 * Prints size and start beside an empty app of the same packages. Sizes are exact. Of times only the ratio within
 * one run counts: whatever else the computer does slows both.
 */
async function bench() {
  console.log('Building both apps and opening them in turn. This takes some minutes.');
  process.loadEnvFile(join(ROOT, '.env'));
  buildWebWhenChanged();
  const emptyWeb = build(EMPTY_APP, 'web');
  const script = getStartScriptSize(emptyWeb);
  const bytecode = getBytecodeSize(build(EMPTY_APP, 'android'));
  const brivetBytecode = getBytecodeSize(build(ROOT, 'android'));
  const { online, offline, photo } = await measureStarts(emptyWeb, WEB_BUILD);

  console.table({
    'Script before the first screen (kB, gzip)': row(script, getStartScriptSize(WEB_BUILD), script + 350),
    'All script (kB, gzip)': { 'Empty app': getScriptSize(emptyWeb), Brivet: getScriptSize(WEB_BUILD) },
    'Bytecode for the phone (kB)': row(bytecode, brivetBytecode, bytecode + 3000),
    'First screen (ms)': row(online.empty, online.few, online.empty * 1.5),
    '… with 5,000 moments in place of 50': row(online.empty, online.many, online.empty * 1.5),
    '… with the backend stopped': row(offline.empty, offline.few, offline.empty * 1.5),
    'First photo of 50 moments (ms)': { Brivet: photo.few },
    'First photo of 5,000 moments (ms)': { Brivet: photo.many, 'At most': photo.few },
  });
}

bench().catch((error) => {
  console.error(error);
  process.exit(1);
});
