import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { CropZoom, type CropZoomRefType } from 'react-native-zoom-toolkit';
import type { CameraRollImage } from '../media/mediaToUpload';
import { CachedImage } from '../native/CachedImage';
import type { CropRectangle } from '../native/deviceTypes';
import { colors } from '../ui/colors';
import { useDimensions } from '../ui/useDimensions';
import { isBusy } from './capture/capture';
import { useCaptureSelector } from './capture/captureAtom';
import { getSquareInside } from './library/getSquareInside';
import { VIEWFINDER_RADIUS } from './viewfinder/viewfinderRadius';

export interface ImageCropHandle {
  /** The part of the picture that lies in the square, or will once it has come to rest. */
  crop(): CropRectangle;
}

interface Props {
  ref?: Ref<ImageCropHandle>;
  image: CameraRollImage;
  onLoad(): void;
  onError(): void;
}

/** A picture from the photo library, to be moved and zoomed until the right part fills the square. */
export function HomeImageCrop({ ref, image, onLoad, onError }: Props) {
  const { cameraWidth } = useDimensions();
  const cropView = useRef<CropZoomRefType>(null);
  const disabled = useCaptureSelector(isBusy);
  useImperativeHandle(ref, () => ({
    crop() {
      if (!cropView.current) throw new Error('Crop ref is not defined');
      return getSquareInside(cropView.current.crop().crop, image);
    },
  }));

  // The corners grow with the picture, so they are drawn as much smaller.
  const scale = useSharedValue(1);
  const corners = useAnimatedStyle(() => ({ borderRadius: VIEWFINDER_RADIUS / Math.max(scale.value, 1) }));
  return (
    <View pointerEvents={disabled ? 'none' : 'auto'} style={styles.container}>
      <CropZoom
        ref={cropView}
        cropSize={{ width: cameraWidth, height: cameraWidth }}
        resolution={{ width: image.width, height: image.height }}
        onUpdate={(state) => {
          'worklet';
          scale.value = state.scale;
        }}
      >
        <Animated.View style={[styles.clip, corners]}>
          <CachedImage
            source={{ uri: image.uri }}
            style={StyleSheet.absoluteFill}
            onLoad={onLoad}
            onError={onError}
          />
        </Animated.View>
      </CropZoom>
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.BOTTOM_SHEET_BACKGROUND,
  },
  clip: { width: '100%', height: '100%', overflow: 'hidden' },
});
