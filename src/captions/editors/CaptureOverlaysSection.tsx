import { StyleSheet } from 'react-native';
import type { NativeGesture } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { type MediaType, MediaTypes } from '../../core/mediaTypes';
import { TouchGate } from '../../native/TouchGate';
import { HomeCaptureStage, useCaptureStage } from '../../navigation/captureStage';
import type { RemoteConfigOverlayItem } from '../catalogue/overlayCatalogue';
import type { CaptionEditors } from '../display/OverlayItemDisplay';
import { OverlayFlatList } from './OverlayFlatList';

interface CaptureOverlaysSectionProps {
  mediaToUpload: { type: MediaType } | null;
  captureOverlaysOpacity: SharedValue<number>;
  /** What `useOverlays` offers. */
  overlayItems: RemoteConfigOverlayItem[];
  /** The caption in view, and so the one to send. */
  overlayIndex: number;
  setOverlayIndex: (index: number) => void;
  /** Follows the carousel's position, in pages. */
  overlayScrollProgress: SharedValue<number>;
  /** The vertical pager's own gesture, which waits while the carousel is swiped. */
  presentScrollGesture: NativeGesture;
  /** The capture is busy: nothing can be swiped or edited. */
  sendInProgress: boolean;
  /** Somebody is writing, and a finger that moves the cursor must not swipe. */
  captionInputVisible: boolean;
  editors: CaptionEditors;
}

/** Lays the captions to choose from over the captured photo or video; mount it inside the media square. */
export function CaptureOverlaysSection({
  mediaToUpload,
  captureOverlaysOpacity,
  overlayIndex,
  setOverlayIndex,
  sendInProgress,
  ...carousel
}: CaptureOverlaysSectionProps) {
  const opacity = useAnimatedStyle(() => ({ opacity: captureOverlaysOpacity.value }));
  const [stage] = useCaptureStage();
  const isTouchable = mediaToUpload !== null && stage !== HomeCaptureStage.PRECAPTURE && !sendInProgress;
  // A picked photo is moved and zoomed under the captions, so they leave it free.
  const coversMedia = mediaToUpload?.type !== MediaTypes.cameraRollImage;
  return (
    <TouchGate open={isTouchable} style={[styles.section, coversMedia && styles.covering]}>
      <Animated.View style={[styles.carousel, opacity]}>
        <OverlayFlatList
          {...carousel}
          currentOverlayIndex={overlayIndex}
          setCurrentOverlayIndex={setOverlayIndex}
        />
      </Animated.View>
    </TouchGate>
  );
}

const styles = StyleSheet.create({
  section: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingTop: 16 },
  covering: { top: 0 },
  carousel: { flexGrow: 1, flexShrink: 1 },
});
