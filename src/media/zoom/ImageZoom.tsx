import { type Ref, useEffect, useImperativeHandle, useLayoutEffect, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, {
  Easing,
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { CachedImage } from '../../native/CachedImage';
import { colors } from '../../ui/colors';
import { useDimensions } from '../../ui/useDimensions';
import type { MeasuredLayout } from '../../ui/useViewLayout';
import { useImageZoomDimensions } from './useImageZoomDimensions';

const OPEN_TIMING = { duration: 225, easing: Easing.out(Easing.ease) };
const OPEN_SPRING = { duration: 300, dampingRatio: 0.8 };
const CLOSE_TIMING = { duration: 225 };
const CLOSE_SPRING = { duration: 330, dampingRatio: 0.85 };

type ZoomAnimation = 'timing' | 'spring';

export interface ImageZoomHandle {
  /** Shrinks the picture back into its thumbnail, also while it still opens. */
  close(): void;
}

interface ImageZoomProps {
  ref?: Ref<ImageZoomHandle>;
  imageUrl: string;
  /** Where the thumbnail stands on the screen. */
  thumbnailLayout: MeasuredLayout;
  /** Where the picture ends up; the middle of the screen unless given. */
  targetLayout?: MeasuredLayout;
  /** 0 with the picture on its thumbnail, 1 with the picture open. */
  progress: SharedValue<number>;
  thumbnailBorderRadius?: number;
  targetBorderRadius?: number;
  backdropColor?: string;
  openAnimation?: ZoomAnimation;
  closeAnimation?: ZoomAnimation;
  /** Keep it the same function: a new one opens the picture again. */
  onOpenComplete?: () => void;
  /** The picture is back on its thumbnail; take the layer away. */
  onClose?: () => void;
  /** Comes for each new picture. */
  onImageLoaded?: () => void;
  disableBackdropPress?: boolean;
  /** Leaves `progress` to the caller until `close` is called. */
  suppressOpenAnimation?: boolean;
}

/** A layer over the whole screen in which a picture grows out of its thumbnail and shrinks back into it. */
export function ImageZoom({
  ref,
  imageUrl,
  thumbnailLayout,
  targetLayout,
  progress,
  thumbnailBorderRadius = 0,
  targetBorderRadius = 0,
  backdropColor = colors.BLACK60,
  openAnimation = 'timing',
  closeAnimation = 'timing',
  onOpenComplete,
  onClose,
  onImageLoaded,
  disableBackdropPress = false,
  suppressOpenAnimation = false,
}: ImageZoomProps) {
  const { appWidth, appHeight } = useDimensions();
  const fit = useImageZoomDimensions(thumbnailLayout);
  const { x: left, y: top, width, height } = targetLayout ?? { ...fit, x: fit.left, y: fit.top };
  const [loadedUrl, setLoadedUrl] = useState<string | null>(null);
  const isLoaded = loadedUrl === imageUrl;

  // biome-ignore lint/correctness/useExhaustiveDependencies: the next picture starts from its thumbnail too
  useLayoutEffect(() => {
    if (!suppressOpenAnimation) progress.value = 0;
  }, [imageUrl, suppressOpenAnimation, progress]);

  useEffect(() => {
    if (suppressOpenAnimation || !isLoaded) return;
    const onEnd = (finished?: boolean) => {
      'worklet';
      if (finished && onOpenComplete) scheduleOnRN(onOpenComplete);
    };
    progress.value =
      openAnimation === 'spring' ? withSpring(1, OPEN_SPRING, onEnd) : withTiming(1, OPEN_TIMING, onEnd);
  }, [isLoaded, suppressOpenAnimation, openAnimation, onOpenComplete, progress]);

  const close = () => {
    const onEnd = (finished?: boolean) => {
      'worklet';
      if (finished && onClose) scheduleOnRN(onClose);
    };
    progress.value =
      closeAnimation === 'spring' ? withSpring(0, CLOSE_SPRING, onEnd) : withTiming(0, CLOSE_TIMING, onEnd);
  };
  useImperativeHandle(ref, () => ({ close }));

  const backdrop = useAnimatedStyle(() => ({
    opacity: interpolate(progress.value, [0, 0.6], [0, 1], Extrapolation.CLAMP),
  }));

  const startScale = width > 0 ? thumbnailLayout.width / width : 0;
  const startX = thumbnailLayout.x + thumbnailLayout.width / 2 - (left + width / 2);
  const startY = thumbnailLayout.y + thumbnailLayout.height / 2 - (top + height / 2);
  // Scaled down with the picture, this radius looks like the thumbnail's own.
  const startRadius = startScale > 0 ? thumbnailBorderRadius / startScale : 0;
  const picture = useAnimatedStyle(() => {
    const away = 1 - progress.value;
    return {
      borderRadius: Math.max(0, targetBorderRadius + (startRadius - targetBorderRadius) * away),
      transform: [
        { translateX: startX * away },
        { translateY: startY * away },
        { scale: 1 + (startScale - 1) * away },
      ],
    };
  }, [startScale, startX, startY, startRadius, targetBorderRadius]);

  return (
    <Pressable style={styles.layer} disabled={disableBackdropPress} onPress={close} testID="image-zoom">
      <Animated.View
        style={[
          styles.backdrop,
          { width: appWidth, height: appHeight, backgroundColor: backdropColor },
          backdrop,
        ]}
      />
      <Animated.View style={[styles.picture, { left, top, width, height }, picture]}>
        <CachedImage
          source={{ uri: imageUrl, priority: 'high' }}
          style={StyleSheet.absoluteFill}
          onLoad={() => {
            setLoadedUrl(imageUrl);
            onImageLoaded?.();
          }}
        />
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 20, elevation: 20 },
  backdrop: { position: 'absolute', left: 0, top: 0, zIndex: 1 },
  picture: { position: 'absolute', overflow: 'hidden', zIndex: 2 },
});
