import { logger } from './logger';

/** Logs a failure of the document database and names its code, by which such failures are told apart. */
export function logDocumentFailure(message: string, cause: unknown) {
  const code = cause instanceof Error && 'code' in cause ? ` Code: ${cause.code}` : '';
  logger.error(new Error(message + code, { cause }));
}
