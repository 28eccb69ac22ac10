/*
 * Draws the bar above the feed: a close button, the title with the week's dates, and a way to the
 * user's own post. Week, post and unseen count come from the shared Quorvale state, while both
 * presses are handed to the caller. The right-hand part reads its own data, so a new count needn't
 * re-render the rest of the bar.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { AvatarV2InnerCircle } from '../../ui/avatars/AvatarV2InnerCircle';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';
import { NotificationBubble } from '../banner/NotificationBubble';
import { SmallRotatedImages } from '../banner/SmallRotatedImages';
import { CloseQuorvaleButton } from '../CloseQuorvaleButton';
import { formatWeekRange } from '../formatQuorvaleHeader';
import { useQuorvaleProfilePost, useQuorvaleUnseenCount, useQuorvaleWeek } from '../QuorvaleProvider';

/**
 * Shared with Feed, which subtracts it when sizing the space below the last card. If the bar's
 * real height differed, that card would no longer snap to the top. With an app height of 800,
 * cards of 600 and a top inset of 50, 48 remain.
 */
export const FEED_HEADER_HEIGHT = 102;

interface Props {
  onClose: () => void;
  onSelfPostPress: () => void;
}

export function FeedHeader({ onClose, onSelfPostPress }: Props) {
  const week = useQuorvaleWeek();
  return (
    <View style={styles.header}>
      <View style={styles.end}>
        <CloseQuorvaleButton iconSize={20} onPress={onClose} />
      </View>
      <View style={styles.middle}>
        <View style={styles.title}>
          <BrivetVectorDrawable resourceName="ic_quorvale" style={styles.icon} />
          <BrivetText variant="title2" weight={700}>
            {t('quorvale_title')}
          </BrivetText>
        </View>
        <BrivetText variant="callout" weight={700} color="WHITE40" textAlign="center">
          {formatWeekRange(week)}
        </BrivetText>
      </View>
      <FeedHeaderRightItem onPress={onSelfPostPress} />
    </View>
  );
}

/** The user's own post, with news about it. */
function FeedHeaderRightItem({ onPress }: { onPress: () => void }) {
  // Without a post the label invites to pick photos. Feed chooses the target of the press from the
  // same hook, so label and target have to change together.
  const post = useQuorvaleProfilePost();
  const unseenCount = useQuorvaleUnseenCount();
  const { currentUser } = useCurrentUser();
  return (
    <HapticPressable
      style={styles.end}
      accessibilityLabel={t(post ? 'your_quorvale' : 'pick_your_photos')}
      onPress={onPress}
    >
      <SmallRotatedImages post={post} />
      <View style={styles.face}>
        <AvatarV2InnerCircle contactOrUser={currentUser} innerCircleExactSize={24} />
      </View>
      <NotificationBubble numberToShow={unseenCount} insetColor={colors.BLACK} style={styles.bubble} />
    </HapticPressable>
  );
}

/**
 * The face and its black ring lie over the lower right corner of the small photos. The ring has
 * the colour of the feed's background, so it looks like a gap between the two.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', height: FEED_HEADER_HEIGHT, paddingRight: 16 },
  end: { width: 56 },
  middle: { flex: 1, alignItems: 'center', gap: 2 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 7.6 },
  icon: { width: 28, height: 28 },
  face: {
    position: 'absolute',
    right: 2,
    bottom: 0,
    borderRadius: 999,
    borderWidth: 2.2,
    borderColor: colors.BLACK,
    backgroundColor: colors.AVATAR_PLACEHOLDER_BG,
  },
  bubble: { top: -6, right: -8 },
});
