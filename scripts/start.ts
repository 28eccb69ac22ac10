import { join } from 'node:path';
import { startBackend } from '../backend/server';
import { buildWebWhenChanged, WEB_BUILD } from './webBuild';

async function start() {
  buildWebWhenChanged();
  const { url } = await startBackend({
    port: Number(process.env.PORT ?? 4000),
    folder: process.env.BRIVET_DATA ?? join(__dirname, '../.brivet'),
    fresh: process.argv.includes('--fresh'),
    webApp: WEB_BUILD,
  });
  console.log(
    `\n  Brivet is at ${url}\n  Codes and mails: ${url}/outbox\n  Remote values: ${url}/remote-config\n`,
  );
}

start().catch((error: Error) => {
  console.error(`\n  ${error.message}\n`);
  process.exit(1);
});
