import { type DBSchema, openDB } from 'idb';
import { keepOpen } from './keepOpen';

/** The phone's files by address. A folder is an entry without content, its address ends with "/". */
interface FileDatabase extends DBSchema {
  files: { key: string; value: Blob | null };
}

const files = keepOpen((onClosed) =>
  openDB<FileDatabase>('brivet-files', 1, {
    upgrade: (created) => void created.createObjectStore('files'),
    terminated: onClosed,
  }),
);

/** Everything below a folder: "0" is the character after "/". */
const below = (uri: string) =>
  IDBKeyRange.bound(`${withoutSlash(uri)}/`, `${withoutSlash(uri)}0`, false, true);

const withoutSlash = (uri: string) => uri.replace(/\/+$/, '');

export const readFile = async (uri: string): Promise<Blob | undefined> =>
  (await (await files()).get('files', uri)) ?? undefined;

export async function writeFile(uri: string, content: Blob): Promise<void> {
  await put(uri, content);
}

export const writeFolder = (uri: string) => put(`${withoutSlash(uri)}/`, null);

export const isFolder = async (uri: string) => (await (await files()).count('files', below(uri))) > 0;

/** Deletes a file, or a folder with all it holds; answers the addresses of the files that are gone. */
export async function removeTree(uri: string): Promise<string[]> {
  const transaction = (await files()).transaction('files', 'readwrite');
  const inside = await transaction.store.getAllKeys(below(uri));
  await Promise.all([transaction.store.delete(uri), transaction.store.delete(below(uri)), transaction.done]);
  return [uri, ...inside];
}

async function put(uri: string, content: Blob | null) {
  try {
    await (await files()).put('files', content, uri);
  } catch (cause) {
    if (cause instanceof Error && cause.name === 'QuotaExceededError') {
      throw new Error(`No space left for ${uri}: free some on this device and try again.`, { cause });
    }
    throw cause;
  }
}
