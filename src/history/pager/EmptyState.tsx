/*
 * Fills the history when its list has no entries, with wording that depends on the friend filter.
 * If the history is filtered to a friend, the text names that friend; otherwise it invites the
 * user to send a first picture. Whoever is friendless by isUserFriendless also gets a button that
 * opens the friends sheet, and that check looks at the whole friends list, whatever the filter.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { useHistoryStackProvider } from '../../moments/HistoryStackProvider';
import { useHistorySelector } from '../../moments/store/HistoryProvider';
import { NAV_BAR_RESERVED_HEIGHT } from '../../navigation/navBarMetrics';
import { useAuthState } from '../../session/AuthProvider';
import { BrivetButtonV2 } from '../../ui/buttons/BrivetButtonV2';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';
import { useDimensions } from '../../ui/useDimensions';
import { isUserFriendless } from './isUserFriendless';

/** What the history shows while it has no moments to show. */
export function EmptyState() {
  const { appHeight, insets } = useDimensions();
  const { authUserId } = useAuthState();
  const { presentFriendsSheet } = useHistoryStackProvider();
  const friends = useHistorySelector((history) => history.friends);
  const friendFilterUid = useHistorySelector((history) => history.friendFilterUid);

  // Puts the filtered entry through the same check as the whole list, so one that doesn't count as
  // a friend gets the general wording. So does a filter uid that matches nobody, as filtered is
  // then undefined.
  const filtered = friends.find(({ uid }) => uid === friendFilterUid);
  const friend = filtered && !isUserFriendless([filtered], authUserId) ? filtered : undefined;
  return (
    <View style={[styles.screen, { height: appHeight }]}>
      <BrivetVectorDrawable resourceName="ic_photo_library" style={styles.icon} />
      <BrivetText variant="title1" weight={700} style={styles.title}>
        {friend ? t('no_photos_sent_yet') : t('send_your_first_brivet')}
      </BrivetText>
      <BrivetText variant="title3" weight={600} style={styles.subtitle}>
        {friend
          ? t('name_hasnt_sent_any_photos_yet', { name: friend.first_name ?? '' })
          : t('your_picture_will_appear')}
      </BrivetText>
      {isUserFriendless(friends, authUserId) && (
        <View style={[styles.button, { bottom: insets.bottom + NAV_BAR_RESERVED_HEIGHT + 32 }]}>
          <BrivetButtonV2
            size="large"
            backgroundColor="gold"
            textColor="dark"
            vectorDrawableLeft="ic_plus"
            onPress={() => presentFriendsSheet()}
          >
            {t('add_friends_button')}
          </BrivetButtonV2>
        </View>
      )}
    </View>
  );
}

/**
 * The button is taken out of the flow so that it doesn't push the icon and text off centre. Its
 * distance from the bottom depends on the insets and is therefore added where it is drawn.
 */
const styles = StyleSheet.create({
  screen: { alignItems: 'center', justifyContent: 'center' },
  icon: { width: 100, height: 88, tintColor: colors.WHITE70 },
  title: { marginTop: 16, fontSize: 24, lineHeight: 32, textAlign: 'center' },
  subtitle: { marginTop: 6, fontSize: 20, lineHeight: 29, color: colors.WHITE70, textAlign: 'center' },
  button: { position: 'absolute' },
});
