/*
 * A single pressable in the shape of a text field: nothing can be typed here, and a tap anywhere
 * on it calls `onPress`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { getBrivetTextVariantStyle } from '../../ui/text/BrivetText';
import { REPLY_HEIGHT } from '../cards/geometry';

interface Props {
  /**
   * May be several layers on top of each other, placed absolutely within the box that this
   * component gives them.
   */
  placeholder: ReactNode;
  onPress: () => void;
  disabled: boolean;
}

/** Looks like a field for a message, and opens one. */
export const CatchUpReplyComposer = ({ placeholder, onPress, disabled }: Props) => (
  <HapticPressable
    onPress={onPress}
    disabled={disabled}
    accessibilityLabel={t('send_message')}
    style={styles.pill}
  >
    <View style={styles.placeholder}>{placeholder}</View>
    <BrivetVectorDrawable resourceName="ic_send_message" style={styles.arrow} />
  </HapticPressable>
);

/**
 * The placeholder's box takes its height from the line height of the body text, because absolute
 * layers inside would leave it at 0. A radius of half the height makes the ends round.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    height: REPLY_HEIGHT,
    paddingLeft: 20,
    paddingRight: 10,
    borderRadius: REPLY_HEIGHT / 2,
    backgroundColor: colors.DARK_GRAY,
  },
  placeholder: { flex: 1, height: getBrivetTextVariantStyle('body').lineHeight },
  arrow: { width: 26.5, height: 26.5, opacity: 0.8 },
});
