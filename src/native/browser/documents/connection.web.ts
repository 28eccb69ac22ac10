/*
 * Carries many numbered requests over one WebSocket. `open` files a request in `requests` and
 * sends it at once, or leaves it for `connect` to send after the sign-in; incoming frames find
 * their request by number. Every failure runs through `disconnect`, which tells all requests and,
 * if any remain, plans a new try. A question removes itself when answered or failed, while a live
 * query stays until its owner stops it, and so is sent again on the next socket.
 */
import { toJson } from '../../../../backend/documents/json';
import { type ClientFrame, type ServerFrame, TOKEN_REFUSED } from '../../../../backend/documents/protocol';
import type { DocumentQuery } from '../../../../backend/documents/query';
import { getIdToken } from '../../auth';
import { observeConnection } from '../../network';
import { backendUrl } from '../backend';
import { documentError } from './documentError';

/** A server that has said nothing for so long counts as unreachable. */
const PATIENCE_MS = 10_000;
const FIRST_DELAY_MS = 250;
const LONGEST_DELAY_MS = 30_000;

export type Answer = Extract<ServerFrame, { type: 'answer' }>;
type Question = { type: 'read' | 'count' | 'listen'; query: DocumentQuery };

interface Request {
  question: Question;
  onFrame(frame: ServerFrame): void;
  onUnreachable(): void;
}

/**
 * The one socket for all reads and live queries. It opens with the first of them; while live queries are
 * waiting it comes back by itself, and they hear the complete answer again.
 */
export function connectDocuments() {
  const requests = new Map<number, Request>();
  let socket: WebSocket | undefined;
  let isReady = false;
  let hasNetwork = true;
  let lastRequest = 0;
  let lastHeardAt = 0;
  let delay = FIRST_DELAY_MS;
  let retry: ReturnType<typeof setTimeout> | undefined;

  const send = (frame: ClientFrame) => socket?.send(toJson(frame));

  function connect(renewToken = false) {
    if (socket || requests.size === 0) return;
    clearTimeout(retry);
    // Deferred, because `disconnect` calls `onUnreachable`, which uses `close` and `patience` in
    // `ask`; neither is set until `open` has returned.
    if (!hasNetwork) return queueMicrotask(disconnect);
    const opening = new WebSocket(`${backendUrl().replace(/^http/, 'ws')}/documents`);
    socket = opening;
    const patience = setTimeout(disconnect, PATIENCE_MS);
    opening.onopen = async () => {
      const token = await getIdToken(renewToken).catch(() => undefined);
      clearTimeout(patience);
      // The token may arrive after this socket was given up, and must not mark a later one as
      // ready.
      if (socket !== opening) return;
      if (token === undefined) return disconnect();
      isReady = true;
      delay = FIRST_DELAY_MS;
      // The sign-in goes out before any request, then come all those still filed, under their old
      // numbers.
      send({ type: 'signIn', token });
      for (const [request, { question }] of requests) send({ ...question, request });
    };
    opening.onmessage = ({ data }) => {
      if (socket !== opening) return;
      lastHeardAt = performance.now();
      const frame = JSON.parse(data) as ServerFrame;
      requests.get(frame.request)?.onFrame(frame);
    };
    opening.onclose = ({ code }) => {
      clearTimeout(patience);
      if (socket !== opening) return;
      // A refused token is renewed once, straight away; a second refusal counts as a failed
      // connection. `socket` must be emptied first, or `connect` would return at once.
      if (code !== TOKEN_REFUSED || renewToken) return disconnect();
      socket = undefined;
      isReady = false;
      connect(true);
    };
  }

  function disconnect() {
    const closing = socket;
    // Emptied before closing, so that the late `onclose` of this socket is ignored and nobody is
    // told twice.
    socket = undefined;
    isReady = false;
    closing?.close();
    // Goes through a copy, since questions delete themselves from `requests` here.
    for (const request of [...requests.values()]) request.onUnreachable();
    clearTimeout(retry);
    if (requests.size === 0 || !hasNetwork) return;
    retry = setTimeout(() => connect(), delay);
    // The waits are 250, 500, 1000 ms and so on up to 16 s, then 30 s; a successful sign-in
    // message starts them anew.
    delay = Math.min(delay * 2, LONGEST_DELAY_MS);
  }

  function open(request: Request) {
    const id = ++lastRequest;
    requests.set(id, request);
    if (isReady) send({ ...request.question, request: id });
    else connect();
    return () => {
      // `delete` comes first so that it always happens; it gives false on a second call, so "stop"
      // is sent once at most.
      const isHeard = requests.delete(id) && isReady && request.question.type === 'listen';
      if (isHeard) send({ type: 'stop', request: id });
    };
  }

  const stopObserving = observeConnection((connected) => {
    hasNetwork = connected;
    if (connected) connect();
    else disconnect();
  });

  return {
    /** Asks once; fails with "unavailable" when the server can't be reached. */
    ask(type: 'read' | 'count', query: DocumentQuery): Promise<Answer> {
      return new Promise((resolve, reject) => {
        const finish = () => {
          clearTimeout(patience);
          close();
        };
        const close = open({
          question: { type, query },
          onFrame(frame) {
            finish();
            if (frame.type === 'answer') resolve(frame);
            if (frame.type === 'error') reject(documentError(frame.code, frame.message));
          },
          onUnreachable() {
            finish();
            reject(documentError('unavailable', 'The document server cannot be reached.'));
          },
        });
        let patience: ReturnType<typeof setTimeout>;
        (function wait() {
          const since = performance.now();
          // One that still talks is only slow, or this page is: to begin anew would take both even longer.
          patience = setTimeout(() => (lastHeardAt > since ? wait() : disconnect()), PATIENCE_MS);
        })();
      });
    },

    listen(query: DocumentQuery, listener: Omit<Request, 'question'>) {
      return open({ question: { type: 'listen', query }, ...listener });
    },

    /** Ends everything: reads under way fail, live queries hear nothing more. */
    close() {
      for (const { question, onUnreachable } of [...requests.values()]) {
        if (question.type !== 'listen') onUnreachable();
      }
      stopObserving();
      // Emptied before `disconnect`, so that live queries hear nothing and no retry is planned.
      requests.clear();
      disconnect();
    },
  };
}
