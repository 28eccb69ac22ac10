/*
 * Shows the signed-in user's post for the week and leaves for the feed once that post is gone.
 * Three hooks below carry the logic: one asks and deletes, one watches the posts query for the
 * post's absence, and one turns the route's parameters into the photo to focus. The screen joins
 * them, hands the delete option and the focus to the post, and lays a spinner over the page while
 * a deletion runs. A deletion made here and one noticed from the server end in the same place, the
 * feed.
 */
import { useIsFocused } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { SafeAreaView } from 'react-native-safe-area-context';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { useAuthState } from '../../session/AuthProvider';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { logQuorvalePostDeleted } from '../../telemetry/events/quorvale';
import { BrivetSpinner } from '../../ui/BrivetSpinner';
import { colors } from '../../ui/colors';
import { useDialog } from '../../ui/dialog/Dialog';
import { BrivetText } from '../../ui/text/BrivetText';
import { useBackButtonListener } from '../../ui/useBackButtonListener';
import { useDimensions } from '../../ui/useDimensions';
import { CloseQuorvaleButton } from '../CloseQuorvaleButton';
import { formatWeekRange } from '../formatQuorvaleHeader';
import {
  useQuorvaleGetter,
  useQuorvalePostsAreLoading,
  useQuorvaleProfilePost,
  useQuorvaleReport,
  useQuorvaleWeek,
} from '../QuorvaleProvider';
import { quorvalePostsKeyPrefix, quorvalePostsOptions } from '../quorvalePosts';
import type { QuorvaleScreenProps } from '../quorvaleRoutes';
import { deleteQuorvalePost } from './deleteQuorvalePost';
import { Post, type PostFocus } from './Post';
import { useReturnToCamera } from './useReturnToCamera';

/**
 * Share of the app's height that the card gets: 600 of 800.
 */
const CARD_HEIGHT = 0.75;
/**
 * In React Native, a back handler that returns true has dealt with the press, so the page stays.
 */
const stay = () => true;

type Props = QuorvaleScreenProps<'ProfilePost'>;

/** The user's own week, with what friends say about it. */
export function ProfilePost({ navigation, route }: Props) {
  const { appHeight } = useDimensions();
  const { currentUser } = useCurrentUser();
  const week = useQuorvaleWeek();
  const post = useQuorvaleProfilePost();
  const { isDeleting, askToDelete } = useDeletePost(navigation);
  const focus = useNotified({ navigation, route });
  const isGone = useIsPostGone();
  const isFocused = useIsFocused();
  // Waits for focus, since going back to the feed would also take away a screen that lies on top
  // of this one. When focus returns, the effect runs again and leaves then.
  useEffect(() => {
    if (isGone && isFocused) navigation.popTo('Feed');
  }, [isGone, isFocused, navigation]);
  useReturnToCamera();
  useBackButtonListener(stay, !isDeleting);
  return (
    <SafeAreaView style={styles.screen}>
      <View style={styles.header}>
        <CloseQuorvaleButton icon="ic_arrow_down" onPress={navigation.goBack} />
        <View style={styles.titles}>
          <BrivetText variant="title2" weight={700} textAlign="center">
            {currentUser ? t('profile_post_title', { name: currentUser.first_name }) : t('your_quorvale')}
          </BrivetText>
          <BrivetText variant="body" weight={700} color="WHITE40" textAlign="center">
            {formatWeekRange(week)}
          </BrivetText>
        </View>
        <View style={styles.balance} />
      </View>
      {post && (
        <Post
          post={post}
          user={currentUser}
          height={CARD_HEIGHT * appHeight}
          disableEmojiPicker
          menuOption={{
            text: t('delete'),
            icon: 'ic_delete',
            type: 'destructive',
            onPress: () => askToDelete(post.uid),
          }}
          focus={focus}
        />
      )}
      {isDeleting && (
        <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.cover}>
          <BrivetSpinner />
        </Animated.View>
      )}
    </SafeAreaView>
  );
}

function useDeletePost(navigation: Props['navigation']) {
  const [isDeleting, setDeleting] = useState(false);
  const { openDialog } = useDialog();
  const queryClient = useQueryClient();
  const getQuorvale = useQuorvaleGetter();
  const getReport = useQuorvaleReport();
  // The week and the report data are read through getters when the deletion runs, not when the
  // page was last drawn.
  const remove = async (post_uid: string) => {
    setDeleting(true);
    try {
      // What follows depends on this having succeeded: the event, the reload and the way back are
      // skipped when it throws.
      await deleteQuorvalePost(getQuorvale().quorvaleState.week, post_uid);
      logQuorvalePostDeleted({ ...getReport(), post_uid });
      // A prefix matches the posts of whichever week is cached. The reload isn't awaited, so the
      // page closes without waiting for it.
      queryClient.invalidateQueries({ queryKey: quorvalePostsKeyPrefix() });
      navigation.popTo('Feed');
    } catch (cause) {
      // After a failure the user stays on the page with the post, and can ask again once the cover
      // is gone.
      logger.error(new Error('Failed to delete quorvale post', { cause }));
    } finally {
      setDeleting(false);
    }
  };
  // Nothing is deleted until the second button is pressed; cancelling has no handler of its own.
  const askToDelete = (postUid: string) =>
    openDialog({
      title: t('quorvale_delete_post_title'),
      message: t('quorvale_delete_post_message'),
      buttons: [
        { text: t('cancel') },
        { text: t('delete'), type: 'destructive', onPress: () => remove(postUid) },
      ],
    });
  return { isDeleting, askToDelete };
}

/** Whether a new week has begun, or another phone has deleted the post. Only the server's latest answer can tell. */
function useIsPostGone() {
  // A fetch that is running or paused for lack of network isn't idle, so an older answer can't
  // send the user away while a newer one is due.
  const { authUserId } = useAuthState();
  const { data, dataUpdatedAt, isSuccess, fetchStatus } = useQuery(
    quorvalePostsOptions(authUserId, useQuorvaleWeek()),
  );
  // The copy that the phone keeps of an earlier answer has no time. A notification has the posts loaded anew.
  const isAnswer = dataUpdatedAt > 0 && isSuccess && fetchStatus === 'idle';
  // An empty list counts as gone too. Before there is an answer the result is false, and `data`
  // isn't touched.
  return isAnswer && !data.some(({ user }) => user === authUserId);
}

/** The photo that a notification about a comment or a reaction speaks of. */
function useNotified({ navigation, route }: Props) {
  const isLoading = useQuorvalePostsAreLoading();
  const ownUid = useQuorvaleProfilePost()?.uid;
  const { comment, reaction } = route.params ?? {};
  const [focus, setFocus] = useState<PostFocus>();
  // Runs again when loading ends or new parameters come, so a notification that arrives early
  // waits for the posts. If both parameters are set, the comment wins.
  useEffect(() => {
    const wanted = comment ?? reaction;
    // While the posts load, the own uid may still be missing, and the comparison below would turn
    // down a fitting notification.
    if (isLoading || !wanted) return;
    // Uses the parameters up, even when they name another post, so that a later change of the post
    // can't bring the same focus again. The next run finds nothing wanted and returns, while the
    // focus stays in state.
    navigation.setParams({ comment: undefined, reaction: undefined });
    if (wanted.postUid !== ownUid) return;
    // A new object each time, so a second notification about the same photo still counts as a
    // change. A comment sets `withComments`, a reaction alone doesn't.
    setFocus({ postItemUid: wanted.postItemUid, withComments: comment !== undefined });
  }, [isLoading, comment, reaction, ownUid, navigation]);
  return focus;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND },
  header: { flexDirection: 'row', alignItems: 'center', paddingVertical: 16 },
  titles: { flex: 1, alignItems: 'center', gap: 4 },
  balance: { width: 56 },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.BLACK80,
  },
});
