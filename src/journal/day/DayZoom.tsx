/*
 * Carries a single picture between a calendar cell and the place of the open photo. On mount it
 * flies out by itself and reports through onOpen, at the latest when a picture that failed to load
 * in time is given up. For the way back the parent calls flyBack, which scrolls the calendar,
 * finds the cell, swaps the picture and only then starts the flight, whose end reaches the parent
 * through onClose. Between the two flights the layer stays mounted but fully transparent.
 */
import { type Ref, useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { delay } from '../../core/async';
import { getCdnDownloadUrl } from '../../media/cdn';
import { ImageZoom, type ImageZoomHandle } from '../../media/zoom/ImageZoom';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { colors } from '../../ui/colors';
import type { MeasuredLayout } from '../../ui/useViewLayout';
import { DAY_BORDER_RADIUS } from '../calendar/calendarMetrics';
import { useDayCellRegistry } from '../calendar/DayCellRegistryProvider';
import { toDayKey } from '../store/dateKeys';
import { getMomentDay } from '../store/getMomentDay';
import { PAGE_BORDER_RADIUS, PAGE_LAYOUT } from './dayMetrics';

/** A picture that takes longer keeps nobody waiting: its day opens or closes without a flight. */
const PICTURE_TIMEOUT = 500;
/** A calendar that has just jumped to another month draws it within some of these. */
const DRAWING_MS = 50;
/**
 * Six tries with 50 ms before each make at least 300 ms before a cell counts as missing.
 */
const DRAWINGS = 6;

export interface DayZoomHandle {
  /** Lets the moment fly into its day. Answers false when it can't: then nothing moves. */
  flyBack(moment: HistoryEntry, showMonth: () => void): Promise<boolean>;
}

interface Props {
  ref: Ref<DayZoomHandle>;
  moment: HistoryEntry;
  cellLayout: MeasuredLayout;
  isClosing: boolean;
  /** The photo stands where the open day has it. */
  onOpen: () => void;
  onClose: () => void;
}

/** The photo on its way between the calendar and the open day. */
export function DayZoom({ ref, moment, cellLayout, isClosing, onOpen, onClose }: Props) {
  const { measureDayCell } = useDayCellRegistry();
  const zoom = useRef<ImageZoomHandle>(null);
  const progress = useSharedValue(0);
  const opacity = useSharedValue(1);
  const [source, setSource] = useState({
    imageUrl: getCdnDownloadUrl(moment.thumbnail_url),
    thumbnailLayout: cellLayout,
  });
  // The last URL that finished loading; undefined means that no picture has arrived yet, which the
  // opening timer relies on.
  const loadedUrl = useRef<string>(undefined);
  const onLoaded = useRef<() => void>(undefined);

  const hasOpened = useRef(false);
  // Reached from the end of the flight and from the timer, so the guard keeps onOpen from running
  // twice when both happen.
  const open = useCallback(() => {
    if (hasOpened.current) return;
    hasOpened.current = true;
    opacity.value = 0;
    onOpen();
  }, [opacity, onOpen]);
  useEffect(() => {
    // A picture that has loaded within 500 ms is left to finish its flight, and onOpenComplete
    // opens the day instead.
    const timer = setTimeout(() => loadedUrl.current === undefined && open(), PICTURE_TIMEOUT);
    return () => clearTimeout(timer);
  }, [open]);

  async function findCell(day: HistoryEntry) {
    const key = toDayKey(getMomentDay(day));
    // The wait comes before the measuring, so that a calendar just told to jump has time to draw.
    // A failed measurement means another round, and the sixth failure answers null.
    for (let drawing = 1; ; drawing++) {
      await delay(DRAWING_MS);
      try {
        return await measureDayCell(key);
      } catch {
        if (drawing === DRAWINGS) return null;
      }
    }
  }

  async function showPicture(imageUrl: string, thumbnailLayout: MeasuredLayout) {
    // The first resolve wins and later ones have no effect. The listener is set before the source
    // changes, so that no load event can slip past it.
    const isShown = new Promise<boolean>((resolve) => {
      onLoaded.current = () => resolve(true);
      // It can be the very picture that is there already.
      if (loadedUrl.current === imageUrl) requestAnimationFrame(() => resolve(true));
      setTimeout(() => resolve(false), PICTURE_TIMEOUT);
    });
    setSource({ imageUrl, thumbnailLayout });
    return isShown;
  }

  useImperativeHandle(ref, () => ({
    async flyBack(day, showMonth) {
      showMonth();
      const cell = await findCell(day);
      // Both checks come before anything visible changes, so on false the open day still stands
      // there for the caller to fade.
      if (!cell || !(await showPicture(getCdnDownloadUrl(day.thumbnail_url), cell))) return false;
      // The picture is put at its open end and made visible before close(), so the flight starts
      // from where the photo stands.
      progress.value = 1;
      opacity.value = 1;
      zoom.current?.close();
      return true;
    },
  }));

  const layer = useAnimatedStyle(() => ({ opacity: opacity.value }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, layer]}>
      <ImageZoom
        {...source}
        ref={zoom}
        targetLayout={PAGE_LAYOUT}
        progress={progress}
        openAnimation="spring"
        closeAnimation="spring"
        thumbnailBorderRadius={DAY_BORDER_RADIUS}
        targetBorderRadius={PAGE_BORDER_RADIUS}
        backdropColor={colors.BLACK}
        suppressOpenAnimation={isClosing}
        disableBackdropPress
        onOpenComplete={open}
        onClose={onClose}
        onImageLoaded={() => {
          loadedUrl.current = source.imageUrl;
          onLoaded.current?.();
        }}
      />
    </Animated.View>
  );
}
