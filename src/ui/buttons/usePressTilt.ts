/*
 * Turns a touch position into a springy sink and tilt. The caller puts `style` on an animated
 * view, calls `press` with the event and the button's measured size, and calls `release` to level
 * it again. Three shared values link those calls to the style.
 */
import { useMemo } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

const SPRING = { damping: 100, stiffness: 1000, mass: 1 };

interface Give {
  scale: number;
  /** Degrees, when the finger lands on an edge. */
  tilt: number;
  perspective: number;
}

/** From -1 at one edge to 1 at the other. */
const offCentre = (touch: number, length: number) => {
  // A length of 0 would divide by zero, so half becomes 1.
  const half = length / 2 || 1;
  // On a length of 200, a touch at 150 gives 0.5, and one at 230 is held at 1.
  return Math.min(Math.max((touch - half) / half, -1), 1);
};

/** How a button gives way: it sinks, and tips to where the finger lands. */
export function usePressTilt({ scale: pressedScale, tilt, perspective }: Give) {
  const scale = useSharedValue(1);
  const tiltX = useSharedValue(0);
  const tiltY = useSharedValue(0);

  const style = useAnimatedStyle(() => ({
    transform: [
      { perspective },
      { scale: scale.value },
      { rotateX: `${tiltX.value}deg` },
      { rotateY: `${tiltY.value}deg` },
    ],
  }));
  const actions = useMemo(() => {
    const tip = (toScale: number, x: number, y: number) => {
      scale.value = withSpring(toScale, SPRING);
      tiltX.value = withSpring(x, SPRING);
      tiltY.value = withSpring(y, SPRING);
    };
    return {
      press({ nativeEvent }: GestureResponderEvent, { width, height }: { width: number; height: number }) {
        const { locationX, locationY } = nativeEvent;
        // The vertical place turns the X axis and the horizontal one the Y axis. The minus makes
        // the top edge tip away when touched there: -1 times `-tilt` is a positive angle.
        tip(pressedScale, -tilt * offCentre(locationY, height), tilt * offCentre(locationX, width));
      },
      release: () => tip(1, 0, 0),
    };
  }, [scale, tiltX, tiltY, pressedScale, tilt]);
  return { ...actions, style };
}
