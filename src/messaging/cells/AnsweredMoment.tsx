/*
 * Draws the moment that a message answers as a rounded square, with its owner and age in a pill at
 * the top and its caption at the bottom. The thumbnail's address is enough to show a picture and
 * an owner; `details` add the video, the age and the caption. `friendUid` decides whether the
 * owner is looked up as a contact or taken from the current user. The small components below each
 * fetch just what their own part shows.
 */
import { DateTime } from 'luxon';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { findEnabledCaptionOverlay } from '../../captions/catalogue/enabledCaptions';
import { textOnPhoto } from '../../captions/display/captionStyles';
import type { MomentOverlay } from '../../captions/display/momentOverlay';
import { SentOverlayItem } from '../../captions/display/SentOverlayItem';
import { androidOverlayItemsEnabled, androidVideoPlayerEnabled } from '../../core/remoteConfig/values';
import { Avatar } from '../../friends/Avatar';
import useContactInfo from '../../friends/useContactInfo';
import { getShortDateString } from '../../i18n/dateLabels';
import { t } from '../../i18n/t';
import { getCdnDownloadUrl, getVideoCdnDownloadUrl } from '../../media/cdn';
import { VideoMoment } from '../../media/VideoMoment';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { AvatarV2InnerCircle } from '../../ui/avatars/AvatarV2InnerCircle';
import { colors } from '../../ui/colors';
import { FadeInFastImage } from '../../ui/FadeInFastImage';
import { BrivetText } from '../../ui/text/BrivetText';
import { useDimensions } from '../../ui/useDimensions';
import { useNow } from '../../ui/useNow';
import { CELL_PADDING } from './cellMetrics';

/** What this phone knows of a moment that a message answers. */
export interface MomentDetails {
  /** In milliseconds. */
  sentAt: number;
  /**
   * Without it, or with the video player switched off remotely, the still picture is shown
   * instead.
   */
  videoUrl?: string;
  /**
   * The first choice for the caption; `caption` counts only when no enabled overlay is found here.
   */
  overlays?: MomentOverlay[];
  /** As moments had it before there were overlays. */
  caption?: string;
}

interface Props {
  thumbnailUrl: string;
  /** Missing for a moment that isn't on this phone. */
  details?: MomentDetails;
  /** Whose moment it is, if it's the friend's and not the user's own. */
  friendUid?: string;
}

/** The picture above the first message about it, with whose it is and how old. */
export const AnsweredMoment = memo(function AnsweredMoment({ thumbnailUrl, details, friendUid }: Props) {
  const { appWidth } = useDimensions();
  // The cell pads both sides by the same constant, so this fills it exactly: were the padding 10,
  // a width of 411.4 would give 391. The style sets only the width and gets its height from the
  // aspect ratio, but `VideoMoment` needs the number.
  const size = Math.round(appWidth - 2 * CELL_PADDING);
  // Serves both branches: as the picture itself, or as the thumbnail of the video, whose own
  // address goes through a different function.
  const picture = getCdnDownloadUrl(thumbnailUrl);
  return (
    <View style={[styles.square, { width: size }]}>
      {details?.videoUrl && androidVideoPlayerEnabled() ? (
        <VideoMoment
          videoUrl={getVideoCdnDownloadUrl(details.videoUrl)}
          thumbnailUrl={picture}
          shouldVideoPlay
          isLocalMoment={false}
          size={size}
        />
      ) : (
        <FadeInFastImage source={{ uri: picture }} style={StyleSheet.absoluteFill} />
      )}
      <View style={styles.owner}>
        {friendUid ? <FriendName uid={friendUid} /> : <OwnName />}
        {details && <Age sentAt={details.sentAt} />}
      </View>
      {details && <MomentCaption {...details} />}
    </View>
  );
});

/**
 * A component of its own because hooks can't be called conditionally: the contact is looked up
 * only when there is a uid.
 */
function FriendName({ uid }: { uid: string }) {
  const { fullName } = useContactInfo(uid);
  return (
    <>
      <Avatar userUid={uid} size={24} />
      <OwnerName name={fullName} />
    </>
  );
}

/**
 * Mounted only for the user's own moments, hence the translated "you" in place of a name.
 */
function OwnName() {
  const { currentUser } = useCurrentUser();
  return (
    <>
      <AvatarV2InnerCircle
        contactOrUser={currentUser}
        innerCircleExactSize={24}
        placeholderBgColor={colors.WHITE30}
      />
      <OwnerName name={t('you')} />
    </>
  );
}

/**
 * Gives way and is cut to one line when the pill reaches its greatest width, 86% of the square, so
 * that the age keeps its room.
 */
const OwnerName = ({ name }: { name: string }) => (
  <BrivetText weight={600} fontSize={18} numberOfLines={1} style={styles.name}>
    {name}
  </BrivetText>
);

/**
 * Kept apart so that a new value from `useNow` renders this text again and not the picture or
 * video around it.
 */
function Age({ sentAt }: { sentAt: number }) {
  const now = useNow();
  const then = DateTime.fromMillis(sentAt);
  return (
    <BrivetText weight={600} fontSize={16} color="WHITE50" style={styles.age}>
      {getShortDateString({ now, then })}
    </BrivetText>
  );
}

/**
 * Overlays that are present but not enabled fall through to the plain caption. With neither, or
 * with an empty caption, nothing is drawn, which avoids an empty dark bubble over the picture.
 */
function MomentCaption({ overlays, caption }: MomentDetails) {
  const overlay = findEnabledCaptionOverlay(overlays, androidOverlayItemsEnabled());
  if (!overlay && !caption) return null;
  return (
    <View style={styles.caption}>
      {overlay ? (
        <SentOverlayItem item={overlay} />
      ) : (
        <BrivetText weight={600} fontSize={19} style={styles.plainCaption}>
          {caption}
        </BrivetText>
      )}
    </View>
  );
}

/**
 * The picture fills the square absolutely, so `overflow` is what cuts it to the round corners.
 * Pill and caption lie above it because they are rendered after it.
 */
const styles = StyleSheet.create({
  square: {
    aspectRatio: 1,
    marginTop: 6,
    marginBottom: 4,
    borderRadius: 48,
    overflow: 'hidden',
    backgroundColor: colors.WHITE05,
  },
  owner: {
    position: 'absolute',
    top: 24,
    left: 24,
    maxWidth: '86%',
    height: 40,
    paddingLeft: 8,
    paddingRight: 10,
    borderRadius: 24,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: colors.DARK_GRAY,
  },
  name: { flexShrink: 1, marginLeft: 8, marginRight: 6, letterSpacing: -0.03 },
  age: { letterSpacing: -0.03 },
  caption: { position: 'absolute', left: 20, right: 20, bottom: 18, alignItems: 'center' },
  plainCaption: {
    ...textOnPhoto,
    overflow: 'hidden',
    borderRadius: 32,
    paddingVertical: 5,
    paddingHorizontal: 12,
    backgroundColor: colors.BLACK40,
    letterSpacing: -0.03,
  },
});
