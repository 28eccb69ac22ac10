import { useMemo } from 'react';
import { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useNavBarScale } from '../../../navigation/HomeTabsChrome';
import { HOME_TAB } from '../navTabs';
import { PRESS_SPRING, PRESSED_SCALE } from './press';

const PRESSED_BAR_SCALE = 0.97;
const TILT_PER_SEGMENT = 8;
const BAR_PRESS_PERSPECTIVE = 500;

/** How the bar gives way: it sinks, leans towards the pressed end, and the pressed icon shrinks. */
export function useBarPress() {
  const navBarScale = useNavBarScale();
  const pressedIndex = useSharedValue(-1);
  const pressScale = useSharedValue(1);
  const barScale = useSharedValue(1);
  const tilt = useSharedValue(0);

  const style = useAnimatedStyle(() => ({
    transform: [
      { perspective: BAR_PRESS_PERSPECTIVE },
      { scale: navBarScale.value * barScale.value },
      { rotateY: `${tilt.value}deg` },
    ],
  }));
  const actions = useMemo(
    () => ({
      pressSegment(index: number) {
        pressedIndex.value = index;
        pressScale.value = withSpring(PRESSED_SCALE, PRESS_SPRING);
        barScale.value = withSpring(PRESSED_BAR_SCALE, PRESS_SPRING);
        tilt.value = withSpring((index - HOME_TAB) * TILT_PER_SEGMENT, PRESS_SPRING);
      },
      pressBar() {
        barScale.value = withSpring(PRESSED_BAR_SCALE, PRESS_SPRING);
      },
      release() {
        pressScale.value = withSpring(1, PRESS_SPRING);
        barScale.value = withSpring(1, PRESS_SPRING);
        tilt.value = withSpring(0, PRESS_SPRING);
      },
    }),
    [pressedIndex, pressScale, barScale, tilt],
  );
  const segmentPress = useMemo(() => ({ pressedIndex, pressScale }), [pressedIndex, pressScale]);
  return { ...actions, segmentPress, style };
}
