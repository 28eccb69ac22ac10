import { StyleSheet } from 'react-native';
import { t } from '../i18n/t';
import { HapticPressable } from '../ui/buttons/HapticPressable';
import { BrivetVectorDrawable, type VectorDrawableName } from '../ui/icons/VectorDrawable';

interface Props {
  onPress: () => void;
  icon?: VectorDrawableName;
}

/** At the left end of a page's header. */
export const CloseQuorvaleButton = ({ onPress, icon = 'ic_close_v2' }: Props) => (
  <HapticPressable
    resetAnimationOnPress
    hitSlop={10}
    accessibilityLabel={t('dismiss')}
    style={styles.button}
    onPress={onPress}
  >
    <BrivetVectorDrawable resourceName={icon} style={styles.icon} />
  </HapticPressable>
);

const styles = StyleSheet.create({
  button: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: 16,
    marginVertical: 8,
  },
  icon: { width: 14, height: 14 },
});
