import { useEffect, useState } from 'react';
import { isFolder, readFile, removeTree, writeFile, writeFolder } from './browser/fileStore';
import type { FileInfo } from './deviceTypes';

export type { FileInfo } from './deviceTypes';

/** Both folders end with "/". */
export const documentDirectory = 'file:///documents/';
export const cacheDirectory = 'file:///cache/';

const isStored = (uri: string) => uri.startsWith('file:');

/** The phone's camera names its files by path, without a scheme, and its players take them so. */
export const toPath = (uri: string) => uri.replace('file://', '');
const fromPath = (uri: string) => (uri.startsWith(toPath(cacheDirectory)) ? `file://${uri}` : uri);

/** The content behind any address: a stored file, `blob:`, `data:` or one on the network. */
export async function readContent(uri: string): Promise<Blob> {
  if (!isStored(uri)) {
    const response = await fetch(uri);
    if (!response.ok) throw new Error(`${uri} answered ${response.status}.`);
    return response.blob();
  }
  const content = await readFile(uri);
  if (!content) throw new Error(`There is no file ${uri}.`);
  return content;
}

/** Stores content under an address of our own, replacing what was there. */
export async function writeContent(uri: string, content: Blob): Promise<void> {
  await writeFile(uri, content);
  forgetDrawable(uri);
}

/** Deletes a file or a folder with all it holds. What does not exist counts as deleted. */
export async function deleteFile(uri: string): Promise<void> {
  for (const removed of await removeTree(uri)) forgetDrawable(removed);
}

/** Deletes the pictures and videos that nobody has taken from the cache folder, such as photos never sent. */
export const purgeTemporaryMedia = () => deleteFile(cacheDirectory);

export async function fileInfo(uri: string): Promise<FileInfo> {
  const content = await readFile(uri);
  if (content) return { exists: true, isDirectory: false, size: content.size };
  const isDirectory = await isFolder(uri);
  return { exists: isDirectory, isDirectory, size: isDirectory ? 0 : undefined };
}

export const fileExists = async (uri: string) => (await fileInfo(uri)).exists;

/** Makes a folder with its parents. One that exists is left as it is. */
export const makeDirectory = async (uri: string): Promise<void> => writeFolder(uri);

export const copyFile = async (from: string, to: string) => writeContent(to, await readContent(from));

export async function moveFile(from: string, to: string): Promise<void> {
  await copyFile(from, to);
  await deleteFile(from);
}

export async function downloadFile(url: string, to: string): Promise<{ status: number; uri: string }> {
  const response = await fetch(url);
  await writeContent(to, await response.blob());
  return { status: response.status, uri: to };
}

export async function readAsBase64(uri: string): Promise<string> {
  const bytes = new Uint8Array(await (await readContent(uri)).arrayBuffer());
  let binary = '';
  // In slices: one call with a whole photo's bytes as arguments overflows the stack.
  for (let start = 0; start < bytes.length; start += 0x8000) {
    binary += String.fromCharCode(...bytes.subarray(start, start + 0x8000));
  }
  return btoa(binary);
}

export const writeText = (uri: string, text: string) =>
  writeContent(uri, new Blob([text], { type: 'text/plain' }));

const drawable = new Map<string, string>();

function forgetDrawable(uri: string) {
  const address = drawable.get(uri);
  if (!address) return;
  URL.revokeObjectURL(address);
  drawable.delete(uri);
}

/**
 * The address under which an image or a player shows a stored file. Any other address, and that of a
 * file that is gone, stays as it is, so that the image itself reports what is wrong.
 */
export async function resolveFileUri(uriOrPath: string): Promise<string> {
  const uri = fromPath(uriOrPath);
  const known = drawable.get(uri);
  if (known || !isStored(uri)) return known ?? uri;
  const content = await readFile(uri);
  if (!content) return uri;
  const address = drawable.get(uri) ?? URL.createObjectURL(content);
  drawable.set(uri, address);
  return address;
}

/** `resolveFileUri` for components; undefined until the address is known. */
export function useFileUri(uriOrPath: string | undefined): string | undefined {
  const uri = uriOrPath && fromPath(uriOrPath);
  const [resolved, setResolved] = useState<{ uri: string; address: string }>();
  useEffect(() => {
    let current = true;
    if (uri && isStored(uri)) {
      resolveFileUri(uri).then((address) => current && setResolved({ uri, address }));
    }
    return () => {
      current = false;
    };
  }, [uri]);
  if (!uri || !isStored(uri)) return uri;
  return drawable.get(uri) ?? (resolved?.uri === uri ? resolved.address : undefined);
}
