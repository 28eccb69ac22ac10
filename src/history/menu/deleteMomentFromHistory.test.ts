/*
 * Runs the deletion of a moment against a test backend and a real history store, and checks both
 * what the user sees and what the server keeps. Every test starts signed in as ada with a followed
 * feed. The cases cover one's own and a friend's moment, a lost answer, and a server that refuses
 * or fails.
 */
import { waitFor } from '@testing-library/react';
import { READY_PASSWORD } from '../../../backend/readyPeople';
import { startTestBackend } from '../../../scripts/test/backend';
import { hasDeletedFirstPhoto } from '../../core/legacyStore';
import { createHistoryStore, type HistoryStore } from '../../moments/store/historyStore';
import { followHistory } from '../../moments/store/sources/followHistory';
import { signInWithEmailAndPassword } from '../../native/auth';
import { sent } from '../../native/browser/sentRecord';
import { deleteMomentFromHistory } from './deleteMomentFromHistory';

const backend = startTestBackend();
let history: HistoryStore;
let feed: AbortController;

beforeEach(async () => {
  await backend().reset();
  await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
  history = createHistoryStore();
  // The friends are set before the feed starts, so ben's moments have a known sender when they
  // arrive.
  history.dispatch({ type: 'setFriends', friendsUids: ['ada', 'ben'], hiddenFriendUids: [] });
  feed = new AbortController();
  followHistory({ uid: 'ada', storedWindow: null, dispatch: history.dispatch, signal: feed.signal });
  // The feed fills in asynchronously; without this wait the tests could look for a moment that
  // hasn't come yet.
  await waitFor(() => expect(getShown().length).toBeGreaterThan(1));
  // Forgets what signing in and loading sent, so that the last test sees only the events of the
  // deletion.
  sent.length = 0;
});

// Ends the subscription, so that no feed goes on writing into the store of a finished test.
afterEach(() => feed.abort());

const getShown = () => history.getState().filteredAndSorted;
const getEntriesOf = (uid: string) =>
  backend()
    .documents.list(`history/${uid}/entries`, 'brivet')
    .map(({ id }) => id);
const getNewestOf = (sender: string) => {
  // Takes the first match in the store, whatever its date; the tests only need some moment of that
  // sender.
  const moment = Object.values(history.getState().moments).find(({ user }) => user === sender);
  if (!moment) throw new Error(`The sample history has nothing of ${sender}.`);
  return moment;
};
const remove = (moment: ReturnType<typeof getNewestOf>) =>
  deleteMomentFromHistory({ moment, userId: 'ada', historyDispatch: history.dispatch });

test("one's own moment goes at once, and for everybody", async () => {
  const moment = getNewestOf('ada');
  const deletion = remove(moment);
  // Checked before awaiting, which proves that the moment disappears without waiting for the
  // server. The same check afterwards proves that it doesn't come back.
  expect(getShown()).not.toContain(moment.canonical_uid);
  await deletion;
  expect(getShown()).not.toContain(moment.canonical_uid);
  expect(getEntriesOf('ben')).not.toContain(moment.canonical_uid);
  expect(await hasDeletedFirstPhoto('ada')).toBe(true);
});

test("a friend's moment goes only from one's own history", async () => {
  const moment = getNewestOf('ben');
  await remove(moment);
  expect(getEntriesOf('ada')).not.toContain(moment.canonical_uid);
  expect(getEntriesOf('ben')).toContain(moment.canonical_uid);
});

test('a moment of which only the news of its deletion got lost stays gone, without a word', async () => {
  const moment = getNewestOf('ada');
  // The outage loses the answer, so the client sees a failure although the moment is gone. The
  // user must see neither its return nor a message.
  const mend = backend().outages.start('deleteMomentV2', { losesAnswer: true });
  await remove(moment);
  mend();
  expect(getShown()).not.toContain(moment.canonical_uid);
  expect(document.querySelector('[role=status]')).toBeNull();
});

test.each([
  ['refuses', { refusal: { status: 403, errors: ['No.'] } }],
  ['is out of order', { fails: true }],
])('a moment comes back when the server %s, and the user hears so', async (_, outage) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // Taken before the deletion and compared as a whole list, so the moment has to come back in its
  // old position.
  const shown = getShown();
  const mend = backend().outages.start('deleteMomentV2', outage);
  await remove(getNewestOf('ada'));
  mend();
  expect(getShown()).toEqual(shown);
  expect(document.querySelector('[role=status]')?.textContent).toBe('Something went wrong');
  // A deletion that didn't happen must not be counted as an event.
  expect(sent.filter(({ operation }) => operation === 'logEvent')).toEqual([]);
});
