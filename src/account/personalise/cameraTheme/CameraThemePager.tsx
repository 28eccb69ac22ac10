/*
 * Draws the camera mockups in a row, one for each theme, and lets a drag or an accessibility step
 * move it. `scrollX` holds the row's position in layout units, so item `index` is in the middle at
 * `index * itemWidth`. The gesture callbacks run as worklets on the UI thread and write `scrollX`
 * there, while `onHold`, `onPass` and `onSettle` are handed to the React Native thread. A drag
 * reports one hold, a pass at each change of the middle item, then one settle.
 */
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { t } from '../../../i18n/t';
import { getAdjustableProps } from '../../../native/adjustable';
import type { CameraTheme } from '../../../ui/cameraThemes';
import { useDimensions } from '../../../ui/useDimensions';
import { BASE_MOCKUP_SCALE, CameraMockup } from './CameraMockup';
import { clampIndex, getDraggedPosition, getSnapIndex, THEMES } from './themePaging';
import { useIsNear } from './useIsNear';

const SNAP = { duration: 300, easing: Easing.out(Easing.cubic) };
/** Of its width; its neighbours are as small again as the mockup is beside the screen. */
const SIZE_IN_MIDDLE = 0.95;

interface Props {
  scrollX: SharedValue<number>;
  itemWidth: number;
  /** The user's own, for the viewfinders. */
  pictureUrls: readonly string[];
  onHold: () => void;
  /**
   * Called during a drag only, when another theme reaches the middle.
   */
  onPass: (theme: CameraTheme) => void;
  /**
   * Called as soon as the target is known, while the row may still be gliding there.
   */
  onSettle: (theme: CameraTheme) => void;
}

/** The camera in each of its themes, side by side. */
export function CameraThemePager({ scrollX, itemWidth, pictureUrls, onHold, onPass, onSettle }: Props) {
  const { appWidth } = useDimensions();
  const start = useSharedValue(0);
  // The item last seen in the middle during a drag, kept so that `onUpdate` reports a change once
  // and not at each frame. `onStart` sets it afresh, because an accessibility step does not touch
  // it.
  const middle = useSharedValue(-1);
  // React state beside `scrollX`, since the spoken value and the next accessibility step are
  // worked out during render from the item the row rests on or is heading for.
  const [settled, setSettled] = useState(() => Math.round(scrollX.value / itemWidth));

  const settle = useCallback(
    (index: number) => {
      setSettled(index);
      onSettle(THEMES[index] as CameraTheme);
    },
    [onSettle],
  );
  const pan = useMemo(() => {
    const pass = (index: number) => onPass(THEMES[index] as CameraTheme);
    return (
      Gesture.Pan()
        // Up and down belongs to the sheet.
        .activeOffsetX([-6, 6])
        .failOffsetY([-12, 12])
        .onStart(() => {
          // The row may be caught in mid-glide, so this need not be a multiple of `itemWidth`;
          // `getSnapIndex` rounds it.
          start.value = scrollX.value;
          middle.value = clampIndex(Math.round(scrollX.value / itemWidth));
          scheduleOnRN(onHold);
        })
        .onUpdate(({ translationX }) => {
          // Counted from the start and not from the last frame, as `translationX` is the whole
          // travel so far. At a width of 260, a travel of -300 from 0 gives 180, which rounds to
          // item 1.
          scrollX.value = getDraggedPosition(start.value, translationX);
          const index = clampIndex(Math.round(scrollX.value / itemWidth));
          if (index === middle.value) return;
          middle.value = index;
          scheduleOnRN(pass, index);
        })
        .onEnd(({ velocityX }) => {
          // The snap stays within one item of the start, though the drag may have passed more. A
          // slow drag from item 3 can pass item 6 and still settle on 4, so `settle` has to name
          // its theme itself.
          const index = getSnapIndex(start.value, scrollX.value, itemWidth, velocityX);
          scrollX.value = withTiming(index * itemWidth, SNAP);
          scheduleOnRN(settle, index);
        })
    );
  }, [itemWidth, scrollX, start, middle, onHold, onPass, settle]);

  const shift = useAnimatedStyle(() => ({ transform: [{ translateX: -scrollX.value }] }));
  return (
    <GestureDetector gesture={pan}>
      <Animated.View
        {...getAdjustableProps({
          label: t('choose_camera_theme'),
          value: settled,
          max: THEMES.length - 1,
          text: getSpokenName(THEMES[settled] as CameraTheme),
          onStep(by) {
            // On the last item a step forward is clamped back to the same index.
            const index = clampIndex(settled + by);
            scrollX.value = withTiming(index * itemWidth, SNAP);
            settle(index);
          },
        })}
        style={styles.pager}
      >
        <Animated.View style={[styles.row, { marginHorizontal: (appWidth - itemWidth) / 2 }, shift]}>
          {THEMES.map((theme, index) => (
            <PagerItem
              key={theme}
              theme={theme}
              index={index}
              scrollX={scrollX}
              itemWidth={itemWidth}
              pictureUrl={pictureUrls[index % pictureUrls.length]}
            />
          ))}
        </Animated.View>
      </Animated.View>
    </GestureDetector>
  );
}

/** "hotToGo" is read out as "hot To Go". */
const getSpokenName = (theme: CameraTheme) => theme.replace(/(?=[A-Z])/g, ' ');

interface ItemProps extends Pick<Props, 'scrollX' | 'itemWidth'> {
  theme: CameraTheme;
  index: number;
  /**
   * Undefined when there are no pictures, because `index % 0` is NaN and finds no element.
   */
  pictureUrl: string | undefined;
}

function PagerItem({ theme, index, scrollX, itemWidth, pictureUrl }: ItemProps) {
  const isNear = useIsNear(index, scrollX, itemWidth);
  const size = useAnimatedStyle(() => {
    // The scale peaks when this item is in the middle and falls to the base scale one item away on
    // either side. Clamping keeps it at that base beyond, where extrapolation would go on
    // shrinking it.
    const places = [index - 1, index, index + 1].map((place) => place * itemWidth);
    const sizes = [BASE_MOCKUP_SCALE, SIZE_IN_MIDDLE, BASE_MOCKUP_SCALE];
    return { transform: [{ scale: interpolate(scrollX.value, places, sizes, Extrapolation.CLAMP) }] };
  }, [index, itemWidth]);
  // The wrapper keeps its width even without a mockup, so items that are not near still hold their
  // place in the row.
  return (
    <Animated.View style={[{ width: itemWidth }, size]}>
      {isNear && <CameraMockup theme={theme} pictureUrl={pictureUrl} />}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  pager: { flex: 1, marginBottom: 24, overflow: 'hidden' },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
});
