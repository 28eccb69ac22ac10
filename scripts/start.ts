import { cpSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { DATA_FOLDER, runBackend } from './runBackend';
import { buildWebWhenChanged, WEB_BUILD } from './webBuild';

buildWebWhenChanged();

runBackend(() => {
  // A copy of its own: whoever tests a change meanwhile builds anew, which begins by emptying that folder.
  const folder = join(DATA_FOLDER, 'app');
  rmSync(folder, { recursive: true, force: true });
  cpSync(WEB_BUILD, folder, { recursive: true });
  return { folder };
});
