import { type ChildProcess, spawn } from 'node:child_process';
import { rmSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { claimFolder } from '../backend/claimFolder';
import { listen } from '../backend/listen';
import { BUNDLER_URL, DATA_FOLDER, giveUp, PORT } from './runBackend';

const children: ChildProcess[] = [];

function run(program: string, ...options: string[]) {
  const child = spawn(process.execPath, [require.resolve(program), ...options], {
    cwd: join(__dirname, '..'),
    stdio: 'inherit',
  });
  child.on('exit', (code) => process.exit(code ?? 0));
  children.push(child);
}

async function waitForBundler() {
  while (!(await fetch(BUNDLER_URL).catch(() => undefined))?.ok) await setTimeout(100);
}

/** Takes the folder and the ports for a moment: a backend that can't have them waits for a change of its code. */
async function checkForOthers() {
  claimFolder(DATA_FOLDER)();
  const servers = await Promise.all([0, 1, 2, 3].map((offset) => listen(PORT + offset, () => {})));
  for (const server of servers) server.close();
}

async function develop() {
  await checkForOthers();
  // Not by the backend, which starts anew with each change of its code and would forget everything each time.
  if (process.argv.includes('--fresh')) rmSync(DATA_FOLDER, { recursive: true });
  run('expo/bin/cli', 'start', '--port', new URL(BUNDLER_URL).port);
  await waitForBundler();
  run('tsx/cli', 'watch', '--clear-screen=false', 'scripts/devBackend.ts');
}

process.on('exit', () => {
  for (const child of children) child.kill();
});
develop().catch(giveUp);
