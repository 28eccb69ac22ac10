/*
 * Tests live queries, single reads and the device's own copy against a real document server on
 * this machine. Each test gets an empty folder, a new server and a freshly loaded app signed in as
 * ann. Changes are mostly written straight into the server's store, as if they came from other
 * people, and the tests compare what listeners hear and what the device keeps. The server can be
 * restarted and the app reloaded in the middle of a test, so helpers read the shared variables
 * when they are called.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import websocket from '@fastify/websocket';
import { waitFor } from '@testing-library/react';
import fastify, { type FastifyInstance } from 'fastify';
import { documentSocket } from '../../backend/documents/socket';
import { createDocumentStore, type DocumentStore } from '../../backend/documents/store';
import { Timestamp } from '../../backend/documents/timestamp';
import type { ListenOptions, Query, QueryConstraint, QuerySnapshot } from './documents';

type Phone = Awaited<ReturnType<typeof openApp>>;

let folder: string;
let documents: DocumentStore;
let server: FastifyInstance;
/**
 * Zero lets the system choose a free port. The chosen one is kept, so that a restarted server is
 * found at the same address.
 */
let port = 0;
let run = 0;
let app: Phone;

/** The page after a reload: new modules over what the browser kept. */
async function openApp() {
  // Without this the imports would return the modules already loaded, with their connections and
  // session still in memory.
  jest.resetModules();
  const [api, auth, backend, { phone }] = await Promise.all([
    import('./documents'),
    import('./auth'),
    import('./browser/backend'),
    import('./browser/phone'),
  ]);
  backend.setBackendUrl(`http://127.0.0.1:${port}`);
  return { ...api, ...auth, phone };
}

/** Each run of the server knows only the tokens that it gave out itself. */
async function startServer() {
  server = fastify({ forceCloseConnections: true });
  await server.register(websocket);
  const ending = `@${++run}`;
  documentSocket(server, {
    documents,
    sessions: {
      uidOfToken: (_purpose, token) => (token.endsWith(ending) ? token.slice(0, -ending.length) : undefined),
      onEnd: () => () => false,
    },
  });
  // The refresh token is the bare uid, which every run accepts, so a client can get a new token
  // after a restart without signing in again.
  const sessionOf = (uid: string) => ({
    user: { uid },
    idToken: uid + ending,
    refreshToken: uid,
    expiresAt: Date.now() + 3_600_000,
  });
  server.post<{ Body: { token: string } }>('/auth/signInWithCustomToken', ({ body }) =>
    sessionOf(body.token),
  );
  server.post<{ Body: { refreshToken: string } }>('/auth/refresh', ({ body }) =>
    sessionOf(body.refreshToken),
  );
  await server.listen({ port, host: '127.0.0.1' });
  port = (server.server.address() as AddressInfo).port;
}

const midnight = (day: number) => Date.UTC(2026, 0, day);
/**
 * Takes the class from the app as it is now: a reload brings another Timestamp class, and
 * instances of the old one would fail an instanceof check.
 */
const at = (day: number) => app.Timestamp.fromMillis(midnight(day));

/**
 * Writes past the app, directly into the server's store. The moment is bob's unless `fields` names
 * another user.
 */
const putMoment = (id: string, day: number, fields = {}) =>
  documents.set(
    `history/ann/entries/${id}`,
    { date: Timestamp.fromMillis(midnight(day)), user: 'bob', ...fields },
    'brivet',
  );

/**
 * Bounds follow the descending order: `startAfter` day 4 begins with day 3, and `endBefore` day 3
 * leaves only what is newer than day 3.
 */
const newestFirst = (...constraints: QueryConstraint[]) =>
  app.query(app.collection('history/ann/entries', 'brivet'), app.orderBy('date', 'desc'), ...constraints);

/** What a listener heard, one line for each snapshot: "server +c +b", "device", "server -b". */
function follow(query: Query, options: ListenOptions = {}) {
  const heard: string[] = [];
  const snapshots: QuerySnapshot[] = [];
  const signs = { added: '+', modified: '~', removed: '-' };
  const stop = app.onSnapshot(
    query,
    options,
    (snapshot) => {
      const changes = snapshot.docChanges().map(({ type, doc }) => ` ${signs[type]}${doc.id}`);
      heard.push(`${snapshot.metadata.fromCache ? 'device' : 'server'}${changes.join('')}`);
      snapshots.push(snapshot);
    },
    (error) => heard.push(error.code),
  );
  return {
    heard,
    snapshots,
    stop,
    // Compares everything heard since the start, so a snapshot too many fails as surely as a
    // missing one.
    hears: (...lines: string[]) => waitFor(() => expect(heard).toEqual(lines)),
  };
}

const ids = ({ docs }: QuerySnapshot) => docs.map(({ id }) => id).join('');

beforeEach(async () => {
  folder = mkdtempSync(join(tmpdir(), 'documents-'));
  documents = createDocumentStore({ folder });
  port = 0;
  await startServer();
  app = await openApp();
  await app.signInWithCustomToken('ann');
});

afterEach(async () => {
  // A test may end offline, and signing out should not depend on that.
  app.phone.online = true;
  await app.signOut();
  await server.close();
  rmSync(folder, { recursive: true });
});

test('a live query tells what the device has, what the server says, and each change', async () => {
  putMoment('a', 1);
  putMoment('b', 2, { caption: 'before' });
  const first = follow(newestFirst());
  await first.hears('server +b +a');

  putMoment('c', 3);
  documents.update('history/ann/entries/b', { caption: 'after' }, 'brivet');
  documents.delete('history/ann/entries/b', 'brivet');
  await first.hears('server +b +a', 'server +c', 'server ~b', 'server -b');
  // A removed document still carries its last known data, here with the caption from the update
  // before.
  const removed = first.snapshots[3]?.docChanges()[0]?.doc.data();
  expect(removed).toMatchObject({ caption: 'after' });
  expect(removed?.date).toBeInstanceOf(app.Timestamp);

  const again = follow(newestFirst());
  const withMetadata = follow(newestFirst(), { includeMetadataChanges: true });
  // The server only confirms what the device had. That is a snapshot without changes, told only to
  // those who ask for metadata changes.
  await withMetadata.hears('device +c +a', 'server');
  await again.hears('device +c +a');

  // Nothing is newer than day 3 yet, as c lies exactly on the bound and is left out. The moment of
  // day 4 then comes in.
  const nothing = follow(newestFirst(app.endBefore(at(3))), { includeMetadataChanges: true });
  await nothing.hears('server');
  first.stop();
  putMoment('d', 4);
  await nothing.hears('server', 'server +d');
  // The stopped listener has not heard of d.
  expect(first.heard).toHaveLength(4);
});

test('in a limited query newcomers push out the last, and a deletion lets the next one in', async () => {
  for (const [index, id] of ['a', 'b', 'c'].entries()) putMoment(id, index + 1);
  const newestTwo = follow(newestFirst(app.limit(2)));
  await newestTwo.hears('server +c +b');
  putMoment('d', 4);
  documents.delete('history/ann/entries/c', 'brivet');
  // d pushes out b, the older of the two. When c is deleted, b returns to fill the second place.
  await newestTwo.hears('server +c +b', 'server -b +d', 'server -c +b');
  // The device keeps only what it was sent: a never came within the limit, so it is missing even
  // without one.
  expect(ids(await app.getDocs(newestFirst(), { source: 'cache' }))).toBe('db');
});

test('order, bounds, filter and limit choose alike on the server and on the device', async () => {
  for (const [index, id] of ['a', 'b', 'c', 'd', 'e'].entries()) {
    // Gives a, c and e to ann, b and d to bob.
    putMoment(id, index + 1, { user: index % 2 ? 'bob' : 'ann' });
  }
  // Without a date it is left out of all queries ordered by date, but a plain read of the
  // collection finds it.
  documents.set('history/ann/entries/undated', { user: 'ann' }, 'brivet');
  // Fills the device's copy with the whole collection, so that both sides choose from the same
  // documents.
  await app.getDocs(app.collection('history/ann/entries', 'brivet'));

  const { startAt, startAfter, endAt, endBefore, limit, where } = app;
  const entries = app.collection('history/ann/entries', 'brivet');
  const cases: [Query, string][] = [
    [entries, 'abcdeundated'],
    [app.query(entries, app.orderBy('date'), startAfter(at(2)), endAt(at(4))), 'cd'],
    [newestFirst(), 'edcba'],
    [newestFirst(startAt(at(4)), endAt(at(2))), 'dcb'],
    [newestFirst(startAfter(at(4)), endBefore(at(2))), 'c'],
    [newestFirst(startAfter(at(4)), limit(2)), 'cb'],
    [newestFirst(where('user', '==', 'ann'), limit(2)), 'ec'],
    [newestFirst(endBefore(at(5))), ''],
  ];
  for (const [query, expected] of cases) {
    expect(ids(await app.getDocs(query, { source: 'cache' }))).toBe(expected);
    expect(ids(await app.getDocs(query, { source: 'server' }))).toBe(expected);
  }
  // Counts a, c and e; the undated one is ann's too, but the order leaves it out.
  expect(await app.getCount(newestFirst(where('user', '==', 'ann')))).toBe(3);
});

test('offline after a reload the device answers, and the listener catches up once the network is back', async () => {
  documents.set('users/ann', {});
  // The timestamp inside a list inside a map checks that the device's copy restores nested values
  // too.
  for (const [index, id] of ['a', 'b', 'c'].entries())
    putMoment(id, index + 1, { nested: [{ at: Timestamp.fromMillis(0) }] });
  await app.getDocs(newestFirst());
  expect((await app.getDoc(app.doc('users/ann'))).exists()).toBe(true);
  expect((await app.getDoc(app.doc('users/ann/friends/bob'))).exists()).toBe(false);

  app.phone.online = false;
  app = await openApp();
  const page = await app.getDocs(newestFirst(app.limit(2)));
  expect([ids(page), page.metadata.fromCache]).toEqual(['cb', true]);
  expect(page.docs[0]?.data().nested).toEqual([{ at: app.Timestamp.fromMillis(0) }]);
  expect((await app.getDoc(app.doc('users/ann'))).data()).toEqual({});
  // The server said before that this document does not exist, but offline its absence from the
  // copy proves nothing, so the read fails.
  await expect(app.getDoc(app.doc('users/ann/friends/bob'))).rejects.toMatchObject({ code: 'unavailable' });
  await expect(app.getDocs(newestFirst(), { source: 'server' })).rejects.toMatchObject({
    code: 'unavailable',
  });

  const moments = follow(newestFirst());
  // Nothing is known of this collection offline, so the listener first hears an empty result from
  // the device.
  const friends = follow(app.collection('users/ann/friends'), { includeMetadataChanges: true });
  await moments.hears('device +c +b +a');
  await friends.hears('device');
  documents.delete('history/ann/entries/b', 'brivet');
  putMoment('d', 4);
  app.phone.online = true;
  // Both changes made during the absence arrive as one snapshot, holding only the difference from
  // what the device had shown.
  await moments.hears('device +c +b +a', 'server -b +d');
  await friends.hears('device', 'server');
  expect(ids(await app.getDocs(newestFirst(), { source: 'cache' }))).toBe('dca');
});

test('a listener outlives the server and its tokens, and hears what changed while it was away', async () => {
  putMoment('a', 1);
  const moments = follow(newestFirst());
  await moments.hears('server +a');
  await server.close();
  // Written while no server runs, so the listener can learn of it only by catching up. It must not
  // hear a again.
  putMoment('b', 2);
  await startServer();
  await moments.hears('server +a', 'server +b');
});

test('people read only what is theirs or shared with them, also on the same device', async () => {
  putMoment('shared', 1);
  documents.set('users/ann/conversations/with-bob', { members: ['ann', 'bob'] });
  documents.set('users/ann/friends/bob', { user: 'bob' });
  // These paths lead to ann's own data, or to the moment and the conversation stored above. The
  // refused ones belong to bob, name things that ann has no record of, or leave the id empty.
  const allowed = ['users/ann/blocked_users', 'moments/shared/reactions', 'conversations/with-bob/messages'];
  const refused = [
    'users/bob/friends',
    'moments/other/reactions',
    'conversations/others/messages',
    'accounts',
    'moments//reactions',
  ];
  for (const path of allowed) await follow(app.collection(path)).hears('server');
  for (const path of refused) await follow(app.collection(path)).hears('permission-denied');
  const reactions = follow(app.collection('moments/shared/reactions'));
  await reactions.hears('server');
  // The shared moment is bob's. Once he is no longer a friend, a later reaction must not reach the
  // listener that is already open.
  documents.delete('users/ann/friends/bob');
  documents.set('moments/shared/reactions/late', { string: '🔥' });
  await expect(app.getDoc(app.doc('users/bob'))).rejects.toMatchObject({ code: 'permission-denied' });

  const keptOnDevice = async () => ids(await app.getDocs(newestFirst(), { source: 'cache' }));
  await app.getDocs(newestFirst());
  expect(await keptOnDevice()).toBe('shared');
  // Two requests have been answered since the reaction was stored, so this silence is not mere
  // haste.
  expect(reactions.heard).toEqual(['server']);
  await app.signOut();
  await follow(newestFirst()).hears('permission-denied');
  await app.signInWithCustomToken('ann');
  // Signing out empties the copy, even for the same person coming back.
  expect(await keptOnDevice()).toBe('');

  const ofAnn = follow(newestFirst());
  await ofAnn.hears('server +shared');
  // Changes the user without signing out first: bob must find nothing of ann's, and her listener
  // must fall silent.
  await app.signInWithCustomToken('bob');
  expect(await keptOnDevice()).toBe('');
  putMoment('later', 2);
  await expect(app.getDocs(newestFirst())).rejects.toMatchObject({ code: 'permission-denied' });
  expect(ofAnn.heard).toEqual(['server +shared']);
});
