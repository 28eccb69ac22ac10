/*
 * Builds a real `Error` with a `code` added to it.
 */
import type { DocumentError } from '../../documents/types';

export const documentError = (code: string, message: string): DocumentError =>
  Object.assign(new Error(message), { code });
