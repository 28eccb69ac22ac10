/*
 * Draws the send button, whose opacity follows `disabled`. A press calls `onPress` and then holds
 * further presses for the sake of what appears in its place.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { holdPresses } from '../../ui/presses/presses';

/**
 * Exported because the bar's height and the width of the emoji slot are worked out from it.
 */
export const SEND_BUTTON_SIZE = 32;

const DISABLED_OPACITY = 0.2;
const REGULAR_OPACITY = 0.8;

interface Props {
  onPress: () => void;
  /**
   * Blocks presses at once, while the look follows within 200 ms.
   */
  disabled: boolean;
}

/** The small round arrow at the end of a text field. */
export function SendButton({ onPress, disabled }: Props) {
  const target = disabled ? DISABLED_OPACITY : REGULAR_OPACITY;
  // Starts at the target, so the first drawing doesn't fade; later changes go through the effect.
  const opacity = useSharedValue(target);
  useEffect(() => {
    opacity.value = withTiming(target, { duration: 200 });
  }, [opacity, target]);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.value }));
  return (
    <HapticPressable
      onPress={() => {
        onPress();
        // Emojis, or the page below, come back under the finger.
        holdPresses();
      }}
      disabled={disabled}
      hitSlop={8}
      accessibilityLabel={t('send')}
      style={styles.button}
      animatedStyle={fade}
    >
      <BrivetVectorDrawable resourceName="ic_send_message" style={styles.arrow} />
    </HapticPressable>
  );
}

/**
 * The arrow is smaller than the button, and `hitSlop` widens the touch area to 48 without changing
 * the layout.
 */
const styles = StyleSheet.create({
  button: {
    width: SEND_BUTTON_SIZE,
    height: SEND_BUTTON_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  arrow: { width: 26.54, height: 26.54 },
});
