import { StyleSheet, View } from 'react-native';
import { friendsSheet } from '../../friendsPage/friendsSheet';
import { t } from '../../i18n/t';
import { NAV_BAR_RESERVED_HEIGHT } from '../../navigation/navBarMetrics';
import { logOpenedFriends } from '../../telemetry/events/friends';
import { BrivetButtonV2 } from '../../ui/buttons/BrivetButtonV2';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { openSheet } from '../../ui/sheets/openSheets';
import { BrivetText } from '../../ui/text/BrivetText';
import { useDimensions } from '../../ui/useDimensions';

/** For somebody without friends: nobody to write to, and the way to change that. */
export function EmptyList() {
  const { bottom } = useDimensions().insets;
  return (
    <View style={styles.screen}>
      <BrivetVectorDrawable resourceName="ic_nav_conversation" style={styles.picture} />
      <BrivetText weight={700} fontSize={22} color="WHITE80" textAlign="center">
        {t('add_friends_on_brivet')}
      </BrivetText>
      <BrivetText weight={600} fontSize={19} color="WHITE50" textAlign="center">
        {t('you_need_friends_to_chat')}
      </BrivetText>
      <View style={[styles.button, { bottom: bottom + NAV_BAR_RESERVED_HEIGHT + 32 }]}>
        <BrivetButtonV2
          size="large"
          backgroundColor="gold"
          textColor="dark"
          vectorDrawableLeft="ic_plus"
          onPress={() => {
            logOpenedFriends();
            openSheet(friendsSheet);
          }}
        >
          {t('add_friends_button')}
        </BrivetButtonV2>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingHorizontal: '10%',
    paddingBottom: 120,
  },
  picture: { width: 100, height: 100, tintColor: colors.WHITE80 },
  button: { position: 'absolute', alignSelf: 'center' },
});
