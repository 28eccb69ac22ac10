import { mkdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { uptime } from 'node:os';
import { join } from 'node:path';

/** Two backends that write to one folder would undo each other's changes. Returns the way to let it go. */
export function claimFolder(folder: string): () => void {
  const mark = join(folder, 'process.txt');
  mkdirSync(folder, { recursive: true });
  const owner = readOwner(mark);
  if (owner !== undefined && owner !== process.pid && isRunning(owner)) {
    throw new Error(
      `Another backend (process ${owner}) uses ${folder}. Stop it, or give this one a folder and ports of its own: BRIVET_DATA=… PORT=… npm start`,
    );
  }
  writeFileSync(mark, String(process.pid));
  function release() {
    process.off('exit', release);
    rmSync(mark, { force: true });
  }
  process.on('exit', release);
  return release;
}

function readOwner(mark: string): number | undefined {
  try {
    // Since the computer was started, another program may have got the number.
    const isOfThisStart = statSync(mark).mtimeMs > Date.now() - uptime() * 1000;
    return (isOfThisStart && Number(readFileSync(mark, 'utf8'))) || undefined;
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
