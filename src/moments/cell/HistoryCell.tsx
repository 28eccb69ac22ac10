import { useIsFocused } from '@react-navigation/native';
import { type ComponentProps, createContext, memo, useContext, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { findEnabledCaptionOverlay } from '../../captions/catalogue/enabledCaptions';
import type { MomentOverlay } from '../../captions/display/momentOverlay';
import { androidOverlayItemsEnabled, androidVideoPlayerEnabled } from '../../core/remoteConfig/values';
import { VideoMoment } from '../../media/VideoMoment';
import { useGroupById } from '../../messaging/groups/GroupsProvider';
import type { PhoneContact } from '../../people/contacts/phoneContact';
import { doesUserHaveProfileBadge } from '../../people/users';
import type { PlayReactionsParams } from '../../reactions/ReactionsProvider';
import { useAuthState } from '../../session/AuthProvider';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { colors } from '../../ui/colors';
import { IMAGE_BORDER_RADIUS_DIVISOR, useDimensions } from '../../ui/useDimensions';
import { type ActiveReactionsToPlay, ReactionReplay } from '../activity/ReactionReplay';
import type { FriendFilterEntry } from '../feed/friendFilter';
import { getMomentKey } from '../feed/getMomentKey';
import {
  isLocalMoment,
  isRejectedForAbusiveContent,
  isUnmergedLocalMoment,
  type MomentItem,
} from '../feed/historyItems';
import { useHistoryStackProvider } from '../HistoryStackProvider';
import { AbusiveContentPreview } from './AbusiveContentPreview';
import { friendUidToContact } from './friendUidToContact';
import { GroupHistoryCellMetadata } from './GroupHistoryCellMetadata';
import { HistoryCellBottomData } from './HistoryCellBottomData';
import { HistoryCellMetadata } from './HistoryCellMetadata';
import { MomentCaption } from './MomentCaption';
import { MomentPicture } from './MomentPicture';
import { ZoomRotateSnapView } from './ZoomRotateSnapView';
import { useZoomView } from './ZoomTransitionProvider';

/** What changes as pages turn and the history opens. Only what looks different then is drawn again. */
export const PageInViewContext = createContext({
  /** It follows two fingers; all others stay as they are. */
  isZoomable: false,
  /** Somebody looks at this very page. */
  isInView: false,
});

export interface HistoryCellProps {
  item: MomentItem;
  /** The moment's age, as text. */
  createdAt: string;
  /** Where to load the picture and the video from, in place of the moment's own addresses. */
  thumbnailUrlOverride?: string;
  videoUrlOverride?: string;
  friends: readonly FriendFilterEntry[];
  contacts: PhoneContact[];
  zoom: {
    zoomScale: SharedValue<number>;
    zoomRotation: SharedValue<number>;
    isZooming: SharedValue<boolean>;
  };
  /** A swipe or two away at most; a video that is further off is a picture. */
  isNear: boolean;
  shouldVideoPlay: boolean;
  /** 0 while the picture flies between pager and grid. */
  captionFade: SharedValue<number>;
  /** Lowered by the reply bar while it opens. */
  replyBylineFade: SharedValue<number>;
  /** Room that the page keeps free at its bottom. */
  bottomReserve: number;
  /** False when something else is being played. */
  playReactions: (params: PlayReactionsParams) => boolean;
  /** Hears what friends' reactions fly over this page while it is in view. */
  setActiveReactionsToPlay: (active: ActiveReactionsToPlay | null) => void;
}

/** One moment as a page of the history: the picture with its caption, and who sent it when. */
export const HistoryCell = memo(function HistoryCell(props: HistoryCellProps) {
  const { item, createdAt, friends, contacts, zoom } = props;
  const { thumbnailUrlOverride, videoUrlOverride, isNear, shouldVideoPlay } = props;
  const { captionFade, replyBylineFade, bottomReserve } = props;
  const { playReactions, setActiveReactionsToPlay } = props;
  const { authUserId } = useAuthState();
  const { appHeight, cameraWidth, headerHeight, insets } = useDimensions();
  const { historyZoomStyle } = useHistoryStackProvider();
  const picture = useRef<View>(null);
  const borderRadius = cameraWidth / IMAGE_BORDER_RADIUS_DIVISOR;
  const zoomView = useZoomView('target', getMomentKey(item), picture, borderRadius);
  const enabledCaptions = androidOverlayItemsEnabled();
  const captionOverlay = useMemo(
    () => findEnabledCaptionOverlay(item.overlays, enabledCaptions),
    [item.overlays, enabledCaptions],
  );
  const captionStyle = useAnimatedStyle(() => ({ opacity: zoom.isZooming.value ? 0 : captionFade.value }));
  const bylineStyle = useAnimatedStyle(() => ({ opacity: replyBylineFade.value }));

  return (
    <View
      style={[
        styles.page,
        { height: appHeight, paddingTop: insets.top + headerHeight, paddingBottom: bottomReserve },
      ]}
    >
      <Zoomable scale={zoom.zoomScale} rotation={zoom.zoomRotation}>
        <View
          ref={picture}
          collapsable={false}
          style={[styles.picture, { width: cameraWidth, borderRadius }, zoomView.style]}
        >
          <Media
            item={item}
            thumbnailUrl={thumbnailUrlOverride ?? item.thumbnail_url}
            videoUrl={videoUrlOverride ?? item.video_url}
            isNear={isNear}
            shouldVideoPlay={shouldVideoPlay}
          />
          <Animated.View style={[styles.caption, captionStyle]}>
            <CaptionInView overlay={captionOverlay} text={item.caption} />
          </Animated.View>
        </View>
      </Zoomable>
      <Animated.View style={[styles.byline, { width: cameraWidth }, historyZoomStyle]}>
        <Animated.View style={bylineStyle}>
          <Byline
            item={item}
            createdAt={createdAt}
            friends={friends}
            contacts={contacts}
            captionOverlay={captionOverlay}
          />
        </Animated.View>
      </Animated.View>
      {item.canonical_uid && item.user === authUserId && (
        <ReplayInView
          momentUid={item.canonical_uid}
          friends={friends}
          playReactions={playReactions}
          setActiveReactionsToPlay={setActiveReactionsToPlay}
        />
      )}
    </View>
  );
});

const Zoomable = (props: Omit<ComponentProps<typeof ZoomRotateSnapView>, 'isActive'>) => (
  <ZoomRotateSnapView {...props} isActive={useContext(PageInViewContext).isZoomable} />
);
const CaptionInView = (props: Omit<ComponentProps<typeof MomentCaption>, 'playing'>) => (
  <MomentCaption {...props} playing={useContext(PageInViewContext).isInView} />
);

/** Friends' reactions count as seen once they have flown: behind another tab or page they wait. */
function ReplayInView(replay: Omit<ComponentProps<typeof ReactionReplay>, 'isInView'>) {
  const { isInView } = useContext(PageInViewContext);
  return <ReactionReplay {...replay} isInView={useIsFocused() && isInView} />;
}

interface MediaProps extends Pick<HistoryCellProps, 'item' | 'isNear' | 'shouldVideoPlay'> {
  thumbnailUrl: string;
  videoUrl: string | null | undefined;
}

const Media = memo(function Media({ item, thumbnailUrl, videoUrl, isNear, shouldVideoPlay }: MediaProps) {
  if (isRejectedForAbusiveContent(item)) {
    return (
      <AbusiveContentPreview
        thumbnailUrl={thumbnailUrl}
        variant="timeline"
        isVideo={Boolean(videoUrl)}
        style={StyleSheet.absoluteFill}
      />
    );
  }
  if (videoUrl && isNear && androidVideoPlayerEnabled()) {
    return (
      <VideoInFront
        videoUrl={videoUrl}
        thumbnailUrl={thumbnailUrl}
        isLocalMoment={isLocalMoment(item)}
        shouldVideoPlay={shouldVideoPlay}
      />
    );
  }
  return <MomentPicture uri={thumbnailUrl} />;
});

/** Stands still while another tab or page is in front of the history. */
function VideoInFront({ shouldVideoPlay, ...video }: ComponentProps<typeof VideoMoment>) {
  return <VideoMoment {...video} shouldVideoPlay={useIsFocused() && shouldVideoPlay} />;
}

interface BylineProps extends Pick<HistoryCellProps, 'item' | 'createdAt' | 'friends' | 'contacts'> {
  captionOverlay: MomentOverlay | null;
}

const Byline = memo(function Byline({ item, createdAt, friends, contacts, captionOverlay }: BylineProps) {
  const group = useGroupById(item.group_id ?? null);
  const showProfileBadge = useProfileBadge(item.user, friends);
  return (
    <HistoryCellBottomData
      unsent={isUnmergedLocalMoment(item) ? item : undefined}
      metadata={
        group && item.group_id ? (
          <GroupHistoryCellMetadata groupId={item.group_id} moment={item} createdAt={createdAt} />
        ) : (
          <HistoryCellMetadata
            sender={friendUidToContact(friends, contacts, item.user)}
            showProfileBadge={showProfileBadge}
            createdAt={createdAt}
            captionOverlay={captionOverlay}
          />
        )
      }
    />
  );
});

function useProfileBadge(sender: string, friends: readonly FriendFilterEntry[]) {
  const { currentUser } = useCurrentUser();
  const person = currentUser?.uid === sender ? currentUser : friends.find(({ uid }) => uid === sender);
  return doesUserHaveProfileBadge(person?.badge);
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center' },
  picture: { aspectRatio: 1, overflow: 'hidden', backgroundColor: colors.WHITE05 },
  caption: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 20,
    paddingHorizontal: 20,
    alignItems: 'center',
  },
  byline: { paddingTop: '4%', paddingHorizontal: 20 },
});
