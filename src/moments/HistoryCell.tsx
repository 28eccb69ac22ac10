// Stand-in: videos, groups and the replay of reactions are missing.
import { memo, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { findEnabledCaptionOverlay } from '../captions/enabledCaptions';
import { SentOverlayItem } from '../captions/SentOverlayItem';
import { androidOverlayItemsEnabled } from '../core/remoteConfig/values';
import type { PhoneContact } from '../friends/ContactsProvider';
import { AvatarV2InnerCircle } from '../ui/AvatarV2InnerCircle';
import { BrivetText } from '../ui/BrivetText';
import { BrivetTextWithEllipsis } from '../ui/BrivetTextWithEllipsis';
import { colors } from '../ui/colors';
import { FadeInFastImage } from '../ui/FadeInFastImage';
import { IMAGE_BORDER_RADIUS_DIVISOR, useDimensions } from '../ui/useDimensions';
import { friendUidToContact } from './friendUidToContact';
import { getMomentKey } from './getMomentKey';
import { HistoryCellBottomData } from './HistoryCellBottomData';
import type { HistoryContextValue } from './HistoryProvider';
import { useHistoryStackProvider } from './HistoryStackProvider';
import { isUnmergedLocalMoment, type MomentItem } from './historyItems';
import { useZoomView } from './ZoomTransitionProvider';

export interface HistoryCellProps {
  /**
   * Also decides how the byline is drawn: a local moment that isn't merged yet is handed to
   * `HistoryCellBottomData` as `unsent`.
   */
  item: MomentItem;
  /** The page's place in the pager. */
  index: number;
  /** The moment's age, as text. */
  createdAt: string;
  /** Where to load the picture and the video from, in place of the moment's own addresses. */
  thumbnailUrlOverride?: string;
  videoUrlOverride?: string;
  /**
   * `memo` compares this list and `contacts` by reference, so a parent that builds new arrays on
   * each render makes the page draw again each time.
   */
  friends: HistoryContextValue['friends'];
  contacts: PhoneContact[];
  /** The page on which the pager rests. */
  currentMomentIndex: number;
  /** Lowered by the reply bar while it opens. */
  replyBylineFade: SharedValue<number>;
  /** Room that the page keeps free at its bottom. */
  bottomReserve: number;
}

/** One moment as a page of the history: the picture with its caption, and who sent it when. */
export const HistoryCell = memo(function HistoryCell(props: HistoryCellProps) {
  const { item, createdAt, thumbnailUrlOverride, friends, contacts, replyBylineFade, bottomReserve } = props;
  const { appHeight, cameraWidth, headerHeight, insets } = useDimensions();
  // Undefined when the surroundings give none; the style array below accepts that, and the byline
  // then simply doesn't fade with the zoom.
  const { historyZoomStyle } = useHistoryStackProvider();
  // Shared by the zoom and the picture's View. `collapsable={false}` there keeps Android from
  // flattening that View away, which would leave the ref without a native view.
  const picture = useRef<View>(null);
  // A fraction of the width, so the corners keep their proportion on any screen. The zoom gets the
  // same number that the picture is drawn with.
  const borderRadius = cameraWidth / IMAGE_BORDER_RADIUS_DIVISOR;
  // The moment's key names this picture as the zoom's target. `zoomView.style` comes last in the
  // picture's styles, so it wins over the width and radius set before it.
  const zoomView = useZoomView('target', getMomentKey(item), picture, borderRadius);
  const enabledCaptions = androidOverlayItemsEnabled();
  // An enabled overlay wins over the moment's plain caption, which is drawn only when no overlay
  // is found. The flag's value is a dependency, so a change of it picks the caption anew.
  const caption = useMemo(
    () => findEnabledCaptionOverlay(item.overlays, enabledCaptions),
    [item.overlays, enabledCaptions],
  );
  // Looked up from both lists by the uid in `item.user`. Without a picture address the avatar is
  // left out and the name moves to the front.
  const sender = friendUidToContact(friends, contacts, item.user);
  // Follows the shared value without a render of the page. It sits on a View inside the one with
  // `historyZoomStyle`, because two opacities on one View would override each other, while nested
  // ones multiply: 0.5 within 0.5 shows as 0.25.
  const bylineFade = useAnimatedStyle(() => ({ opacity: replyBylineFade.value }));

  // The paddings count within `appHeight`, and picture and byline are centred in what remains.
  // With a height of 800, an inset of 20, a header of 60 and a reserve of 120, that is 600, so a
  // larger reserve moves both up.
  return (
    <View
      style={[
        styles.page,
        { height: appHeight, paddingTop: insets.top + headerHeight, paddingBottom: bottomReserve },
      ]}
    >
      <View
        ref={picture}
        collapsable={false}
        style={[styles.picture, { width: cameraWidth, borderRadius }, zoomView.style]}
      >
        <FadeInFastImage
          source={{ uri: thumbnailUrlOverride ?? item.thumbnail_url }}
          style={StyleSheet.absoluteFill}
        />
        <View style={styles.caption}>
          {caption ? (
            <SentOverlayItem item={caption} />
          ) : (
            item.caption && (
              <BrivetText variant="body" weight={600} style={styles.plainCaption}>
                {item.caption}
              </BrivetText>
            )
          )}
        </View>
      </View>
      <Animated.View style={[styles.byline, { width: cameraWidth }, historyZoomStyle]}>
        <Animated.View style={bylineFade}>
          <HistoryCellBottomData
            unsent={isUnmergedLocalMoment(item) ? item : undefined}
            metadata={
              <>
                {sender.profilePictureUrl && (
                  <AvatarV2InnerCircle
                    size="xs"
                    contactOrUser={{
                      first_name: sender.firstName,
                      last_name: '',
                      profile_picture_url: sender.profilePictureUrl,
                    }}
                  />
                )}
                <BrivetTextWithEllipsis variant="title3" weight={700} style={styles.name}>
                  {sender.firstName}
                </BrivetTextWithEllipsis>
                <BrivetText variant="title3" weight={600} style={styles.age}>
                  {createdAt}
                </BrivetText>
              </>
            }
          />
        </Animated.View>
      </Animated.View>
    </View>
  );
});

/**
 * `aspectRatio` makes the picture a square of the camera's width, and its hidden overflow clips
 * the image to the round corners. The caption hangs from the bottom, so longer ones grow upwards.
 * Only the name may shrink, which keeps the age readable beside a long one. The byline's top
 * padding is a share of the page's width, not of its height.
 */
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
  plainCaption: {
    overflow: 'hidden',
    borderRadius: 32,
    paddingVertical: 5,
    paddingHorizontal: 20,
    backgroundColor: colors.BLACK40,
    color: colors.WHITE,
  },
  byline: { paddingTop: '4%', paddingHorizontal: 20 },
  name: { flexShrink: 1, color: colors.WHITE90 },
  age: { color: colors.WHITE40 },
});
