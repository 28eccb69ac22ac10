/*
 * Shows friends' posts as a vertical list of snapping cards, and loads photos of nearby cards
 * ahead of time. Posts come from the shared Quorvale state; while the screen is looked at, they
 * are marked seen there and the visit is logged. Route parameters from a notification are used up
 * once the posts have loaded, and lead either to another screen or to a card in the list. In the
 * latter case the list scrolls first, and that card then receives a focus which turns its pile and
 * opens the comments.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo, useCallback, useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, View, type ViewToken } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useFriends } from '../../friends/FriendsProvider';
import { t } from '../../i18n/t';
import { getCdnDownloadUrl } from '../../media/cdn';
import { preloadImages } from '../../native/CachedImage';
import { useScrollAtRest } from '../../native/scrollAtRest';
import { useIsLookedAt } from '../../navigation/useIsLookedAt';
import { logQuorvaleLoadedFeed } from '../../telemetry/events/quorvale';
import { colors } from '../../ui/colors';
import { SAFE_AREA_TOP_EDGE_ONLY, useDimensions } from '../../ui/useDimensions';
import type { QuorvalePost } from '../contract';
import {
  useQuorvaleDispatch,
  useQuorvalePostsAreLoading,
  useQuorvalePostsByCreatedAt,
  useQuorvaleProfilePost,
  useQuorvaleReport,
} from '../QuorvaleProvider';
import type { QuorvaleScreenProps } from '../quorvaleRoutes';
import { useQuorvaleEntrance } from '../useHandleQuorvaleBannerPress';
import { FeedEmptyState } from './FeedEmptyState';
import { FEED_HEADER_HEIGHT, FeedHeader } from './FeedHeader';
import { Post, type PostFocus, type PostProps } from './Post';
import { useReportPost } from './useReportPost';
import { useReturnToCamera } from './useReturnToCamera';

/** Of the screen; the next card shows below. */
const CARD_HEIGHT = 0.75;
/**
 * Kept outside the component because FlatList doesn't accept a changed viewability config after
 * mounting.
 */
const VIEWABLE = { itemVisiblePercentThreshold: 10 };

type Props = QuorvaleScreenProps<'Feed'>;

/** The friends' weeks, one card each. */
export function Feed({ navigation, route }: Props) {
  const { appHeight, insets } = useDimensions();
  const posts = useQuorvalePostsByCreatedAt();
  const isLoading = useQuorvalePostsAreLoading();
  const profilePost = useQuorvaleProfilePost();
  useReturnToCamera();
  useSeenFeed(posts, isLoading);

  const list = useRef<FlatList<QuorvalePost>>(null);
  // Whole pixels, since snapping, item layout and the scroll offset all multiply this number. An
  // app height of 851 gives 638, so card 3 starts at 1914.
  const height = Math.floor(CARD_HEIGHT * appHeight);
  const snapping = useScrollAtRest({ snapInterval: height });
  // The offset can be computed for a card that isn't rendered yet, because every card has the same
  // height.
  const focus = useEntry({ navigation, route }, posts, isLoading, (index) =>
    list.current?.scrollToOffset({ offset: index * height, animated: false }),
  );

  // Gives the callback below the current posts without making it depend on them.
  const latestPosts = useRef(posts);
  latestPosts.current = posts;
  // Must keep its identity: FlatList throws when onViewableItemsChanged changes on the fly.
  const preloadNeighbours = useCallback(({ viewableItems }: { viewableItems: ViewToken[] }) => {
    // Nothing viewable counts as index 0, which then loads the photos of cards 1 and 2.
    const last = viewableItems.at(-1)?.index ?? 0;
    const [before, after] = [
      latestPosts.current.slice(0, Math.max(last - 1, 0)),
      latestPosts.current.slice(last + 1),
    ];
    // Two cards on either side, leaving out the last viewable one and the one above it. With last
    // at 4, before holds 0 to 2 and gives 1 and 2, and after gives 5 and 6.
    preloadPhotos([...before.slice(-2), ...after.slice(0, 2)]);
  }, []);
  // The own post isn't a card here, so its photos are loaded separately, ready for its own screen.
  useEffect(() => preloadPhotos(profilePost ? [profilePost] : []), [profilePost]);

  return (
    <SafeAreaView edges={SAFE_AREA_TOP_EDGE_ONLY} style={styles.screen}>
      <FeedHeader
        onClose={navigation.goBack}
        onSelfPostPress={() => navigation.navigate(profilePost ? 'ProfilePost' : 'PhotoPicker')}
      />
      {posts.length === 0 ? (
        !isLoading && <FeedEmptyState />
      ) : (
        <FlatList
          ref={list}
          {...snapping}
          data={posts}
          keyExtractor={({ uid }) => uid}
          renderItem={({ item }) => (
            <FriendPost post={item} height={height} focus={focus?.postUid === item.uid ? focus : undefined} />
          )}
          getItemLayout={(_, index) => ({ length: height, offset: height * index, index })}
          initialNumToRender={2}
          maxToRenderPerBatch={2}
          windowSize={3}
          maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
          onViewableItemsChanged={preloadNeighbours}
          viewabilityConfig={VIEWABLE}
          showsVerticalScrollIndicator={false}
          // So that the last card can stand at the top as well.
          ListFooterComponent={
            <View style={{ height: Math.max(0, appHeight - height - insets.top - FEED_HEADER_HEIGHT) }} />
          }
        />
      )}
      <LinearGradient
        colors={['transparent', colors.BLACK]}
        style={[styles.scrim, { height: insets.bottom }]}
      />
    </SafeAreaView>
  );
}

/**
 * Memoised so that a new focus re-renders just the cards concerned: the others keep getting
 * undefined. The friend is looked up in here, so a change of friends still reaches the card.
 */
const FriendPost = memo(function FriendPost(card: Pick<PostProps, 'post' | 'height' | 'focus'>) {
  const { friends } = useFriends();
  const reportPost = useReportPost();
  return (
    <Post
      {...card}
      user={friends[card.post.user]}
      menuOption={{
        text: t('report'),
        icon: 'ic_error',
        type: 'destructive',
        onPress: () => reportPost(card.post),
      }}
    />
  );
});

/**
 * Takes the first two photos of each post, the ones on top of an untouched pile. Posts without
 * photos add nothing, and an empty list makes no request.
 */
function preloadPhotos(posts: readonly QuorvalePost[]) {
  const urls = posts.flatMap(({ items }) =>
    items.slice(0, 2).map(({ mainUrl }) => getCdnDownloadUrl(mainUrl)),
  );
  // A photo that can't be had now is asked for again when it is shown.
  if (urls.length > 0) preloadImages(urls).catch(() => {});
}

/** What lies before somebody's eyes is no news any more. */
function useSeenFeed(posts: readonly QuorvalePost[], isLoading: boolean) {
  const isLookedAt = useIsLookedAt();
  const dispatch = useQuorvaleDispatch();
  const getReport = useQuorvaleReport();
  const hasPosted = useQuorvaleProfilePost() !== null;
  // Both effects wait for this, so a feed that is still loading or out of sight is neither marked
  // seen nor logged.
  const isSeen = isLookedAt && !isLoading;
  useEffect(() => {
    // Depends on the posts themselves, so ones that arrive while the feed is open are marked as
    // well.
    if (isSeen && posts.length > 0) dispatch({ type: 'markAllPostsSeen' });
  }, [isSeen, posts, dispatch]);
  // The last report as text. Coming back to an unchanged feed logs nothing, while going from 3
  // posts to 4 does.
  const logged = useRef('');
  useEffect(() => {
    const report = { ...getReport(), has_posted: hasPosted, post_count: posts.length };
    const text = JSON.stringify(report);
    // A report without a presentation source is held back and not remembered, so a later run can
    // still log it.
    if (!isSeen || report.presentation_source === null || text === logged.current) return;
    logged.current = text;
    logQuorvaleLoadedFeed(report);
  }, [isSeen, hasPosted, posts.length, getReport]);
}

/** Leads on from a notification: to the own week, or to a comment on a friend's. */
function useEntry(
  { navigation, route }: Props,
  posts: readonly QuorvalePost[],
  isLoading: boolean,
  scrollTo: (index: number) => void,
) {
  const { source, comment } = route.params ?? {};
  const enter = useQuorvaleEntrance();
  const profilePost = useQuorvaleProfilePost();
  // The result is a new object for each comment notification, which is what makes Post act again
  // on the same photo.
  const [focus, setFocus] = useState<PostFocus & { postUid: string }>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each notification leads on once, when the posts are there.
  useEffect(() => {
    // While the posts load the parameters stay untouched, and the effect runs again when isLoading
    // changes.
    if (isLoading || !source) return;
    // Used up before anything else happens. The next run then stops at the missing source, and a
    // later notification with the same source counts as a change.
    navigation.setParams({ source: undefined, comment: undefined });
    if (source === 'push_notification') {
      const screen = enter('notification');
      // Being told to enter the feed would lead nowhere from here, so the own post is opened
      // instead.
      navigation.navigate(screen === 'Feed' ? 'ProfilePost' : screen);
      return;
    }
    if (!comment) return;
    // Has to be checked before the search, because the own post has a screen of its own.
    if (comment.postUid === profilePost?.uid) return navigation.navigate('ProfilePost', { comment });
    const index = posts.findIndex(({ uid }) => uid === comment.postUid);
    // The post may not be among those loaded, and then the feed stays where it is.
    if (index < 0) return;
    // Brings the card into the part of the list that is rendered, as one far away has no Post that
    // could take up the focus.
    scrollTo(index);
    setFocus({ postUid: comment.postUid, postItemUid: comment.postItemUid, withComments: true });
  }, [isLoading, source]);
  return focus;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BLACK },
  scrim: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
});
