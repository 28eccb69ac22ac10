/*
 * Shows a picture enlarged over the app and animates it between its place in the chat and the open
 * square. The caller owns progress, which runs from 0 to 1 on opening and back on closing;
 * position, scale, tilt and backdrop are computed from it. Pinch, turn and pan live in values of
 * their own that are laid on top. Closing measures the source anew, aims at it or falls back to a
 * fade, and calls onClose when the animation has run out.
 */
import { type ReactNode, useCallback, useEffect, useMemo, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { t } from '../../i18n/t';
import { useClosableOverlay } from '../../ui/closeOverlays';
import { colors } from '../../ui/colors';
import { Layer } from '../../ui/Layer';
import { useBackButtonListener } from '../../ui/useBackButtonListener';
import { useDimensions } from '../../ui/useDimensions';
import { useLedScreenReader } from '../../ui/useLedScreenReader';
import type { MeasuredLayout } from '../../ui/useViewLayout';
import { getExpandedRect, getSourceTransform, isRectOnScreen, pinToSourceSize } from './zoomGeometry';

const OPEN = { duration: 400, easing: Easing.out(Easing.cubic) };
const CLOSE = { duration: 280, easing: Easing.inOut(Easing.quad) };
const SNAP = { duration: 350 };
const Z_PERSPECTIVE = 1800;
/**
 * Degrees by which the picture leans back or forward at the midpoint of its flight.
 */
const TILT = 50;

interface Props {
  /** 0 with the picture in its place in the chat, 1 with the picture open. */
  progress: SharedValue<number>;
  sourceLayout: MeasuredLayout;
  /** Of a source that hangs askew. */
  tilt?: { degrees: number; size: number };
  /** Rejects when the source is gone. */
  remeasureSource: () => Promise<MeasuredLayout>;
  /** The picture is back in its place, or has faded away where there is none. */
  onClose: () => void;
  /** Draws the picture as large as it gets. */
  children: (size: number) => ReactNode;
}

/** Lifts a picture out of a chat into a layer over everything, where fingers pinch, turn and throw it back. */
export function Zoom({ progress, sourceLayout, tilt, remeasureSource, onClose, children }: Props) {
  const screen = useDimensions();
  const { appHeight } = screen;
  const expanded = useMemo(() => getExpandedRect(screen), [screen]);
  const { degrees = 0, size: sourceSize } = tilt ?? {};
  // The lean depends on the half the source lies in. With an app height of 800, a source at y 100
  // and 200 high has its middle at 200, above 400, and gets +50.
  const tiltX = sourceLayout.y + sourceLayout.height / 2 < appHeight / 2 ? TILT : -TILT;

  // Where the picture sits at progress 0, as a shift and scale relative to the open square. It is
  // a shared value because closing may replace it.
  const source = useSharedValue(getSourceTransform(pinToSourceSize(sourceLayout, sourceSize), expanded));
  const isClosing = useSharedValue(false);
  const fadesOut = useSharedValue(false);
  const pinch = useSharedValue(1);
  const turn = useSharedValue(0);
  const panX = useSharedValue(0);
  const panY = useSharedValue(0);

  // Reset first, as the value comes from outside and may still stand where an earlier zoom left
  // it.
  useEffect(() => {
    progress.value = 0;
    progress.value = withTiming(1, OPEN);
  }, [progress]);

  // Holds the newest callbacks, so that close keeps its identity when the parent passes new
  // functions, and the gestures aren't rebuilt for that.
  const latest = useRef({ remeasureSource, onClose });
  latest.current = { remeasureSource, onClose };
  const close = useCallback(async () => {
    // The chat may have moved since opening. A rejected measurement becomes null and leads to the
    // fade, as does a place off the screen.
    const rect = await latest.current.remeasureSource().catch(() => null);
    const place = rect && pinToSourceSize(rect, sourceSize);
    if (place && isRectOnScreen(place, appHeight)) {
      // Set before progress starts to fall: at progress 1 the source has no weight, so the new
      // target causes no jump. The pan runs home over the same time, so both arrive together.
      source.value = getSourceTransform(place, expanded);
      panX.value = withTiming(0, CLOSE);
      panY.value = withTiming(0, CLOSE);
    } else fadesOut.value = true;
    isClosing.value = true;
    const finish = () => latest.current.onClose();
    progress.value = withTiming(0, CLOSE, (isFinished) => {
      'worklet';
      // A second close replaces the running animation, whose callback then gets false. The run
      // that completes is the one that reports back, over on the React Native thread.
      if (isFinished) scheduleOnRN(finish);
    });
  }, [appHeight, expanded, sourceSize, source, panX, panY, fadesOut, isClosing, progress]);

  useBackButtonListener(
    useCallback(() => {
      close();
      // Marks the back press as handled, so it closes the picture rather than leaving the screen.
      return true;
    }, [close]),
  );
  useClosableOverlay(close);

  const gestures = useMemo(() => {
    const pinching = Gesture.Pinch()
      .onUpdate((event) => {
        pinch.value = event.scale;
      })
      .onFinalize(() => {
        // Also runs when the gesture is cancelled, so the picture can't stay stuck at a pinched
        // size.
        pinch.value = withTiming(1, SNAP);
      });
    const turning = Gesture.Rotation()
      .onUpdate((event) => {
        // In radians; the picture's style converts it to the degrees it shares with the tilt.
        turn.value = event.rotation;
      })
      .onFinalize(() => {
        turn.value = withTiming(0, SNAP);
      });
    // One finger drags, while two are left to pinching and turning. Letting go closes the picture,
    // however short or slow the drag was.
    const dragging = Gesture.Pan()
      .maxPointers(1)
      .onUpdate((event) => {
        panX.value = event.translationX;
        panY.value = event.translationY;
      })
      .onEnd(() => {
        // Set here already, since close runs on the other thread and waits for a measurement
        // before it sets the flag itself.
        isClosing.value = true;
        scheduleOnRN(close);
      });
    return Gesture.Simultaneous(pinching, turning, dragging);
  }, [pinch, turn, panX, panY, isClosing, close]);

  const backdrop = useAnimatedStyle(() => ({ opacity: progress.value }));
  const opening = useAnimatedStyle(() => {
    // Flat at both ends and steepest halfway: sin(π · 0.5) is 1, which gives the full 50 degrees.
    // The way back is flown flat.
    const angle = isClosing.value ? 0 : tiltX * Math.sin(Math.PI * progress.value);
    return { transform: [{ perspective: Z_PERSPECTIVE }, { rotateX: `${angle}deg` }] };
  });
  const picture = useAnimatedStyle(() => {
    // With no place to return to, the picture fades where the drag left it, at full size and
    // upright.
    if (fadesOut.value) {
      return {
        opacity: progress.value,
        transform: [{ translateX: panX.value }, { translateY: panY.value }, { rotate: '0deg' }, { scale: 1 }],
      };
    }
    // Share of the source still in effect. With a source scale of 0.25 and progress at 0.5, half
    // the shift and tilt remain and the scale is 0.25 + 0.75 · 0.5 = 0.625, before the pinch
    // multiplies it.
    const away = 1 - progress.value;
    const { translateX, translateY, scale } = source.value;
    return {
      opacity: 1,
      transform: [
        { translateX: translateX * away + panX.value },
        { translateY: translateY * away + panY.value },
        { rotate: `${degrees * away + (turn.value * 180) / Math.PI}deg` },
        { scale: (scale + (1 - scale) * progress.value) * pinch.value },
      ],
    };
  });

  const backdropRef = useRef<View>(null);
  useLedScreenReader(backdropRef);
  // The square is laid out at its open size and the picture drawn for it once; the small states
  // come from scaling down, which keeps the open picture sharp.
  const { left, top, size } = expanded;
  return (
    <Layer>
      <Pressable
        ref={backdropRef}
        accessibilityRole="button"
        accessibilityLabel={t('dismiss')}
        onPress={close}
        style={StyleSheet.absoluteFill}
      >
        <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, backdrop]} />
      </Pressable>
      <View pointerEvents="box-none" style={[styles.square, { left, top, width: size, height: size }]}>
        <Animated.View style={[StyleSheet.absoluteFill, opening]}>
          <GestureDetector gesture={gestures}>
            <Animated.View style={[StyleSheet.absoluteFill, picture]}>
              <Pressable onPress={close}>{children(size)}</Pressable>
            </Animated.View>
          </GestureDetector>
        </Animated.View>
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: colors.BLACK },
  square: { position: 'absolute' },
});
