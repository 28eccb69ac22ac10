/*
 * Gives a function that puts the user's emoji on a photo: it adds a temporary reaction to the
 * store, posts the same pick to the server and returns the reaction. The rotation drawn here goes
 * into both, and is what later lets the server's copy be matched with the temporary one.
 */
import { randomUUID } from 'expo-crypto';
import { logger } from '../../core/logger';
import { useAuthState } from '../../session/AuthProvider';
import { logQuorvaleReacted } from '../../telemetry/events/quorvale';
import type { QuorvalePost } from '../contract';
import {
  useQuorvaleDispatch,
  useQuorvaleGetter,
  useQuorvaleReport,
  useReloadPosts,
} from '../QuorvaleProvider';
import { getTempItemKey } from '../store/quorvaleState';
import { postQuorvaleReaction } from './postQuorvaleReaction';

/** About 17 degrees to either side. */
const MOST_ROTATION = 0.3;

/** Shows a reaction at once and sends it. It goes again only when the server refuses it. */
export function useReact(post: QuorvalePost, postItemUid: string) {
  const { authUserId } = useAuthState();
  const getQuorvale = useQuorvaleGetter();
  const dispatch = useQuorvaleDispatch();
  const getReport = useQuorvaleReport();
  const { reloadIfLoading, reloadPosts } = useReloadPosts();

  return (emoji: string) => {
    if (!authUserId) return undefined;
    // Read when the user taps, not when the hook renders, so it includes whatever has come in
    // since.
    const before = getQuorvale().quorvaleState.reactions[postItemUid] ?? [];
    // The time is kept above that of the photo's last reaction, so the new one sorts last even if
    // the phone's clock is behind: with a clock at 1000 and a last reaction at 1500 it gets 1501.
    const reaction = {
      uid: getTempItemKey(randomUUID()),
      user: authUserId,
      reaction: emoji,
      rotation: (2 * Math.random() - 1) * MOST_ROTATION,
      postItemUid,
      createdAt: Math.max(Date.now(), (before.at(-1)?.createdAt ?? 0) + 1),
    };
    dispatch({ type: 'addPostItemReaction', reaction });
    const payload = {
      post_uid: post.uid,
      post_user_uid: post.user,
      post_item_uid: postItemUid,
      reaction: emoji,
      rotation: reaction.rotation,
      scale: 1,
      x: 0,
      y: 1,
    } as const;
    postQuorvaleReaction(authUserId, payload).then(
      (isSent) => {
        // False means that sending stopped without a refusal, so the reaction stays on screen and
        // isn't counted as sent.
        if (!isSent) return;
        // The count is the one from before this reaction was added.
        logQuorvaleReacted({ ...getReport(), emoji, total_reaction_count: before.length });
        reloadIfLoading();
      },
      (cause) => {
        dispatch({ type: 'deletePostItemReaction', reaction });
        reloadPosts();
        logger.error(new Error('Error posting quorvale reaction', { cause }));
      },
    );
    return reaction;
  };
}
