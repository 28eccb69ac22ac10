/*
 * Shows one day above the calendar and leads it through opening, browsing and closing. DayZoom
 * first flies a picture out of the day's cell, then calls showContent, which reveals the pager and
 * fades in what stands around it. While the day is open, the pager and the strip share one
 * position value, and paging moves the focus on to another moment. The close button and the back
 * key try a flight back into the calendar and fall back to a fade, while a drag downwards goes
 * straight to the fade. Animations run on shared values; the phase decides which closings and
 * drags are accepted.
 */
import { type RefObject, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { TouchGate } from '../../native/TouchGate';
import { colors } from '../../ui/colors';
import { useBackButtonListener } from '../../ui/useBackButtonListener';
import { useDimensions } from '../../ui/useDimensions';
import type { MeasuredLayout } from '../../ui/useViewLayout';
import type { CalendarList } from '../calendar/Calendar';
import {
  useJournalingDispatch,
  useJournalingNavigatorSeed,
  useSetDayNavigatorOpen,
} from '../JournalingProvider';
import { DayZoom, type DayZoomHandle } from './DayZoom';
import { MomentPager } from './MomentPager';
import { MomentZoomOverlay } from './MomentZoomOverlay';
import { shouldCommitDismiss } from './pagerMotion';
import { ThumbnailScrubber } from './ThumbnailScrubber';
import { useFocusedMoment } from './useFocusedMoment';
import { useFollowedCalendar } from './useFollowedCalendar';
import { useSyncedPagerScrubber } from './useSyncedPagerScrubber';

interface Props {
  /**
   * Both the first moment in focus and the picture that flies out of the cell.
   */
  seedMoment: HistoryEntry;
  /** Where its day stands on the screen. */
  cellLayout: MeasuredLayout;
  calendarListRef: RefObject<CalendarList | null>;
  /**
   * Called when the flight back has ended, when a fade has run to its end, or when no moment is in
   * focus any more.
   */
  onDismissed: () => void;
}

/** A day that has opened out of the calendar, with all other days beside it. */
export function DayNavigator({ seedMoment, cellLayout, calendarListRef, onDismissed }: Props) {
  const seed = useJournalingNavigatorSeed();
  const dispatch = useJournalingDispatch();
  const { bottom } = useDimensions().insets;
  const [phase, setPhase] = useState<'opening' | 'open' | 'closing'>('opening');
  const zoom = useRef<DayZoomHandle>(null);

  const { focused, focusedIndex, focusOn } = useFocusedMoment(seed, seedMoment.canonical_uid);
  // The seed runs from the newest moment to the oldest, so those after the focused one are older:
  // with ten moments and index 3, olderCount is 10 - 1 - 3 = 6.
  const showMonth = useFollowedCalendar({
    calendar: calendarListRef,
    focused,
    olderCount: seed.length - 1 - focusedIndex,
  });

  /** Of the photos and the black behind them. */
  const contentOpacity = useSharedValue(0);
  /** Of everything around the photo in view. */
  const chromeProgress = useSharedValue(0);
  const containerOpacity = useSharedValue(1);
  // How far the finger has drawn the photo down. Drags upwards are clamped, so it doesn't go below
  // 0 during a drag.
  const dismissDy = useSharedValue(0);
  // Tells the gestures what the phase tells React, without waiting for a render. It turns true
  // only once the controls have faded in, and false as soon as close() begins.
  const isOpen = useSharedValue(false);

  const { position, pagerPanGesture, scrubberPanGesture, scrollToIndex } = useSyncedPagerScrubber({
    seed,
    focusedIndex,
    isOpen,
    onFocusChange: focusOn,
  });

  const setDayNavigatorOpen = useSetDayNavigatorOpen();
  useEffect(() => {
    setDayNavigatorOpen(true);
    return () => setDayNavigatorOpen(false);
  }, [setDayNavigatorOpen]);

  const isEmpty = focused === undefined;
  // With nothing in focus the component renders null, so no animation could end the day. The
  // parent is told from an effect because its state must not change during this render.
  useEffect(() => {
    if (isEmpty) onDismissed();
  }, [isEmpty, onDismissed]);

  // The content appears at once rather than fading, because DayZoom hides its own picture just
  // before calling this and the pager's photo takes over in the same place. Only the surroundings
  // fade. The animation callback runs on the UI thread, so setPhase has to be scheduled back, and
  // an interrupted fade leaves the phase as it was.
  const showContent = useCallback(() => {
    contentOpacity.value = 1;
    const easing = Easing.inOut(Easing.ease);
    chromeProgress.value = withTiming(1, { duration: 200, easing }, (finished) => {
      if (!finished) return;
      isOpen.value = true;
      scheduleOnRN(setPhase, 'open');
    });
  }, [contentOpacity, chromeProgress, isOpen]);

  const fadeOut = useCallback(() => {
    containerOpacity.value = withTiming(0, { duration: 250 }, (finished) => {
      if (finished) scheduleOnRN(onDismissed);
    });
  }, [containerOpacity, onDismissed]);

  const focusedUid = focused?.canonical_uid;
  const standForDay = useCallback(() => {
    if (focusedUid) dispatch({ type: 'setAsTopMoment', uid: focusedUid });
  }, [focusedUid, dispatch]);

  // Any phase but 'open' is turned away, so a second press can't start a second flight. The
  // promise resolves when the flight begins, not when it lands: by then DayZoom's picture covers
  // the photo, the content can vanish at once, and DayZoom's onClose ends the day. If there is no
  // cell or picture to fly with, or no handle, the whole layer fades instead.
  const close = useCallback(async () => {
    if (phase !== 'open' || !focused) return;
    setPhase('closing');
    isOpen.value = false;
    chromeProgress.value = withTiming(0, { duration: 100 });
    standForDay();
    const isFlying = await zoom.current?.flyBack(focused, showMonth);
    if (isFlying) contentOpacity.value = 0;
    else fadeOut();
  }, [phase, focused, isOpen, chromeProgress, standForDay, showMonth, contentOpacity, fadeOut]);

  /** A hasty back key is answered as soon as the day has opened. */
  const closesOnceOpen = useRef(false);
  useEffect(() => {
    if (phase === 'open' && closesOnceOpen.current) close();
  }, [phase, close]);
  useBackButtonListener(
    useCallback(() => {
      // Noted before the call, since close() does nothing while the day is still opening; the
      // effect above then repeats it once the phase is 'open'.
      closesOnceOpen.current = true;
      close();
      return true;
    }, [close]),
  );

  const gesture = useMemo(() => {
    const commitDismiss = () => {
      standForDay();
      fadeOut();
    };
    // Needs 10 points downwards to start and gives up after 10 points sideways, which leaves
    // horizontal movement to the pager. In the race below, the first of the two to activate
    // cancels the other.
    const dismissPan = Gesture.Pan()
      .enabled(phase === 'open')
      .activeOffsetY(10)
      .failOffsetX([-10, 10])
      .onStart(() => {
        chromeProgress.value = withTiming(0, { duration: 100 });
      })
      .onUpdate(({ translationY }) => {
        dismissDy.value = Math.max(0, translationY);
      })
      .onEnd(({ translationY, velocityY }, isLetGo) => {
        // A cancelled gesture also ends here, with isLetGo false, and must bring the photo back.
        // On a dismissal dismissDy stays as it is, so the photo fades where the finger left it.
        if (isLetGo && shouldCommitDismiss(translationY, velocityY)) {
          scheduleOnRN(commitDismiss);
          return;
        }
        dismissDy.value = withSpring(0, { duration: 300, dampingRatio: 1 });
        chromeProgress.value = withTiming(1, { duration: 150 });
      });
    return Gesture.Race(dismissPan, pagerPanGesture);
  }, [phase, standForDay, fadeOut, chromeProgress, dismissDy, pagerPanGesture]);

  const container = useAnimatedStyle(() => ({ opacity: containerOpacity.value }));
  const content = useAnimatedStyle(() => ({ opacity: contentOpacity.value }));
  const strip = useAnimatedStyle(() => ({ opacity: chromeProgress.value }));

  // Has to stay below every hook, as their number and order must not differ between renders.
  if (!focused) return null;
  return (
    <Animated.View style={[styles.layer, container]}>
      <GestureDetector gesture={gesture}>
        <Animated.View style={[styles.content, content]}>
          <MomentPager
            seed={seed}
            position={position}
            focusedUid={focusedUid}
            videoPlaybackEnabled={phase === 'open'}
            dismissDy={dismissDy}
            chromeProgress={chromeProgress}
          />
          <Animated.View style={[styles.strip, { bottom: bottom + 24 }, strip]}>
            <ThumbnailScrubber
              seed={seed}
              position={position}
              panGesture={scrubberPanGesture}
              onThumbPress={scrollToIndex}
            />
          </Animated.View>
        </Animated.View>
      </GestureDetector>
      <MomentZoomOverlay progress={chromeProgress} moment={focused} onClose={close} />
      <TouchGate open={phase !== 'open'} style={styles.zoom}>
        <DayZoom
          ref={zoom}
          moment={seedMoment}
          cellLayout={cellLayout}
          isClosing={phase === 'closing'}
          onOpen={showContent}
          onClose={onDismissed}
        />
      </TouchGate>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 20, elevation: 20 },
  content: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: colors.BLACK },
  strip: { position: 'absolute', left: 0, right: 0 },
  zoom: { ...StyleSheet.absoluteFill, zIndex: 30, elevation: 30 },
});
