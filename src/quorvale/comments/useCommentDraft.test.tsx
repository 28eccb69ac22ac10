/*
 * Checks useCommentDraft against the store of unsent comments, with a test backend and a signed-in
 * user. One kept comment is followed through failing to arrive, being on its way, arriving, and
 * being emptied by its writer. The steps build on one another, because kept comments outlive the
 * hooks that read them.
 */
import { act, renderHook } from '@testing-library/react';
import { READY_PASSWORD } from '../../../backend/readyPeople';
import { startTestBackend } from '../../../scripts/test/backend';
import { SessionProviders } from '../../../scripts/test/SessionProviders';
import { signInWithEmailAndPassword } from '../../native/auth';
import { SignedIn } from '../../session/SignedIn';
import type { QuorvaleComment } from '../contract';
import { getTempItemKey } from '../store/quorvaleState';
import { keepUnsentComment } from './unsentComments';
import { useCommentDraft } from './useCommentDraft';

startTestBackend();

const comment = (uid: string): QuorvaleComment => ({
  uid,
  user: 'ada',
  body: 'Lovely',
  createdAt: 1,
  postItemUid: 'photo',
  likes: [],
});
const unsent = getTempItemKey('a');

test('a comment that never reached its post stands in the field again, but not one that did', async () => {
  await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
  // The blank uid goes unused, as just the words, writer and photo are taken over.
  const { body, user, postItemUid } = comment('');
  const log = jest.spyOn(console, 'error').mockImplementation();
  const disk = jest.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('The phone is full', 'QuotaExceededError');
  });
  // Kept while each write to storage throws, so the words found below can't have come from disk.
  keepUnsentComment({ uid: unsent, user, body, postUid: 'post', postItemUid, earlierUids: ['earlier'] });
  disk.mockRestore();
  log.mockRestore();
  const open = async (...comments: QuorvaleComment[]) => {
    const field = renderHook(({ comments }) => useCommentDraft('post', comments), {
      initialProps: { comments },
      wrapper: ({ children }) => (
        <SessionProviders>
          <SignedIn>{children}</SignedIn>
        </SessionProviders>
      ),
    });
    // Lets the providers' pending updates settle before the field is read.
    await act(async () => {});
    return field;
  };

  // The same words were there before, and would be on their way again.
  const { result, rerender, unmount } = await open(comment('earlier'));
  expect(result.current.text).toBe('Lovely');
  // Its temporary uid is back in the list, so the comment counts as on its way and its words leave
  // the field.
  rerender({ comments: [comment(unsent), comment('earlier')] });
  expect(result.current.text).toBe('');
  // The post is loaded anew, and has it after all.
  rerender({ comments: [comment('saved'), comment('earlier')] });
  // "saved" isn't among the earlier uids and has the same words, so the kept comment counts as
  // arrived.
  expect(result.current.text).toBe('');
  unmount();
  // With "saved" gone again, an empty field shows that the arrival was remembered.
  expect((await open(comment('earlier'))).result.current.text).toBe('');

  // Emptied by its writer, it stays away, though the server may still turn out to have it.
  keepUnsentComment({ uid: unsent, user, body, postUid: 'post', postItemUid, earlierUids: ['earlier'] });
  const emptied = await open(comment('earlier'));
  act(() => emptied.result.current.setText(''));
  expect((await open(comment('earlier'))).result.current.text).toBe('');
  act(() => emptied.result.current.setText(body));
  // Emptying the field drops the kept comment but not its uid from the draft, so the same words
  // still count as tried.
  act(() => expect(emptied.result.current.takeText()).toEqual({ text: body, wasTried: true }));
});
