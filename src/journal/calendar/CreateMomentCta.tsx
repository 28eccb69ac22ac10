/*
 * Draws a plus button that fills the square it is put in, logs the tap and opens the camera.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { t } from '../../i18n/t';
import { logJournalCalendarTappedPlus } from '../../telemetry/events/journal';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { CREATE_MOMENT_CTA_BORDER_WIDTH, DAY_BORDER_RADIUS } from './calendarMetrics';

/** Stands on today until a photo is sent, and leads to the camera. */
export function CreateMomentCta() {
  // The button takes no callback from its parent and navigates by itself, so it has to be rendered
  // inside a navigator.
  const navigation = useNavigation();
  return (
    <HapticPressable
      style={styles.button}
      accessibilityLabel={t('add_photos')}
      onPress={() => {
        logJournalCalendarTappedPlus();
        // The target is nested: `Home` is a screen within `HomeTabs`, and `camera` is in turn
        // handed to `Home` as its own screen. Leaving out a level would stop short of the camera.
        navigation.navigate('HomeTabs', { screen: 'Home', params: { screen: 'camera' } });
      }}
    >
      <BrivetVectorDrawable resourceName="ic_plus" style={styles.plus} />
    </HapticPressable>
  );
}

const styles = StyleSheet.create({
  button: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: DAY_BORDER_RADIUS,
    borderWidth: CREATE_MOMENT_CTA_BORDER_WIDTH,
    borderColor: colors.JOURNALING_DAY_BRIVET_BORDER_COLOR,
    backgroundColor: colors.JOURNALING_DAY_BRIVET_BG_COLOR,
  },
  plus: { width: 16, height: 16, tintColor: colors.YELLOW },
});
