import { cpSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { runBackend } from './runBackend';
import { buildWebWhenChanged, WEB_BUILD } from './webBuild';

buildWebWhenChanged();

// A copy of its own: whoever tests a change meanwhile builds anew, which begins by emptying that folder.
const folder = mkdtempSync(join(tmpdir(), 'brivet-app-'));
cpSync(WEB_BUILD, folder, { recursive: true });
process.on('exit', () => rmSync(folder, { recursive: true }));

runBackend({ folder });
