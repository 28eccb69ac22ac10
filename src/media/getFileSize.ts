import { logger } from '../core/logger';
import { fileInfo } from '../native/files';

/** In bytes; undefined for what is no file, or one that can't be read. */
export async function getFileSize(uri: string): Promise<number | undefined> {
  try {
    const { isDirectory, size } = await fileInfo(uri);
    return isDirectory ? undefined : size;
  } catch (cause) {
    logger.error(new Error(`Failed to get file size for uri: ${uri}`, { cause }));
    return undefined;
  }
}
