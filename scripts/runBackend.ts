import { join } from 'node:path';
import { claimFolder } from '../backend/claimFolder';
import type { WebApp } from '../backend/routes/phones';
import { startBackend } from '../backend/server';

export const PORT = Number(process.env.PORT ?? 4000);
export const DATA_FOLDER = process.env.BRIVET_DATA ?? join(__dirname, '../.brivet');
/** The phones' own ports hand on to it while somebody edits the app: each phone reloads and keeps its storage. */
export const BUNDLER_URL = `http://localhost:${PORT + 3}`;

// Ends the orderly way, so that nothing is left running or claimed.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => process.exit());

/** Says what is in the way, without the code that noticed it. */
export function giveUp(error: unknown): never {
  console.error(`\n  ${error instanceof Error ? error.message : error}\n`);
  process.exit(1);
}

/** Serves until the process ends. `--fresh` forgets everything first. */
export async function runBackend(prepareWebApp: () => WebApp) {
  try {
    // Before anything in it changes: another backend may be using it.
    claimFolder(DATA_FOLDER);
    const { url } = await startBackend({
      port: PORT,
      folder: DATA_FOLDER,
      fresh: process.argv.includes('--fresh'),
      webApp: prepareWebApp(),
    });
    console.log(
      `\n  Brivet is at ${url}\n  Codes and mails: ${url}/outbox\n  Remote values: ${url}/remote-config\n`,
    );
  } catch (error) {
    giveUp(error);
  }
}
