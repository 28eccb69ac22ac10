import {
  copyAsync,
  deleteAsync,
  downloadAsync,
  EncodingType,
  getInfoAsync,
  makeDirectoryAsync,
  moveAsync,
  readAsStringAsync,
  readDirectoryAsync,
  cacheDirectory as systemCacheDirectory,
  documentDirectory as systemDocumentDirectory,
  writeAsStringAsync,
} from 'expo-file-system/legacy';
import type { FileInfo } from './deviceTypes';

export type { FileInfo } from './deviceTypes';

/** Both folders end with "/". */
export const documentDirectory = systemDocumentDirectory ?? '';
export const cacheDirectory = systemCacheDirectory ?? '';

/** Deletes a file or a folder with all it holds. What does not exist counts as deleted. */
export const deleteFile = (uri: string) => deleteAsync(uri, { idempotent: true });

/** Where libraries put the pictures that they make. Other folders are caches of their own. */
const PICTURE_FOLDERS = ['ImageManipulator', 'ImagePicker'];

/** Deletes the pictures and videos that nobody has taken from the cache folder, such as photos never sent. */
export async function purgeTemporaryMedia(): Promise<void> {
  const names = await readDirectoryAsync(cacheDirectory);
  const media = names.filter(
    (name) => /\.(jpe?g|png|webp|hei[cf]|mp4|mov)$/i.test(name) || PICTURE_FOLDERS.includes(name),
  );
  await Promise.all(media.map((name) => deleteFile(cacheDirectory + name)));
}

export async function fileInfo(uri: string): Promise<FileInfo> {
  const info = await getInfoAsync(uri);
  return { exists: info.exists, isDirectory: info.isDirectory, size: info.exists ? info.size : undefined };
}

export const fileExists = async (uri: string) => (await getInfoAsync(uri)).exists;

/** Makes a folder with its parents. One that exists is left as it is. */
export const makeDirectory = (uri: string) => makeDirectoryAsync(uri, { intermediates: true });

export const copyFile = (from: string, to: string) => copyAsync({ from, to });

export const moveFile = (from: string, to: string) => moveAsync({ from, to });

export async function downloadFile(url: string, to: string): Promise<{ status: number; uri: string }> {
  const { status, uri } = await downloadAsync(url, to);
  return { status, uri };
}

export const readAsBase64 = (uri: string) => readAsStringAsync(uri, { encoding: EncodingType.Base64 });

export const writeText = (uri: string, text: string) => writeAsStringAsync(uri, text);

/** The address under which an image or a player shows a stored file: on the phone its own. */
export const resolveFileUri = async (uri: string) => uri;

/** `resolveFileUri` for components; undefined until the address is known. */
export const useFileUri = (uri: string | undefined): string | undefined => uri;
