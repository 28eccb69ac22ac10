/*
 * Answers document queries over a WebSocket and keeps live queries up to date. Each frame is
 * parsed, checked against the schemas and then handled by its type. A sign-in sets the uid of the
 * connection, and without one every query is refused, so it has to come first. A `listen` keeps
 * its query together with the data already sent, and each change in the store is compared with
 * that, so that the client gets only the differences.
 */
import type {} from '@fastify/websocket';
import type { FastifyInstance } from 'fastify';
import type { WebSocket } from 'ws';
import { z } from 'zod';
import type { Sessions } from '../sessions';
import { fromJson, toJson } from './json';
import { type ClientFrame, type DocumentText, type ServerFrame, TOKEN_REFUSED } from './protocol';
import { type DocumentQuery, matchesQuery, runQuery, type StoredDocument } from './query';
import { mayRead } from './rules';
import type { DocumentChange, DocumentStore } from './store';
import { Timestamp } from './timestamp';

const CursorSchema = z.object({
  value: z.union([z.instanceof(Timestamp), z.number()]),
  inclusive: z.boolean(),
});

/**
 * The limit must be at least 1, because `runQuery` hands it to `slice(0, limit)`, where -1 would
 * drop the last document instead of limiting the result.
 */
const QuerySchema: z.ZodType<DocumentQuery> = z.object({
  database: z.string().optional(),
  collection: z.string(),
  id: z.string().optional(),
  where: z.array(z.object({ field: z.string(), value: z.union([z.string(), z.number(), z.boolean()]) })),
  order: z.object({ field: z.string(), direction: z.enum(['asc', 'desc']) }).optional(),
  start: CursorSchema.optional(),
  end: CursorSchema.optional(),
  limit: z.int().positive().optional(),
});

const FrameSchema: z.ZodType<ClientFrame> = z.discriminatedUnion('type', [
  z.object({ type: z.literal('signIn'), token: z.string() }),
  z.object({ type: z.enum(['read', 'count', 'listen']), request: z.number(), query: QuerySchema }),
  z.object({ type: z.literal('stop'), request: z.number() }),
]);

/** Tells which request a frame that makes no sense belongs to. */
const RequestSchema = z.object({ request: z.number() }).catch({ request: 0 });

interface Options {
  documents: DocumentStore;
  sessions: Pick<Sessions, 'uidOfToken' | 'onEnd'>;
}

/**
 * Serves reads and live queries at the WebSocket address `/documents`. `app` needs `@fastify/websocket`.
 *
 * A change is sent to every listener while the store's write call is still running, so before the server
 * function that made it can answer.
 */
export function documentSocket(app: FastifyInstance, options: Options) {
  app.register(async (routes) => {
    routes.get('/documents', { websocket: true }, (socket) => serve(socket, options));
  });
}

interface Listener {
  query: DocumentQuery;
  /** What the client has. */
  sent: Map<string, StoredDocument['data']>;
}

function serve(socket: WebSocket, { documents, sessions }: Options) {
  let uid: string | undefined;
  let stopFollowingSession = () => {};
  // By the request number that the client chose; a second `listen` with the same number replaces
  // the first.
  const listeners = new Map<number, Listener>();

  const send = (frame: ServerFrame) => socket.send(JSON.stringify(frame));

  function find(query: DocumentQuery) {
    return runQuery(query, documents.list(query.collection, query.database));
  }

  const pathOf = ({ collection, id }: DocumentQuery) =>
    id === undefined ? collection : `${collection}/${id}`;
  const isAllowed = (query: DocumentQuery) =>
    uid !== undefined && mayRead(documents, uid, pathOf(query), query.database);

  function answer(frame: Exclude<ClientFrame, { type: 'signIn' | 'stop' }>) {
    const { type, request, query } = frame;
    if (!isAllowed(query)) {
      const message = `${uid ?? 'Someone who is not signed in'} may not read ${pathOf(query)}.`;
      return send({ type: 'error', request, code: 'permission-denied', message });
    }
    // For a `count` too the query runs in full, limit included: with 25 matches and a limit of 10
    // the count is 10.
    const found = find(query);
    if (type === 'listen') {
      // `sent` holds the store's own objects, not copies, since `changesFor` compares by identity.
      // Nothing here awaits, so no write can slip in between the search and the registration.
      listeners.set(request, { query, sent: new Map(found.map(({ id, data }) => [id, data])) });
    }
    send({
      type: 'answer',
      request,
      count: found.length,
      documents: type === 'count' ? [] : found.map(toText),
    });
  }

  function signIn(token: string) {
    // Lets go of the former session first, or its end would later close a socket that has since
    // signed in with another token.
    stopFollowingSession();
    uid = sessions.uidOfToken('session', token);
    if (uid === undefined) return socket.close(TOKEN_REFUSED);
    // Frames can still arrive while the socket is closing. Without a uid they are refused, and
    // without listeners no change goes out.
    stopFollowingSession = sessions.onEnd(token, () => {
      uid = undefined;
      listeners.clear();
      socket.close(TOKEN_REFUSED);
    });
  }

  const stopWatching = documents.onChange((change) => {
    for (const [request, listener] of listeners) {
      if (change.collection !== listener.query.collection) continue;
      if (change.database !== listener.query.database) continue;
      const changes = changesFor(listener, change, find);
      // Whoever was blocked meanwhile hears no more.
      if (changes && isAllowed(listener.query)) send({ type: 'changes', request, ...changes });
    }
  });

  socket.on('message', (message) => {
    const json = readJson(String(message));
    const frame = FrameSchema.safeParse(json);
    if (!frame.success) {
      // Text that is no JSON arrives here as `undefined`, and is answered under request 0.
      const { request } = RequestSchema.parse(json);
      return send({
        type: 'error',
        request,
        code: 'invalid-argument',
        message: z.prettifyError(frame.error),
      });
    }
    if (frame.data.type === 'signIn') {
      signIn(frame.data.token);
    } else if (frame.data.type === 'stop') listeners.delete(frame.data.request);
    else answer(frame.data);
  });
  // Without this the store would go on calling the listener of a closed socket, and keep its data
  // in memory.
  socket.on('close', () => {
    stopWatching();
    stopFollowingSession();
  });
}

/**
 * Works out what the client must add, replace or drop, and updates `sent` to match. With a limit
 * of 2 and a and b sent, a new c that sorts between them gives found a and c, so c is changed, b
 * is removed and nothing is deleted.
 */
function changesFor(
  { query, sent }: Listener,
  change: DocumentChange,
  find: (query: DocumentQuery) => StoredDocument[],
) {
  const { id, data } = change;
  const matching = data && matchesQuery(query, { id, data }) ? [{ id, data }] : [];
  // A document that neither matches nor was sent can't alter the result, even under a limit, so
  // the query needn't run again.
  if (matching.length === 0 && !sent.has(id)) return undefined;

  // Without a limit a document comes and goes alone; with one it pushes others out or lets them in.
  const found = query.limit === undefined ? matching : find(query);
  // Each write stores a newly parsed object, so a different object means that the document was
  // written since it was sent.
  const changed = found.filter((document) => sent.get(document.id) !== document.data);
  const remaining = new Set(found.map((document) => document.id));
  const candidates = query.limit === undefined ? [id] : [...sent.keys()];
  const removed = candidates.filter((candidate) => sent.has(candidate) && !remaining.has(candidate));

  for (const document of changed) sent.set(document.id, document.data);
  for (const gone of removed) sent.delete(gone);
  // Under a limit, a match that sorts behind the last place changes nothing for the client.
  if (changed.length === 0 && removed.length === 0) return undefined;
  return { changed: changed.map(toText), removed, deleted: data ? [] : [id] };
}

const toText = ({ id, data }: StoredDocument): DocumentText => ({ id, text: toJson(data) });

function readJson(text: string): unknown {
  try {
    return fromJson(text);
  } catch {
    // `undefined` fails the frame schema, so broken JSON gets an error frame instead of throwing
    // in the message handler.
    return undefined;
  }
}
