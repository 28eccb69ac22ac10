/*
 * Draws one cell of the picker's grid and reports taps and long presses by the photo's address.
 * Whether it is picked or zoomed comes from the parent; only the press and the loading are kept
 * here, as shared values, so animating them needs no React render. The layers are nested so that
 * each has one effect: the outer view keeps the cell's size and is the one measured, while
 * pressing, shrinking, rounding and fading in happen inside it.
 */
import { DateTime } from 'luxon';
import { memo, type Ref, useImperativeHandle } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { logger } from '../../core/logger';
import { gregorianDateString } from '../../i18n/dateLabels';
import { CachedImage } from '../../native/CachedImage';
import type { ViewRectangle } from '../../native/deviceTypes';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { useDimensions } from '../../ui/useDimensions';
import { useViewLayout } from '../../ui/useViewLayout';
import { PHOTO_ASPECT_RATIO, PHOTO_GRID_GAP, SELECTED_SCALE } from './cellMetrics';

const PRESSED_SCALE = 0.85;
/**
 * After a hold this long React Native sends no `onPress`, so looking at a photo doesn't pick it as
 * well.
 */
const LONG_PRESS_MS = 200;
/**
 * Shared by the backdrop and the badge's rim, so that the badge seems cut out of the photo.
 */
const SELECTED_COLOR = '#382904';

/**
 * The rectangle is that of the whole cell, even for a picked photo; callers shrink it with
 * `getSelectedLayout`.
 */
export interface PhotoPickerPhotoHandle {
  /** Where the cell stands on the screen. */
  computeLayout: () => Promise<ViewRectangle>;
}

interface Props {
  ref?: Ref<PhotoPickerPhotoHandle>;
  photoUri: string;
  /** In milliseconds since 1970. */
  takenAt: number;
  isSelected: boolean;
  /** Its large copy lies over the screen. */
  isZoomed: boolean;
  zoomProgress: SharedValue<number>;
  onSelect: (uri: string) => void;
  onLongPress: (uri: string, layout: ViewRectangle) => void;
}

/** A photo to pick with a tap, or to look at with a long press. */
export const PhotoPickerPhoto = memo(function PhotoPickerPhoto({
  ref,
  photoUri,
  takenAt,
  isSelected,
  isZoomed,
  zoomProgress,
  onSelect,
  onLongPress,
}: Props) {
  const { appWidth } = useDimensions();
  // Three cells share the width with four gaps, two between them and one at each edge: 400 gives
  // (400 - 16) / 3 = 128.
  const width = (appWidth - 4 * PHOTO_GRID_GAP) / 3;
  const { viewRef, onLayout, measureLayout } = useViewLayout();
  useImperativeHandle(ref, () => ({ computeLayout: measureLayout }), [measureLayout]);

  const pressed = useSharedValue(false);
  const loaded = useSharedValue(0);
  // Runs between 0 and 1, and drives the backdrop, the shrinking, the corners and the badge in
  // step.
  const selected = useDerivedValue(() => withTiming(isSelected ? 1 : 0, { duration: 150 }), [isSelected]);

  // The cell hides only once the zoom has progressed beyond 0, so there is no hole before the
  // large copy starts to move. `isZoomed` is a plain prop and must be listed for the style to
  // notice it.
  const cell = useAnimatedStyle(
    () => ({
      backgroundColor: loaded.value === 0 ? colors.WHITE05 : 'transparent',
      opacity: isZoomed && zoomProgress.value > 0 ? 0 : 1,
    }),
    [isZoomed],
  );
  // Sits on a layer of its own, so the scales multiply: a picked photo held down is drawn at 0.85
  // × 0.7 = 0.595.
  const press = useAnimatedStyle(() => ({
    transform: [{ scale: withTiming(pressed.value ? PRESSED_SCALE : 1, { duration: 250 }) }],
  }));
  const backdrop = useAnimatedStyle(() => ({ opacity: selected.value }));
  // At 0 the scale is 1, halfway 0.85, and at 1 it is `SELECTED_SCALE`, which `getSelectedLayout`
  // relies on.
  const shrink = useAnimatedStyle(() => ({
    transform: [{ scale: 1 - (1 - SELECTED_SCALE) * selected.value }],
  }));
  const clip = useAnimatedStyle(() => ({ borderRadius: 16 * selected.value }));
  const appearance = useAnimatedStyle(() => ({ opacity: loaded.value }));
  const badge = useAnimatedStyle(() => ({
    opacity: selected.value,
    transform: [{ scale: 0.5 + 0.5 * selected.value }],
  }));

  // Measures at the moment of the press, since scrolling moves the cell. If that fails, the zoom
  // just doesn't open.
  const zoom = async () => {
    try {
      onLongPress(photoUri, await measureLayout());
    } catch {
      logger.warn('Failed to measure layout');
    }
  };

  // `collapsable={false}` keeps Android from dropping the native view that `viewRef` measures. The
  // badge lies outside the clipped layer, which would cut off its overhang.
  return (
    <Animated.View
      ref={viewRef}
      collapsable={false}
      onLayout={onLayout}
      style={[{ width, height: width / PHOTO_ASPECT_RATIO }, cell]}
    >
      <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, backdrop]} />
      <Animated.View style={[StyleSheet.absoluteFill, press]}>
        <Animated.View style={[StyleSheet.absoluteFill, shrink]}>
          <Animated.View style={[StyleSheet.absoluteFill, styles.clip, clip]}>
            <Animated.View style={[StyleSheet.absoluteFill, appearance]}>
              <CachedImage
                source={{ uri: photoUri }}
                style={StyleSheet.absoluteFill}
                onLoad={() => {
                  loaded.value = withTiming(1, { duration: 200 });
                }}
              />
            </Animated.View>
            <Pressable
              accessibilityRole="checkbox"
              accessibilityLabel={gregorianDateString(DateTime.fromMillis(takenAt), DateTime.DATETIME_FULL)}
              aria-checked={isSelected}
              style={StyleSheet.absoluteFill}
              delayLongPress={LONG_PRESS_MS}
              onPressIn={() => {
                pressed.value = true;
              }}
              onPressOut={() => {
                pressed.value = false;
              }}
              onPress={() => onSelect(photoUri)}
              onLongPress={zoom}
            />
          </Animated.View>
          <Animated.View style={[styles.badge, badge]} pointerEvents="none">
            <BrivetVectorDrawable resourceName="ic_quorvale_checkmark" style={styles.check} />
          </Animated.View>
        </Animated.View>
      </Animated.View>
    </Animated.View>
  );
});

/**
 * The badge's 48 less a rim of 8 on both sides leaves 32, the size of the checkmark.
 */
const styles = StyleSheet.create({
  backdrop: { backgroundColor: SELECTED_COLOR },
  clip: { overflow: 'hidden' },
  badge: {
    position: 'absolute',
    top: -8,
    left: -8,
    width: 48,
    height: 48,
    borderRadius: 24,
    borderWidth: 8,
    borderColor: SELECTED_COLOR,
    backgroundColor: SELECTED_COLOR,
  },
  check: { width: 32, height: 32, tintColor: colors.YELLOW },
});
