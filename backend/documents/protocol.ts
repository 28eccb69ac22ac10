import type { DocumentQuery } from './query';

/** What travels on the document socket, each frame as one JSON text. A sign-in comes first. */
export type ClientFrame =
  | { type: 'signIn'; token: string }
  | { type: 'read' | 'count' | 'listen'; request: number; query: DocumentQuery }
  | { type: 'stop'; request: number };

/** A `listen` is answered like a `read`, and then by `changes` until it is stopped. */
export type ServerFrame = { request: number } & (
  | { type: 'answer'; count: number; documents: DocumentText[] }
  /** `deleted` are those of the removed that exist no more; the others only left the query. */
  | { type: 'changes'; changed: DocumentText[]; removed: string[]; deleted: string[] }
  | { type: 'error'; code: string; message: string }
);

/** A document with its data as JSON text, so that equal documents can be told by their texts. */
export interface DocumentText {
  id: string;
  text: string;
}

/** Closes a socket whose token the server doesn't know; the client comes back with a new one. */
export const TOKEN_REFUSED = 4401;
