/*
 * Wraps the native file functions for the app's folders and for lists of files, and decides which
 * failures callers get to see.
 */
import { deleteFile, documentDirectory, fileExists } from '../native/files';
import { logger } from './logger';

/** The app's own folder of that name. It may not exist yet. */
export const getDirectoryPath = (name: string) => `${documentDirectory}${name}/`;

export const purgeDirectory = (name: string) => deleteFile(getDirectoryPath(name));

export async function batchDeleteFiles(uris: string[]): Promise<void> {
  // One failed deletion doesn't stop the others. The first failure is logged, and the caller isn't
  // told.
  const deletions = await Promise.allSettled(uris.map((uri) => deleteFile(uri)));
  const failure = deletions.find((deletion) => deletion.status === 'rejected');
  if (failure) logger.error(new Error('Failed to delete local moment files', { cause: failure.reason }));
}

/**
 * A check that fails counts as a missing file.
 */
export const doesFileExist = (uri: string): Promise<boolean> => fileExists(uri).catch(() => false);
