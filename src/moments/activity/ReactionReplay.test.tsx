/*
 * Runs the replay inside the real reactions provider against a test backend, with only the emitter
 * replaced by a recorder. `Page` passes the provider's state out to module variables, so the test
 * can see whether a burst is playing and end it by hand. The steps build on each other: reactions
 * wait on the server before the page opens, and later ones arrive while a burst lasts.
 */
import { act, render, waitFor } from '@testing-library/react';
import { useCallback, useRef } from 'react';
import { READY_PASSWORD } from '../../../backend/readyPeople';
import { startTestBackend } from '../../../scripts/test/backend';
import { callAs } from '../../../scripts/test/callAs';
import { SessionProviders } from '../../../scripts/test/SessionProviders';
import { signInWithEmailAndPassword } from '../../native/auth';
import { type PlayReactionsParams, ReactionsProvider, useReactions } from '../../reactions/ReactionsProvider';
import { type ActiveReactionsToPlay, ReactionReplay } from './ReactionReplay';

const backend = startTestBackend();
const bursts: PlayReactionsParams[] = [];
let isEmitterFree = false;
/**
 * `push` returns the new length, so a recorded burst gives true. While the emitter is busy nothing
 * is recorded and the answer is false.
 */
const emitter = {
  playReactions: (params: PlayReactionsParams) => isEmitterFree && bursts.push(params) > 0,
};
let active: ActiveReactionsToPlay | null;
let isAnimationPlaying: boolean;
let endBurst: () => void;

function Page({ momentUid, isInView }: { momentUid: string; isInView: boolean }) {
  const { playReactions, animationPlaying, setAnimationPlaying } = useReactions((reactions) => reactions);
  const emitterRef = useRef(emitter);
  isAnimationPlaying = animationPlaying;
  // Replaced on each render, like `isAnimationPlaying`, so the test holds the latest.
  endBurst = () => setAnimationPlaying(false);
  return (
    <ReactionReplay
      momentUid={momentUid}
      isInView={isInView}
      friends={friends}
      playReactions={useCallback((params) => playReactions({ emitterRef, params }), [playReactions])}
      setActiveReactionsToPlay={show}
    />
  );
}
/**
 * Kept outside `Page`, as is `show`: both are effect dependencies in the replay, and new ones on
 * each render would run its effects again.
 */
const friends = [{ uid: 'ben' }, { uid: 'cleo' }];
const show = (reactions: ActiveReactionsToPlay | null) => {
  active = reactions;
};

const openPage = (momentUid: string, isInView: boolean) => (
  <SessionProviders>
    <ReactionsProvider>
      <Page momentUid={momentUid} isInView={isInView} />
    </ReactionsProvider>
  </SessionProviders>
);

test("friends' reactions fly over the photo once it can be, and what comes meanwhile follows", async () => {
  jest.spyOn(console, 'log').mockImplementation();
  const { accounts, documents } = backend();
  const call = (uid: string, name: string, payload: object) => callAs(backend(), uid, name, payload);
  // Ada and Ben aren't created here, so the backend has to start with them.
  for (const uid of ['cleo', 'dan']) {
    accounts.create({ uid });
    documents.update(`users/${uid}`, { first_name: uid, temp: false });
    await call(uid, 'sendFriendRequest', { user_uid: 'ada' });
    await call('ada', 'acceptFriendRequest', { user_uid: uid });
  }
  await call('ada', 'postMomentV2', { thumbnail_url: 'http://localhost/p', md5: 'photo', recipients: [] });
  const [entry] = documents
    .list<{ canonical_uid: string; md5: string }>('history/ada/entries', 'brivet')
    .filter(({ data }) => data.md5 === 'photo');
  const moment_uid = entry?.data.canonical_uid ?? '';
  const react = (uid: string, reaction: string, intensity: number) =>
    call(uid, 'reactToMoment', { moment_uid, owner_uid: 'ada', reaction, intensity });
  // Both send 🔥, so one emoji flies at the stronger intensity, max(0.2, 0.7) = 0.7. If Dan
  // counted, 💀 would join and the intensity would be 1.
  await react('ben', '🔥', 0.2);
  await react('cleo', '🔥', 0.7);
  // The page isn't told of Dan, as of everybody who is hidden.
  await react('dan', '💀', 1);

  await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
  const { rerender } = render(openPage(moment_uid, true));
  // The emitter still refuses here, so nothing is noted as played. Ending this burst runs the
  // replay's effect again, now with a free emitter.
  await waitFor(() => expect(isAnimationPlaying).toBe(true));
  isEmitterFree = true;
  act(() => endBurst());
  await waitFor(() => expect(bursts).toEqual([{ reactions: ['🔥'], from: 'top', intensity: 0.7 }]));
  expect(active?.reactions.map(({ senderUid }) => senderUid).sort()).toEqual(['ben', 'cleo']);
  const countViewed = () =>
    documents
      .list<{ viewed_at?: object }>(`moments/${moment_uid}/reactions`)
      .filter(({ data }) => data.viewed_at).length;
  // Ben's and Cleo's; Dan's stays unviewed.
  await waitFor(() => expect(countViewed()).toBe(2));

  await act(() => react('ben', '😂', 0));
  // The first burst hasn't ended, so Ben's new reaction has to wait.
  expect(bursts).toHaveLength(1);
  act(() => endBurst());
  await waitFor(() => expect(bursts.at(-1)?.reactions).toEqual(['😂']));
  act(() => endBurst());
  // Still in view but with nothing left to play: the list is empty, not null.
  expect(active?.reactions).toEqual([]);

  // Leaving the view clears the active reactions. On return the same mounted replay remembers what
  // it played, so the count of bursts stays at 2.
  rerender(openPage(moment_uid, false));
  expect(active).toBeNull();
  rerender(openPage(moment_uid, true));
  await waitFor(() => expect(countViewed()).toBe(3));
  expect(bursts).toHaveLength(2);
});
