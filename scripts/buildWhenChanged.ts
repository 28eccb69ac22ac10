/*
 * Skips a build whose sources are unchanged, by comparing their hash with the one kept in the
 * build's folder.
 */
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const ROOT = join(__dirname, '..');
/**
 * Files or folders, seen from the root. One that doesn't exist is passed over, and a change
 * outside this list causes no build.
 */
const SOURCES = [
  'src',
  'assets',
  'public',
  'backend/documents',
  'app.config.ts',
  '.env',
  'scripts/web.env',
  'babel.config.js',
  'metro.config.js',
  'package.json',
  'package-lock.json',
];

/** Runs a build of `package.json`, unless what lies in its folder is of the same sources. */
export function buildWhenChanged(script: string, folder: string) {
  const mark = join(folder, 'sources.txt');
  // Taken before the build: sources edited while it runs won't match the mark, so the next call
  // builds again.
  const sources = describeSources();
  if (existsSync(mark) && readFileSync(mark, 'utf8') === sources) return;

  console.log('Building the app. This takes about a minute and is skipped while nothing has changed.');
  const { status } = spawnSync('npm', ['run', script], { cwd: ROOT, stdio: 'inherit', shell: true });
  if (status !== 0) throw new Error('The app could not be built; the messages above say why.');
  // Reached only after a successful build, so a failed one is never marked as current.
  writeFileSync(mark, sources);
}

function describeSources(): string {
  const hash = createHash('sha256');
  const add = (path: string) => {
    const full = join(ROOT, path);
    if (!existsSync(full) || /\.test\.tsx?$/.test(path)) return;
    // The hash depends on the order, hence the sorting. Paths go in as well, so a renamed file
    // counts as a change.
    if (statSync(full).isDirectory()) for (const name of readdirSync(full).sort()) add(join(path, name));
    else hash.update(path).update(readFileSync(full));
  };
  SOURCES.forEach(add);
  return hash.digest('hex');
}
