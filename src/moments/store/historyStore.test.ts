/*
 * Drives the history store through dispatched actions and checks what the user would see, mostly
 * as a list of ids. `openHistory` gives each test its own store with the same friends, while
 * `entry`, `photo` and `page` build server moments, unsent photos and page actions from a few
 * numbers. Since ids and dates come from the same seconds, an expected list such as `m80`, `m40`
 * also tells the order in time. The tests cover paging, placement, fetching, visibility, uploads,
 * restored photos and deletion.
 */
import { makeUploadRequest } from '../../../scripts/test/uploadRequest';
import { sent } from '../../native/browser/sentRecord';
import { Timestamp } from '../../native/documents';
import type { HistoryEntry } from './historyEntry';
import type { HistoryActionV2, NextPageFetcher, PageMarker } from './historyState';
import { createHistoryStore } from './historyStore';
import { listMoments } from './listMoments';
import type { LocalMoment } from './localMoment';

const at = (seconds: number) => new Timestamp(seconds, 0);

/**
 * The seconds give both the id and the date: `entry(80)` is `m80`, sent by Ben unless `rest` says
 * otherwise.
 */
const entry = (seconds: number, rest: Partial<HistoryEntry> = {}): HistoryEntry => ({
  canonical_uid: `m${seconds}`,
  user: 'ben',
  date: at(seconds),
  thumbnail_url: `https://example.com/${seconds}`,
  ...rest,
});

const media = { type: 'capturedImage', uri: 'file:///photo.jpg', width: 1, height: 1 } as const;

/**
 * An unsent photo of Ada's. It has no `canonical_uid` yet, so the tests refer to it by its `md5`,
 * and its date is a plain object and not a `Timestamp`.
 */
const photo = (md5: string, rest: Partial<LocalMoment> = {}): LocalMoment => ({
  canonical_uid: null,
  date: { seconds: 900, nanoseconds: 0 },
  thumbnail_url: `file:///${md5}`,
  user: 'ada',
  md5,
  upload_status: 'queued',
  media_to_upload: media,
  analytics_data: makeUploadRequest(media).analyticsData,
  recipients: [],
  retry_attempts: 0,
  persisted_count: 0,
  ...rest,
});

/** Ada's history; Ben is her friend, Cleo a hidden one. */
function openHistory() {
  const store = createHistoryStore();
  // Dispatches in the given order and returns the state after the last action.
  const act = (...actions: HistoryActionV2[]) => {
    for (const action of actions) store.dispatch(action);
    return store.getState();
  };
  act({ type: 'setFriends', friendsUids: ['ben', 'ada'], hiddenFriendUids: ['cleo'] });
  // `-1` asks for the list without a friend filter. Unsent photos appear under their `md5`, since
  // their `canonical_uid` is null.
  const show = (friendFilterUid: string | -1 = -1) =>
    listMoments({ ...store.getState(), friendFilterUid, userUid: 'ada', areGroupMomentsVisible: true }).map(
      (moment) => moment.canonical_uid ?? moment.md5,
    );
  const statusOf = (md5: string) => store.getState().localMoments[md5]?.upload_status;
  return { act, show, statusOf, getState: store.getState };
}

/**
 * The page carries a single moment, at its older edge, so `m80` in a list proves that the page
 * ending at 80 was accepted.
 */
const page = (type: PageMarker['type'], startAt: number, endAt: number): HistoryActionV2 => ({
  type: 'addMany',
  moments: [entry(endAt)],
  paginate: { type, startAt: at(startAt), endAt: at(endAt) },
});

test('a page is taken only where the loaded part ends', () => {
  const { act, show } = openHistory();
  // Nothing is loaded yet, so there is no edge that this page could continue.
  act(page('continue', 100, 90));
  expect(show()).toEqual([]);
  // The second `start` is refused because a window exists, and the page from 81 because the window
  // ends at 80. The one from 80 fits, which leaves `m80` and `m40`.
  act(page('start', 100, 80), page('start', 70, 60), page('continue', 81, 50), page('continue', 80, 40));
  expect(show()).toEqual(['m80', 'm40']);
  // Growing moves the newest edge alone; the older one stays at 40, where the last page then
  // joins.
  act({ type: 'addMany', moments: [entry(110)], paginate: { type: 'growWindow', startAt: at(110) } });
  expect(act(page('finish', 40, 30)).pagination).toEqual({
    startAt: at(110),
    endAt: at(30),
    reachedEnd: true,
  });
  expect(show()).toEqual(['m110', 'm80', 'm40', 'm30']);
});

test.each([
  ['behind', 10],
  ['ahead', 9000],
])(
  'a photo just sent has its place between what friends sent before and after, also with a clock %s',
  (_, seconds) => {
    const { act, show } = openHistory();
    const moment = photo('a', { date: { seconds, nanoseconds: 0 } });
    // The unsent photo comes first even when its own date, 10, is far older than the loaded moment
    // at 1000.
    act(page('start', 1000, 1000), { type: 'addAndEnqueueLocalMoment', moment });
    expect(show()).toEqual(['a', 'm1000']);
    const copy = entry(1010, { user: 'ada', md5: 'a' });
    // The server's copy has the same sender and `md5`, so it takes the place of `a` instead of
    // adding a second item. In both rows it ends up between 1000 and 1020, whatever the phone's
    // clock said.
    act({ type: 'addMany', moments: [copy] }, { type: 'addMany', moments: [entry(1020)] });
    expect(show()).toEqual(['m1020', 'm1010', 'm1000']);
  },
);

test('one fetch runs at a time, and a failed one can be repeated', () => {
  const { act } = openHistory();
  const nextPageFetcher = jest.fn<void, Parameters<NextPageFetcher>>();
  const fetch: HistoryActionV2 = { type: 'nextPageFetch/start', nextPageFetcher };
  const fetchFromBen: HistoryActionV2 = { ...fetch, friendUid: 'ben' };
  // The first fetch comes before any window and is ignored. Of the later pairs, the second request
  // finds its flag set, which leaves one call for the main list and one for Ben.
  act(fetch, page('start', 100, 80), fetch, fetch, fetchFromBen, fetchFromBen);
  expect(nextPageFetcher.mock.calls.map(([window, , , , friend]) => [window.endAt.seconds, friend])).toEqual([
    [80, undefined],
    [80, 'ben'],
  ]);
  // The window ends at 80, so a failure from 99 is outdated: the flag stays set and the repeated
  // fetch does nothing.
  act({ type: 'nextPageFetch/error', startAt: at(99) }, fetch);
  expect(nextPageFetcher).toHaveBeenCalledTimes(2);
  // Ben has no page yet, so his failure comes without `startAt` and still counts as current.
  act({ type: 'nextPageFetch/error', startAt: at(80) }, { type: 'nextPageFetch/error', friendUid: 'ben' });
  act(fetch, fetchFromBen);
  expect(nextPageFetcher).toHaveBeenCalledTimes(4);
});

test("a friend's older moments continue the list until the loaded part holds them", () => {
  const { act, show } = openHistory();
  act(page('start', 100, 80), {
    type: 'addManyFromFriend',
    friendUid: 'ben',
    moments: [entry(80), entry(70), entry(60, { user: 'dan' }), entry(50)],
    paginate: { type: 'start', startAt: at(80), endAt: at(50) },
  });
  // `m80` is in both the main window and Ben's page but is listed once, and Dan's `m60` is left
  // out of Ben's list.
  expect(show('ben')).toEqual(['m80', 'm70', 'm50']);
  expect(show()).toEqual(['m80']);
  // Ben's page reaches back to 50, further than the main window at 60, so it is kept. The next
  // page ends at 50 too and makes it redundant.
  expect(Object.keys(act(page('continue', 80, 60)).momentsByFriend)).toEqual(['ben']);
  expect(act(page('continue', 60, 50)).momentsByFriend).toEqual({});
});

test.each<[string, Partial<HistoryEntry>, boolean]>([
  ['a friend', { user: 'ben' }, true],
  ['a stranger', { user: 'dan' }, false],
  ['a hidden friend', { user: 'cleo' }, false],
  ['a member of a group', { user: 'dan', group_id: 'g' }, true],
  ['a member of a group that the user has left', { user: 'dan', group_id: 'other' }, false],
  ['a hidden friend in a group', { user: 'cleo', group_id: 'g' }, false],
  ['somebody blocked in a group', { user: 'eve', group_id: 'g' }, false],
])('what %s sends is shown: %o %s', (_, sender, isShown) => {
  const { act, show } = openHistory();
  // The moment is added before the groups and blocked users are known, so the result also depends
  // on visibility being worked out again when they change.
  act(
    { type: 'addMany', moments: [entry(1, sender)] },
    { type: 'setGroups', groupIds: ['g'] },
    { type: 'setBlockedUsers', blockedUserUids: ['eve'] },
  );
  expect(show()).toEqual(isShown ? ['m1'] : []);
});

test('photos are sent one after another, and each becomes its copy from the server', () => {
  const { act, show, statusOf, getState } = openHistory();
  const uploader = jest.fn();
  const start: HistoryActionV2 = { type: 'uploadQueue/start', uploader, uploadStartTime: 5 };
  act(
    { type: 'addAndEnqueueLocalMoment', moment: photo('a') },
    { type: 'addAndEnqueueLocalMoment', moment: photo('b') },
    { type: 'addAndEnqueueLocalMoment', moment: photo('a') },
    start,
    start,
  );
  // One call proves two things: the second `start` does nothing during an upload, and `b` waits
  // for its turn.
  expect(uploader.mock.calls).toEqual([[photo('a', { upload_status: 'uploading', upload_start_time: 5 })]]);

  // Somebody else's equal picture is another photo.
  act({ type: 'addMany', moments: [entry(901, { md5: 'a' })] });
  expect(statusOf('a')).toBe('uploading');
  act({ type: 'addMany', moments: [entry(902, { user: 'ada', md5: 'a' })] });
  // The server's copy keeps the phone's own file and date, 900 and not 902, so the picture needn't
  // be loaded again.
  expect(getState().moments.m902).toMatchObject({ thumbnail_url: 'file:///a', date: { seconds: 900 } });
  // Its upload seems to fail since the answer got lost; it must not be offered for a second sending.
  act({ type: 'uploadQueue/error', md5: 'a' }, start);
  expect([statusOf('a'), statusOf('b')]).toEqual(['pending_deletion', 'uploading']);
  // After its upload `b` is still listed under its `md5`, because no copy from the server has
  // arrived yet.
  act({ type: 'uploadQueue/success', md5: 'b' });
  expect(getState()).toMatchObject({ uploadQueue: [], processingUpload: false });
  expect(show()).toEqual(['m901', 'm902', 'b']);
});

test('a failed photo waits for its sender, unless the server refused it for good', () => {
  const { act, statusOf, getState } = openHistory();
  for (const md5 of ['a', 'bad']) act({ type: 'addAndEnqueueLocalMoment', moment: photo(md5) });
  // The second retry of `a` finds it queued already, so it is neither queued twice nor counted
  // twice. `bad` was refused as abusive and can't be queued again.
  act(
    { type: 'uploadQueue/error', md5: 'a' },
    { type: 'uploadQueue/error', md5: 'bad', abusiveContent: true },
    { type: 'retryLocalMoment', md5: 'a' },
    { type: 'retryLocalMoment', md5: 'a' },
    { type: 'retryLocalMoment', md5: 'bad' },
  );
  expect(getState()).toMatchObject({ uploadQueue: ['a'], localMoments: { a: { retry_attempts: 1 } } });
  act({ type: 'removeLocalMoment', md5: 'a' });
  // Removal takes the photo out of the queue at once, but its record remains, marked
  // `pending_deletion`.
  expect([statusOf('a'), getState().uploadQueue]).toEqual(['pending_deletion', []]);
});

test('what an earlier run left is shown among the newest until the server says what it has', () => {
  const { act, show, statusOf } = openHistory();
  // The record of sent events is shared by the module, so it is emptied to count just what this
  // test causes.
  sent.length = 0;
  const localMoments = {
    lost: photo('lost', {
      upload_status: 'uploading',
      persisted_count: 1,
      date: { seconds: 1, nanoseconds: 0 },
    }),
    arrived: photo('arrived', { upload_status: 'uploading' }),
  };
  act(
    { type: 'addMany', moments: [entry(950)] },
    { type: 'loadCachedLocalMoments', localMoments, restoredAt: at(1000) },
  );
  // `lost` is dated 1 and still stands above `m950`, while `arrived`, dated 900, stands below it.
  expect(show()).toEqual(['lost', 'm950', 'arrived']);
  // Whether an interrupted upload reached the server is unknown, so it is neither failed nor
  // queued again yet.
  expect(statusOf('lost')).toBe('awaiting_reconciliation');
  act({ type: 'addMany', moments: [entry(901, { user: 'ada', md5: 'arrived' })], isServerFetch: true });
  // `arrived` has been matched with `m901` by now, so the report that it is missing must not turn
  // it into an error; `lost` has no match and becomes one.
  act({ type: 'localMomentMissing', md5: 'lost' }, { type: 'localMomentMissing', md5: 'arrived' });
  expect([statusOf('lost'), statusOf('arrived')]).toEqual(['error', 'pending_deletion']);
  const events = sent.filter(({ operation }) => operation === 'logEvent').map(({ args }) => args[0]);
  // Repeats and order don't matter here, just which kinds of event were logged.
  expect([...new Set(events)].sort()).toEqual(['successful_reconciliation', 'upload_failure']);
});

test('a deleted moment is gone at once, back when that fails, and never returns once it is confirmed', () => {
  const { act, show } = openHistory();
  const moments = [entry(1), entry(2)];
  act({ type: 'addMany', moments }, { type: 'deleteMoment/start', uid: 'm1' });
  expect(show()).toEqual(['m2']);
  act({ type: 'deleteMoment/error', uid: 'm1' });
  expect(show()).toEqual(['m2', 'm1']);
  // The failure comes after the confirmed deletion and must not bring the moment back.
  act({ type: 'addDeletedMoments', uids: ['m1'] }, { type: 'deleteMoment/error', uid: 'm1' });
  // Loading the same moments again, as a later page might, doesn't revive `m1` either.
  act({ type: 'addMany', moments });
  expect(show()).toEqual(['m2']);
});
