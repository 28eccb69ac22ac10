import { atom, getDefaultStore } from 'jotai';
import {
  cacheDirectory,
  deleteFile,
  downloadFile,
  fileExists,
  makeDirectory,
  moveFile,
} from '../native/files';

const directory = `${cacheDirectory}video`;
const store = getDefaultStore();

/** Running downloads by file name; each gives the address of the local file. */
export const videosBeingCachedAtom = atom<ReadonlyMap<string, Promise<string>>>(new Map());

/** The local copy of a video, downloaded once however many ask for it. */
export async function cacheVideoAsync(url: string): Promise<string> {
  const name = getBareFileNameFromUrl(url);
  const running = store.get(videosBeingCachedAtom).get(name);
  if (running) return running;
  const download = downloadFileIfNeeded(url, name);
  updateRunning((downloads) => downloads.set(name, download));
  try {
    return await download;
  } finally {
    updateRunning((downloads) => downloads.delete(name));
  }
}

export const purgeVideoCache = () => deleteFile(directory);

function updateRunning(change: (downloads: Map<string, Promise<string>>) => void) {
  const downloads = new Map(store.get(videosBeingCachedAtom));
  change(downloads);
  store.set(videosBeingCachedAtom, downloads);
}

function getBareFileNameFromUrl(url: string) {
  const name = decodeURIComponent(new URL(url).pathname).split('/').pop();
  if (!name || name === '.' || name === '..') throw new Error('Invalid file name');
  return name;
}

async function downloadFileIfNeeded(url: string, name: string) {
  if (!/^https?:\/\//.test(url)) return url;
  await makeDirectory(directory);
  const target = `${directory}/${name}`;
  if (await fileExists(target)) return target;
  // A download that breaks off or is refused leaves its remains behind. Under the final name they
  // would pass for the video from then on.
  const partial = `${target}.partial`;
  try {
    const { status } = await downloadFile(url, partial);
    if (status !== 200) throw new Error(`Failed to download video. Status: ${status}`);
    await moveFile(partial, target);
  } catch (error) {
    await deleteFile(partial);
    throw error;
  }
  return target;
}
