/*
 * Collects the function names that the app's sources pass to serverFunction or guardedFunction and
 * checks that serverFunctions has them all.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { serverFunctions } from './serverFunctions';

const SRC = join(__dirname, '../../src');

test('the backend has every function that the app calls', () => {
  const sources = readdirSync(SRC, { recursive: true, encoding: 'utf8' })
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
    .map((file) => readFileSync(join(SRC, file), 'utf8'));
  const calls = sources.join('\n').matchAll(/^(?! \*).*(?:server|guarded)Function\(\s*'(\w+)'/gm);
  const names = [...calls].map(([, name = '']) => name);
  // Without this, a pattern that no longer matches anything would pass the check below.
  expect(names.length).toBeGreaterThan(50);
  expect(names.filter((name) => !(name in serverFunctions))).toEqual([]);
});
