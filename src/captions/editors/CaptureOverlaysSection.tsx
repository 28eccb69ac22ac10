import { StyleSheet } from 'react-native';
import type { NativeGesture } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { TouchGate } from '../../native/TouchGate';
import type { RemoteConfigOverlayItem } from '../catalogue/overlayCatalogue';
import { OverlayFlatList } from './OverlayFlatList';
import type { CaptionEditors } from './OverlayItemDisplay';

interface CaptureOverlaysSectionProps {
  /** Whether the captions can be swiped and edited. */
  isOpen: boolean;
  /** Whether a finger beside a caption is for the captions, too, and not for the photo. */
  coversMedia: boolean;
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
  /** Somebody is writing, and a finger that moves the cursor must not swipe. */
  captionInputVisible: boolean;
  editors: CaptionEditors;
}

/** Lays the captions to choose from over the captured photo or video; mount it inside the media square. */
export function CaptureOverlaysSection({
  isOpen,
  coversMedia,
  captureOverlaysOpacity,
  overlayIndex,
  setOverlayIndex,
  ...carousel
}: CaptureOverlaysSectionProps) {
  const opacity = useAnimatedStyle(() => ({ opacity: captureOverlaysOpacity.value }));
  return (
    <TouchGate open={isOpen} style={[styles.section, coversMedia && styles.covering]}>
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
