/*
 * Runs followHistory against a test backend and checks what it tells the history, and in which
 * order. Each test writes entries, starts the feed through `follow`, and waits for the strings
 * into which dispatches and own moments are turned. The abort controller in `feed` is shared: it
 * is made anew before each test and aborted after it, so that no feed goes on into the next one.
 */
import { waitFor } from '@testing-library/react';
import { Timestamp as StoredTimestamp } from '../../../../backend/documents/timestamp';
import { READY_PASSWORD } from '../../../../backend/readyPeople';
import { startTestBackend } from '../../../../scripts/test/backend';
import { signInWithEmailAndPassword } from '../../../native/auth';
import { Timestamp } from '../../../native/documents';
import type { HistoryEntry } from '../historyEntry';
import type { HistoryActionV2, HistoryPagination } from '../historyState';
import { followHistory } from './followHistory';

const backend = startTestBackend();
const ENTRIES = 'history/ada/entries';
let feed: AbortController;

/**
 * Days of January 2026 in UTC, so a higher number is a newer moment.
 */
const at = (day: number) => Timestamp.fromMillis(Date.UTC(2026, 0, day));
const receive = (canonical_uid: string, day: number, user = 'ben') =>
  backend().documents.set(
    `${ENTRIES}/${canonical_uid}`,
    { canonical_uid, user, date: StoredTimestamp.fromMillis(at(day).toMillis()), thumbnail_url: 'x' },
    'brivet',
  );

/** What the history is told: "start b a", "growWindow c, from the server". */
function follow(storedWindow: HistoryPagination | null = null) {
  // Returned while it is still empty: followHistory isn't awaited and goes on filling it, so the
  // tests have to poll.
  const told: string[] = [];
  const dispatch = (action: HistoryActionV2) => {
    if (action.type !== 'addMany') return;
    const { moments, paginate, isServerFetch } = action;
    // An empty snapshot carries no `paginate`, which makes it "nothing".
    const words = [paginate?.type ?? 'nothing', ...moments.map(({ canonical_uid }) => canonical_uid)];
    told.push(words.join(' ') + (isServerFetch ? ', from the server' : ''));
  };
  const onOwnMoments = (own: HistoryEntry[]) =>
    told.push(`own ${own.map(({ canonical_uid }) => canonical_uid)}`);
  followHistory({ uid: 'ada', storedWindow, dispatch, onOwnMoments, signal: feed.signal });
  return told;
}

beforeEach(async () => {
  feed = new AbortController();
  await backend().reset();
  const { documents } = backend();
  for (const { id } of documents.list(ENTRIES, 'brivet')) documents.delete(`${ENTRIES}/${id}`, 'brivet');
  await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
});
afterEach(() => feed.abort());

test('shows the newest, says when the server has spoken though nothing is new, then brings each arrival', async () => {
  receive('a', 1);
  receive('b', 2);
  const told = follow();
  await waitFor(() => expect(told.at(-1)).toBe('nothing, from the server'));
  // The entry of day 2 comes before that of day 1. The first page sets no `isServerFetch`, so the
  // words end there.
  expect(told[0]).toBe('start b a');

  receive('c', 3);
  await waitFor(() => expect(told.at(-1)).toBe('growWindow c, from the server'));
  receive('by ada', 4, 'ada');
  // The feed dispatches first and reports own moments after that, so "own" is the last word of
  // this snapshot.
  await waitFor(() => expect(told.at(-1)).toBe('own by ada'));

  feed.abort();
  const toldBefore = told.length;
  receive('d', 5);
  // That nothing comes can't be waited for, so the entry gets 100 ms in which it could have
  // arrived.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(told).toHaveLength(toldBefore);
});

test('a phone that has lost its copy of the stored part asks the server for it', async () => {
  receive('a', 1);
  // The window spans days 20 to 10 and the only entry is of day 1, so the cache read finds nothing
  // and the newest page is read instead.
  const told = follow({ startAt: at(20), endAt: at(10), reachedEnd: false });
  await waitFor(() => expect(told[0]).toBe('start a'));
});

test('tries again when the history could not be read', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  receive('a', 1);
  // While ben is signed in, ada's history is refused and the feed keeps trying; signing in as ada
  // lets a later try succeed.
  await signInWithEmailAndPassword('ben@example.com', READY_PASSWORD);
  const told = follow();
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(told).toEqual([]);
  await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
  await waitFor(() => expect(told[0]).toBe('start a'));
});

test('goes on after the server has ended the live query', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { send } = WebSocket.prototype;
  // Only the first "listen" frame is redirected. The mock is removed before that frame goes out,
  // so the next attempt to listen reaches the right path.
  const wire = jest.spyOn(WebSocket.prototype, 'send').mockImplementation(function (this: WebSocket, frame) {
    if (!String(frame).includes('"listen"')) return send.call(this, frame);
    wire.mockRestore();
    // Nobody may read another person's history.
    send.call(this, String(frame).replace(ENTRIES, 'history/ben/entries'));
  });
  receive('a', 1);
  const told = follow();
  await waitFor(() => expect(told).toEqual(['start a', 'nothing, from the server']), { timeout: 3000 });
  receive('b', 2);
  await waitFor(() => expect(told.at(-1)).toBe('growWindow b, from the server'));
});
