/*
 * Sends a comment while it already stands in the list under a temporary uid. The words are also
 * kept as unsent until the backend has answered, so that a failure or a closed app doesn't lose
 * them. Success swaps the temporary comment for the saved one; failure takes it out, reloads the
 * posts and opens a dialog.
 */
import { randomUUID } from 'expo-crypto';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { useAuthState } from '../../session/AuthProvider';
import { logQuorvaleCommented } from '../../telemetry/events/quorvale';
import { useDialog } from '../../ui/dialog/Dialog';
import { getFailureMessage } from '../../ui/getFailureMessage';
import {
  useQuorvaleDispatch,
  useQuorvaleGetter,
  useQuorvaleReport,
  useReloadPosts,
} from '../QuorvaleProvider';
import { fetchQuorvalePosts } from '../quorvalePosts';
import { getTempItemKey } from '../store/quorvaleState';
import { postQuorvaleComment } from './postQuorvaleComment';
import { forgetUnsentComments, keepUnsentComment } from './unsentComments';

interface Target {
  postUid: string;
  postUserUid: string;
  postItemUid: string;
}

/**
 * Shows a comment at once and saves it. Resolves with false when that failed, after the user was told. For the second
 * try at one that `mayBeThere` already, the post is looked at first.
 */
export function useSendComment({ postUid, postUserUid, postItemUid }: Target) {
  const { authUserId } = useAuthState();
  const getQuorvale = useQuorvaleGetter();
  const dispatch = useQuorvaleDispatch();
  const getReport = useQuorvaleReport();
  const { reloadIfLoading, reloadPosts } = useReloadPosts();
  const { openDialog } = useDialog();

  return async (body: string, mayBeThere: boolean): Promise<boolean> => {
    if (!authUserId) return false;
    // Reads the state on every call, so the uids handed to the request are those known when it
    // asks, not those of the last render.
    const getComments = () => getQuorvale().quorvaleState.comments[postUid] ?? [];
    const loadComments = async () => {
      const { posts } = await fetchQuorvalePosts(getQuorvale().quorvaleState.week);
      return posts.find(({ uid }) => uid === postUid)?.comments ?? [];
    };

    // Taken before the new comment is added, so neither the earlier uids nor the logged count
    // include it.
    const before = getComments();
    const commentUid = getTempItemKey(randomUUID());
    // At least 1 ms later than the first comment in the list, even if the phone's clock is behind:
    // with 5000 there and 4000 on the clock, it becomes 5001.
    const createdAt = Math.max(Date.now(), (before[0]?.createdAt ?? 0) + 1);
    const comment = { uid: commentUid, user: authUserId, body, createdAt, postItemUid, likes: [] };
    dispatch({ type: 'addComment', postUid, comment });
    // These let a later look at the post tell an older comment with the same words from this one.
    const earlierUids = before.map(({ uid }) => uid);
    // Has to come before the request, or closing the app meanwhile would lose the words.
    keepUnsentComment({ uid: commentUid, user: authUserId, postUid, postItemUid, body, earlierUids });
    try {
      const saved = await postQuorvaleComment(
        authUserId,
        { body, post_item_uid: postItemUid, post_uid: postUid, post_user_uid: postUserUid },
        { getKnownUids: () => new Set(getComments().map(({ uid }) => uid)), loadComments, mayBeThere },
      );
      // Skipped when the request throws, so the words are still there for the field to take back.
      forgetUnsentComments(authUserId, [commentUid]);
      logQuorvaleCommented({
        ...getReport(),
        author: authUserId === postUserUid,
        total_comment_count: before.length,
        length: body.length,
        reply: false,
      });
      // Without a readable saved comment there is nothing to swap in, so the temporary one is
      // removed.
      if (saved) dispatch({ type: 'replaceComment', postUid, commentUid, comment: saved });
      else dispatch({ type: 'deleteComment', postUid, commentUid });
      reloadIfLoading();
      return true;
    } catch (cause) {
      // While the temporary uid is in the list, useCommentDraft takes the words to be on their way
      // and holds them back from the field.
      dispatch({ type: 'deleteComment', postUid, commentUid });
      reloadPosts();
      logger.error(new Error('Error posting quorvale comment', { cause }));
      openDialog({
        title: t('error'),
        message: getFailureMessage(cause),
        buttons: [{ text: t('ok') }],
      });
      return false;
    }
  };
}
