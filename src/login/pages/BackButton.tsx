/*
 * Shows a back arrow that can fade and slide away upwards on short screens. One flag drives both
 * the animation and the touch gate, so the arrow stays mounted while hidden but its gate is
 * closed.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, withDelay, withSpring, withTiming } from 'react-native-reanimated';
import { TouchGate } from '../../native/TouchGate';
import { BackArrowButton } from '../../ui/buttons/BackArrowButton';
import { useDimensions } from '../../ui/useDimensions';

const SPRING = { damping: 100, mass: 1, stiffness: 500 };
const SHOW_DELAY_MS = 200;

interface Props {
  /** Short screens need its room, for instance for the keyboard. */
  shouldHide?: boolean;
  onBack: () => void;
  style?: StyleProp<ViewStyle>;
}

export function BackButton({ shouldHide = false, onBack, style }: Props) {
  // Both conditions are needed: on a taller screen shouldHide changes nothing.
  const isHidden = useDimensions().isVerticallyShort && shouldHide;
  // Hiding starts at once. On return the fade also starts at once, but the slide back down waits
  // 200 ms.
  const slide = useAnimatedStyle(
    () => ({
      opacity: withSpring(isHidden ? 0 : 1, SPRING),
      transform: [{ translateY: isHidden ? withTiming(-100) : withDelay(SHOW_DELAY_MS, withTiming(0)) }],
    }),
    [isHidden],
  );
  return (
    <Animated.View style={[styles.place, style, slide]}>
      <TouchGate open={!isHidden}>
        <BackArrowButton onPress={onBack} />
      </TouchGate>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ place: { alignSelf: 'flex-start', marginTop: 20, marginLeft: 20 } });
