/*
 * Shows the number of likes and a heart, and lets the user switch their own like. The list in the
 * shared state is the only source of what is drawn: a press changes it by a dispatch first and
 * then calls the server. If that fails, the opposite dispatch undoes the change, the posts are
 * loaded again and a dialog tells why.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { useAuthState } from '../../session/AuthProvider';
import { logQuorvaleLikedComment } from '../../telemetry/events/quorvale';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { useDialog } from '../../ui/dialog/Dialog';
import { getFailureMessage } from '../../ui/getFailureMessage';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';
import type { QuorvaleComment } from '../contract';
import {
  useQuorvaleDispatch,
  useQuorvaleGetter,
  useQuorvaleReport,
  useReloadPosts,
} from '../QuorvaleProvider';
import { likeQuorvaleComment } from './likeQuorvaleComment';

interface Props {
  comment: QuorvaleComment;
  postUid: string;
  postUserUid: string;
}

/** Between the comment's menu and its heart. Each takes the half of it, or the heart would take the menu's presses. */
export const GAP_BEFORE_LIKE = 8;

/**
 * On the left this is 8 / 2 = 4, half the gap to the menu button. The other sides have no such
 * neighbor in the row and reach 20 out.
 */
const TOUCH_MARGIN = { left: GAP_BEFORE_LIKE / 2, top: 20, right: 20, bottom: 20 };

/** A heart that answers at once, and takes it back when the server never heard of it. */
export function Like({ comment: { uid: commentUid, likes }, postUid, postUserUid }: Props) {
  const { authUserId } = useAuthState();
  const [isPending, setPending] = useState(false);
  const getQuorvale = useQuorvaleGetter();
  const dispatch = useQuorvaleDispatch();
  const getReport = useQuorvaleReport();
  const { reloadIfLoading, reloadPosts } = useReloadPosts();
  const { openDialog } = useDialog();
  // Without a user there is nobody to like as. The check comes after all the hooks, whose order
  // must not change, and lets the functions below use the id as a string.
  if (!authUserId) return null;
  const isLiked = likes.includes(authUserId);

  // Changes just the shared state, not the server. It takes the wanted state instead of flipping
  // the present one, so the same function can show a like and undo it.
  const show = (like: boolean) =>
    dispatch({
      type: like ? 'addCommentLike' : 'removeCommentLike',
      postUid,
      commentUid,
      userUid: authUserId,
    });
  const toggle = async () => {
    // Fixed for the whole run: isLiked changes with the dispatch below, but the request, the log
    // and the undoing must all speak of the same wish.
    const like = !isLiked;
    // Disables the heart until the answer is there. Otherwise a quick second press could send the
    // opposite wish while the first is still under way.
    setPending(true);
    show(like);
    try {
      const comment = { post_uid: postUid, post_user_uid: postUserUid, post_comment_id: commentUid };
      // The week is read at the moment of the press through the getter, not from the last render.
      await likeQuorvaleComment(authUserId, getQuorvale().quorvaleState.week, { ...comment, like });
      logQuorvaleLikedComment({ ...getReport(), liked: like, author: authUserId === postUserUid });
      reloadIfLoading();
    } catch (cause) {
      // For somebody who pressed an empty heart, like is true, so this removes the like again. The
      // reload then brings in what the server really has.
      show(!like);
      reloadPosts();
      logger.error(new Error('Failed to like quorvale comment', { cause }));
      openDialog({
        title: t('error'),
        message: getFailureMessage(cause),
        buttons: [{ text: t('ok') }],
      });
    } finally {
      // Runs after a success and a failure alike; without it an error would leave the heart
      // disabled.
      setPending(false);
    }
  };

  return (
    <HapticPressable
      hitSlop={TOUCH_MARGIN}
      disabled={isPending}
      accessibilityLabel="♥"
      aria-checked={isLiked}
      style={styles.like}
      onPress={toggle}
    >
      {likes.length > 0 && (
        <Animated.View entering={FadeIn} exiting={FadeOut} layout={LinearTransition}>
          <BrivetText variant="footnote" weight={700} color={isLiked ? 'WHITE90' : 'WHITE20'}>
            {likes.length}
          </BrivetText>
        </Animated.View>
      )}
      <Animated.View layout={LinearTransition}>
        <BrivetVectorDrawable
          resourceName={isLiked ? 'ic_heart' : 'ic_heart_outline'}
          style={[styles.heart, { tintColor: isLiked ? colors.YELLOW : colors.WHITE30 }]}
        />
      </Animated.View>
    </HapticPressable>
  );
}

const styles = StyleSheet.create({
  like: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  heart: { width: 18, height: 16 },
});
