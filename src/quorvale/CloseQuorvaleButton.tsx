/*
 * Shows an icon, a cross unless another is given, in a small pressable box that screen readers
 * announce as dismissing.
 */
import { StyleSheet } from 'react-native';
import { t } from '../i18n/t';
import { HapticPressable } from '../ui/buttons/HapticPressable';
import { BrivetVectorDrawable, type VectorDrawableName } from '../ui/icons/VectorDrawable';

interface Props {
  onPress: () => void;
  icon?: VectorDrawableName;
  iconSize?: number;
}

/** At the left end of a page's header. */
export const CloseQuorvaleButton = ({ onPress, icon = 'ic_close_v2', iconSize = 14 }: Props) => (
  <HapticPressable
    resetAnimationOnPress
    hitSlop={10}
    accessibilityLabel={t('dismiss')}
    style={styles.button}
    onPress={onPress}
  >
    <BrivetVectorDrawable resourceName={icon} style={{ width: iconSize, height: iconSize }} />
  </HapticPressable>
);

/**
 * The default icon of 14 leaves 5 free on each side of the 24 box, and a hitSlop of 10 widens the
 * touch area to 44.
 */
const styles = StyleSheet.create({
  button: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: 16,
    marginVertical: 8,
  },
});
