/*
 * Runs the hook against a test backend in which Ada posts two photos and Ben and Cleo look at the
 * first. The backend calls made through callAs stand for other devices, while the hook itself runs
 * in the session that Ada signs in to. The steps build on each other: first the merged list, then
 * a change while the photo is held, then a switch to the other photo and back.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { READY_PASSWORD } from '../../../backend/readyPeople';
import { startTestBackend } from '../../../scripts/test/backend';
import { callAs } from '../../../scripts/test/callAs';
import { SessionProviders } from '../../../scripts/test/SessionProviders';
import { signInWithEmailAndPassword } from '../../native/auth';
import { useMomentActivity } from './useMomentActivity';

const backend = startTestBackend();
test('the sender of a photo learns live who reacted to it, and who only looked', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  const call = (uid: string, name: string, payload: object) => callAs(backend(), uid, name, payload);
  const { accounts, documents } = backend();
  accounts.create({ uid: 'cleo' });
  documents.update('users/cleo', { first_name: 'Cleo', temp: false });
  await call('cleo', 'sendFriendRequest', { user_uid: 'ada' });
  await call('ada', 'acceptFriendRequest', { user_uid: 'cleo' });
  // The second photo gets no views or reactions, so anything shown for it would be left over from
  // the first.
  for (const md5 of ['one', 'two']) {
    await call('ada', 'postMomentV2', { thumbnail_url: 'http://localhost/p', md5, recipients: [] });
  }
  const uidOf = (md5: string) =>
    documents
      .list<{ canonical_uid: string; md5: string }>('history/ada/entries', 'brivet')
      .find(({ data }) => data.md5 === md5)?.data.canonical_uid;
  const moment_uid = uidOf('one');
  // Both look but only Ben reacts, so Cleo has to come from the views and Ben must not be listed
  // twice.
  for (const uid of ['ben', 'cleo']) await call(uid, 'markMomentAsViewed', { moment_uid });
  await call('ben', 'reactToMoment', { moment_uid, owner_uid: 'ada', reaction: '🔥', intensity: 0.5 });
  // Ada's reaction to her own photo must be dropped: the list expected below has exactly two
  // entries.
  await call('ada', 'reactToMoment', { moment_uid, owner_uid: 'ada', reaction: '💛' });

  await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
  const { result, rerender } = renderHook(
    (momentUid) => useMomentActivity({ momentUid, isEnabled: true, isInView: true }),
    { wrapper: SessionProviders, initialProps: moment_uid },
  );
  await waitFor(() =>
    expect(result.current.allActivities).toMatchObject([
      { senderUid: 'ben', emoji: '🔥', intensity: 0.5 },
      { senderUid: 'cleo' },
    ]),
  );

  // What the photo's page marks as seen while it plays must not change what it has yet to play.
  const reaction_uid = result.current.reactions[0]?.id;
  await act(() => call('ada', 'markReactionAsViewed', { moment_uid, reaction_uid }));
  // This moves Cleo from those who only looked to those who reacted, so the total stays at two: 1
  // + 1 before, 2 + 0 after.
  await act(() => call('cleo', 'reactToMoment', { moment_uid, owner_uid: 'ada', reaction: '😂' }));
  await waitFor(() => expect(result.current.reactions.map(({ emoji }) => emoji)).toEqual(['🔥', '😂']));
  // The hook keeps the copy of Ben's reaction that it got first, which was not yet marked.
  expect(result.current.viewedReactionIds).toEqual([]);
  expect(result.current.allActivities).toHaveLength(2);

  rerender(uidOf('two'));
  expect(result.current).toMatchObject({ allActivities: [], isLoading: true });
  // Going back before this would find the state still held for the first photo, with its unmarked
  // copy. Once the second photo has replaced it, the return takes a fresh list that includes the
  // mark.
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  rerender(moment_uid);
  await waitFor(() => expect(result.current.viewedReactionIds).toEqual([reaction_uid]));
});
