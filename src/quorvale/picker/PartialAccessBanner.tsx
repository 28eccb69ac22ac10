/*
 * Draws a card that explains partial photo access and offers two ways to widen it. One button
 * calls back to the caller, the other opens the app's page in the system settings. The card keeps
 * no state and doesn't check the permission itself, so whoever renders it decides when it is
 * shown.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { goToAppSettings } from '../../native/systemScreens';
import { BrivetButtonV2 } from '../../ui/buttons/BrivetButtonV2';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';

/** For people who let the app see only some of their photos: `onAdd` asks for more. */
export const PartialAccessBanner = ({ onAdd }: { onAdd: () => void }) => (
  <View style={styles.card}>
    <View style={styles.row}>
      <BrivetVectorDrawable resourceName="ic_image_search" style={styles.icon} />
      <BrivetText variant="callout" weight={600} color="WHITE50" style={styles.fill}>
        {t('partial_access_banner')}
      </BrivetText>
    </View>
    <View style={styles.buttons}>
      <BrivetButtonV2
        size="medium"
        backgroundColor="gray"
        textColor="mediumGray"
        style={styles.fill}
        onPress={onAdd}
      >
        {t('add_photos')}
      </BrivetButtonV2>
      <BrivetButtonV2
        size="medium"
        backgroundColor="white"
        textColor="dark"
        style={styles.fill}
        onPress={goToAppSettings}
      >
        {t('open_settings')}
      </BrivetButtonV2>
    </View>
  </View>
);

/**
 * `fill` serves twice. Beside the icon it gives the text the remaining width, and on both buttons
 * it splits the row evenly whatever the labels' length: 308 wide less the gap of 8 makes 150 for
 * each.
 */
const styles = StyleSheet.create({
  card: { gap: 16, marginHorizontal: 16, padding: 16, borderRadius: 28, backgroundColor: colors.WHITE10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 28, height: 28, marginHorizontal: 4 },
  buttons: { flexDirection: 'row', gap: 8 },
  fill: { flex: 1 },
});
