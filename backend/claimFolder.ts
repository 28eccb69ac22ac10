import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** Two backends that write to one folder would undo each other's changes. Returns the way to let it go. */
export function claimFolder(folder: string): () => void {
  const mark = join(folder, 'process.txt');
  mkdirSync(folder, { recursive: true });
  const owner = readOwner(mark);
  if (owner !== undefined && owner !== process.pid && isRunning(owner)) {
    throw new Error(
      `Another backend (process ${owner}) uses ${folder}. Stop it, or give this one a folder of its own: BRIVET_DATA=… npm start`,
    );
  }
  writeFileSync(mark, String(process.pid));
  return () => rmSync(mark, { force: true });
}

function readOwner(mark: string): number | undefined {
  try {
    return Number(readFileSync(mark, 'utf8')) || undefined;
  } catch {
    return undefined;
  }
}

function isRunning(processId: number): boolean {
  try {
    process.kill(processId, 0);
    return true;
  } catch {
    return false;
  }
}
