/*
 * Draws one pressable row from three hooks: the posts, the user's own post and the number of
 * things unseen. The posts decide the picture and the subtitle, while Invitation reads the other
 * two itself to set its label and its count. Nothing is kept in state here, so the row changes
 * whenever one of the hooks gives a new value. A press anywhere on the banner goes to the handler
 * made for the profile.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { t } from '../../i18n/t';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { Banner } from '../../ui/settings/Banner';
import { BrivetText } from '../../ui/text/BrivetText';
import {
  useQuorvalePostsByCreatedAt,
  useQuorvaleProfilePost,
  useQuorvaleUnseenCount,
} from '../QuorvaleProvider';
import { useHandleQuorvaleBannerPress } from '../useHandleQuorvaleBannerPress';
import { NotificationBubble } from './NotificationBubble';
import { SmallRotatedImages } from './SmallRotatedImages';

/** The row of the account page that leads to the weekly posts, and tells how many friends have shared theirs. */
export function BannerInProfileMenu({ style }: { style?: StyleProp<ViewStyle> }) {
  const { handleQuorvaleBannerPress } = useHandleQuorvaleBannerPress({ presentationSource: 'profile' });
  const friendPosts = useQuorvalePostsByCreatedAt();
  // Relies on the order the hook gives: the first post counts as the newest. With no posts this is
  // undefined, and both the picture and the subtitle allow for that.
  const [newest] = friendPosts;
  const logo = <BrivetVectorDrawable resourceName="ic_quorvale" style={styles.icon} />;
  // The pile needs two photos, since with one its back card would stay blank. Otherwise this is
  // falsy, and the logo takes the large icon's place instead of standing beside the title.
  const photos = newest && newest.items.length > 1 && (
    <View style={styles.photos}>
      <SmallRotatedImages post={newest} />
    </View>
  );
  // With 3 posts the subtitle counts them, with 1 it uses the singular text, and with none it says
  // that something is happening now.
  return (
    <Banner
      icon={photos || logo}
      titleIcon={photos && logo}
      title={t('quorvale_title')}
      subtitle={
        friendPosts.length > 1
          ? t('friends_shared', { count: friendPosts.length })
          : t(newest ? 'friend_shared' : 'happening_now')
      }
      subtitleLines={2}
      action={<Invitation />}
      onPress={handleQuorvaleBannerPress}
      style={style}
    />
  );
}

/** To pick photos, or to see what friends say about them. */
function Invitation() {
  const hasPosted = useQuorvaleProfilePost() !== null;
  const unseenCount = useQuorvaleUnseenCount();
  return (
    <View style={styles.invitation}>
      <View style={[styles.pill, hasPosted ? styles.open : styles.pick]}>
        <BrivetText
          variant="body"
          weight={700}
          fontSize={14}
          lineHeight={18}
          textAlign="center"
          numberOfLines={2}
          color={hasPosted ? 'WHITE' : 'YELLOW'}
        >
          {t(hasPosted ? 'open' : 'pick_yours').toUpperCase()}
        </BrivetText>
      </View>
      <NotificationBubble
        numberToShow={unseenCount}
        insetColor={colors.WHITE10_ON_TOP_OF_BLACK}
        style={styles.bubble}
      />
    </View>
  );
}

/**
 * The bubble's negative offsets let it stick out over the pill's upper right corner.
 */
const styles = StyleSheet.create({
  photos: { transform: [{ scale: 0.7 }, { rotate: '-9deg' }] },
  icon: { width: 24, height: 24 },
  invitation: { flexShrink: 1, minWidth: 120, maxWidth: '45%', marginLeft: 'auto' },
  pill: { paddingHorizontal: 15, paddingVertical: 8, borderRadius: 100 },
  open: { backgroundColor: colors.DARK_GRAY },
  pick: { borderWidth: 2, borderStyle: 'dashed', borderColor: colors.YELLOW20 },
  bubble: { top: -14, right: -8, transform: [{ scale: 0.9 }] },
});
