/*
 * Makes an Error that callers tell apart by its `code`, such as 'unavailable'.
 */
import type { DocumentError } from './types';

export const documentError = (code: string, message: string): DocumentError =>
  Object.assign(new Error(message), { code });
