/*
 * Keeps a horizontal list of captions and the parent's current index in step, in both directions.
 * A swipe writes its position to a shared value and, once another page is clearly in view, reports
 * that page to the parent. An index changed from outside makes the list jump there. A ref with the
 * last index known to both sides tells the two cases apart, so that neither answers the other.
 */
import { type ComponentProps, memo, useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import type { FlatList } from 'react-native';
import { StyleSheet } from 'react-native';
import { Gesture, GestureDetector, type NativeGesture } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedScrollHandler,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { dismissKeyboard } from '../../native/keyboard';
import { useScrollAtRest } from '../../native/scrollAtRest';
import { TouchGate } from '../../native/TouchGate';
import { useDimensions } from '../../ui/useDimensions';
import type { RemoteConfigOverlayItem } from '../catalogue/overlayCatalogue';
import { CarouselGesture } from './carouselGesture';
import { type CaptionEditors, OverlayItemDisplay } from './OverlayItemDisplay';

interface OverlayFlatListProps {
  overlayItems: RemoteConfigOverlayItem[];
  currentOverlayIndex: number;
  setCurrentOverlayIndex: (index: number) => void;
  /**
   * Written here at each scroll event: 1.5 is halfway between the second page and the third.
   */
  overlayScrollProgress: SharedValue<number>;
  presentScrollGesture: NativeGesture;
  captionInputVisible: boolean;
  editors: CaptionEditors;
}

/** A page is in view from the moment it shows this much more than half of itself. */
const MARGIN = 0.01;

/** One caption a page, to swipe through. */
export const OverlayFlatList = memo(function OverlayFlatList({
  overlayItems,
  currentOverlayIndex,
  setCurrentOverlayIndex,
  overlayScrollProgress,
  presentScrollGesture,
  captionInputVisible,
  editors,
}: OverlayFlatListProps) {
  const { cameraWidth } = useDimensions();
  const list = useRef<FlatList<RemoteConfigOverlayItem>>(null);

  // The page last reported to the parent or jumped to on its behalf.
  const shownIndex = useRef(currentOverlayIndex);
  const show = useCallback(
    (index: number) => {
      // After a jump from outside the scroll handler reports the same page again, and that ends
      // here. For a new page the ref is set before the parent hears of it; otherwise the effect
      // below would take the swipe for an outside change and jump in the middle of it.
      if (index === shownIndex.current) return;
      shownIndex.current = index;
      setCurrentOverlayIndex(index);
    },
    [setCurrentOverlayIndex],
  );
  // Reached with a different index only when the parent chose it. It runs before the screen is
  // painted and without animation, so the old page isn't seen under the new index.
  useLayoutEffect(() => {
    if (currentOverlayIndex === shownIndex.current) return;
    shownIndex.current = currentOverlayIndex;
    list.current?.scrollToOffset({ offset: currentOverlayIndex * cameraWidth, animated: false });
  }, [currentOverlayIndex, cameraWidth]);

  // The scroll handler's own memory of the page, so that it calls over to the JS thread once for a
  // change and not at each event.
  const nearestPage = useSharedValue(currentOverlayIndex);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    const progress = contentOffset.x / cameraWidth;
    overlayScrollProgress.value = progress;
    const page = Math.round(progress);
    // From page 1, a progress of 1.505 rounds to 2 but is 0.495 away from it, so nothing changes
    // yet; at 1.52 it is 0.48 away and page 2 is reported. On the way back it has to fall to 1.49,
    // which keeps a finger resting at the middle from flipping between the two.
    if (page === nearestPage.value || Math.abs(progress - page) > 0.5 - MARGIN) return;
    nearestPage.value = page;
    scheduleOnRN(show, page);
  });

  // The vertical pager waits for this gesture, and a swipe goes on when the finger leaves the
  // list. The detector and the context below have to get the same object, which the memo keeps
  // between renders.
  const gesture = useMemo(
    () => Gesture.Native().blocksExternalGesture(presentScrollGesture).shouldCancelWhenOutside(false),
    [presentScrollGesture],
  );
  const paging = useScrollAtRest({
    horizontal: true,
    snapInterval: cameraWidth,
    onDragStart: dismissKeyboard,
  });

  // Offsets follow from the width alone: at a width of 400, page 3 starts at 1200. That lets the
  // list open at any index without measuring. The current index is also passed as extraData,
  // because the items stay the same when it changes and the pages would not learn whether they are
  // in view.
  return (
    <CarouselGesture value={gesture}>
      <GestureDetector gesture={gesture}>
        <Animated.FlatList
          {...paging}
          ref={list}
          horizontal
          showsHorizontalScrollIndicator={false}
          style={{ width: cameraWidth }}
          scrollEnabled={!captionInputVisible}
          keyboardShouldPersistTaps="handled"
          onScroll={onScroll}
          scrollEventThrottle={1}
          data={overlayItems}
          keyExtractor={({ overlayId }) => overlayId}
          getItemLayout={(_, index) => ({ length: cameraWidth, offset: cameraWidth * index, index })}
          initialScrollIndex={currentOverlayIndex}
          initialNumToRender={1}
          // All of them: a jump to one that isn't drawn yet would end at another.
          windowSize={2 * overlayItems.length + 1}
          extraData={currentOverlayIndex}
          renderItem={({ item, index }) => (
            <Page item={item} editors={editors} isInView={index === currentOverlayIndex} />
          )}
        />
      </GestureDetector>
    </CarouselGesture>
  );
});

/** Isn't drawn again when another caption comes or goes. */
const Page = memo(function Page({
  isInView,
  ...caption
}: ComponentProps<typeof OverlayItemDisplay> & { isInView: boolean }) {
  // Has to be the width that the list snaps and counts its offsets by, or pages and indexes would
  // drift apart.
  const { cameraWidth } = useDimensions();
  return (
    // A key or a screen reader that got to a caption beside the one in view would scroll it there.
    <TouchGate open={isInView} style={[styles.page, { width: cameraWidth }]}>
      <OverlayItemDisplay {...caption} />
    </TouchGate>
  );
});

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 16 },
});
