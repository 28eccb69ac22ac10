/*
 * Lays the months out in an upside-down list, newest first in the data and lowest on the screen.
 * Offsets computed from the month heights, plus the measured height of what lies below the
 * calendar, tell the list where each month is without rendering it. The same numbers decide
 * whether it must scroll on opening to bring the newest month's title into view. What is drawn and
 * what `getOffsets` adds up must therefore agree.
 */
import type { DateTime } from 'luxon';
import { type RefObject, useCallback, useLayoutEffect, useMemo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { NAV_BAR_RESERVED_HEIGHT } from '../../navigation/navBarMetrics';
import { useIsLookedAt } from '../../navigation/useIsLookedAt';
import { BottomInsetPlaceholder } from '../../ui/BottomInsetPlaceholder';
import { HEADER_HEIGHT, useDimensions } from '../../ui/useDimensions';
import { getActiveRewindEvent } from '../getActiveRewindEvent';
import { useJournalingMonths } from '../JournalingProvider';
import { JournalRewindBanner } from '../rewind/JournalRewindBanner';
import type { JournalingMonth } from '../store/journalingState';
import { useToday } from '../store/useToday';
import { CALENDAR_PADDING, MONTH_WIDTH } from './calendarMetrics';
import { DottedSeparator, SEPARATOR_HEIGHT } from './DottedSeparator';
import type { OpenDay } from './days/MomentPreview';
import { FirstBrivetAnchor } from './FirstBrivet';
import { Month } from './Month';
import { getMonthHeight } from './monthCard';
import { SingleMonthPlaceholder } from './SingleMonthPlaceholder';
import { StatsFooter } from './StatsFooter';
import { useCalendarRenderInputs } from './useCalendarRenderInputs';
import { useLoadInView } from './useLoadInView';

export type CalendarList = FlatList<JournalingMonth>;

interface Props {
  ref: RefObject<CalendarList | null>;
  onPhotoPress: OpenDay;
}

/** All months since the user joined, the current one at the bottom, where the calendar opens. */
export function Calendar({ ref, onPhotoPress }: Props) {
  const today = useToday();
  const months = useJournalingMonths();
  const inputs = useCalendarRenderInputs(today);
  const loadInView = useLoadInView();
  // Height of the list's header, which lies at the bottom of the screen. It is 0 until the first
  // layout.
  const [belowHeight, setBelowHeight] = useState(0);

  const offsets = useMemo(() => getOffsets(months), [months]);
  // Passes 0 until both the header is measured and a month exists, so that no scroll is worked out
  // from half the height.
  useTitleInView(ref, belowHeight && months[0] ? belowHeight + getMonthHeight(months[0]) : 0);
  // The separator stands above its month, on the side of the older one. The condition must match
  // the one in `getOffsets`, or every month after the mismatch is misplaced.
  const renderMonth = useCallback(
    ({ item, index }: { item: JournalingMonth; index: number }) => (
      <View>
        {(index < months.length - 1 || index === 0) && <DottedSeparator mirrored={index % 2 === 0} />}
        <Month month={item} inputs={inputs} today={today} onPhotoPress={onPhotoPress} />
      </View>
    ),
    [months.length, inputs, today, onPhotoPress],
  );

  return (
    <FlatList
      ref={ref}
      inverted
      data={months}
      keyExtractor={({ year, month }) => `${year}-${month}`}
      renderItem={renderMonth}
      getItemLayout={(_, index) => {
        // `offsets` has one entry more than there are months, so the next entry marks where this
        // one ends. The list doesn't add its header to these numbers, hence `belowHeight`.
        const offset = offsets[index] ?? 0;
        return { index, offset: belowHeight + offset, length: (offsets[index + 1] ?? offset) - offset };
      }}
      initialNumToRender={2}
      maxToRenderPerBatch={1}
      windowSize={5}
      viewabilityConfig={VIEWABILITY}
      onViewableItemsChanged={loadInView}
      ListHeaderComponent={
        <View onLayout={({ nativeEvent }) => setBelowHeight(nativeEvent.layout.height)}>
          {months.length > 0 && <BelowCalendar today={today} />}
          <BottomInsetPlaceholder />
          <View style={styles.navBarRoom} />
        </View>
      }
      ListFooterComponent={months.length > 0 ? <AboveCalendar today={today} count={months.length} /> : null}
      showsVerticalScrollIndicator={false}
      style={StyleSheet.absoluteFill}
      contentContainerStyle={styles.content}
    />
  );
}

/** On a short phone the calendar opens with its lower end out of view, rather than the name of the month. */
function useTitleInView(list: Props['ref'], titleOffset: number) {
  const { appHeight, insets } = useDimensions();
  // How far the title would lie under the header or beyond the top edge. With a title offset of
  // 700, a header of 60, an inset of 40 and a screen of 760, 40 are hidden and the list scrolls by
  // 40.
  const hidden = titleOffset + HEADER_HEIGHT + insets.top - appHeight;
  const isHidden = hidden > 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: later changes must not move what people look at.
  useLayoutEffect(() => {
    // Offset 0 is the bottom of an inverted list, so a positive offset moves towards older months.
    // Before paint and without animation, nobody sees the jump.
    if (isHidden) list.current?.scrollToOffset({ offset: hidden, animated: false });
  }, [isHidden]);
}

/**
 * Kept outside the component because `FlatList` doesn't accept a viewability config that changes
 * between renders.
 */
const VIEWABILITY = { itemVisiblePercentThreshold: 10 };

/** Where each month begins, measured from the newest, and where the oldest ends. */
function getOffsets(months: readonly JournalingMonth[]): number[] {
  // A running sum. Two months of 300 and 350 with a separator of 31.482 give 0, 331.482 and
  // 681.482: the older month has no separator above it.
  const offsets = [0];
  months.forEach((month, index) => {
    // The oldest month goes without, since `FirstBrivetAnchor` ends in a line of its own. A lone
    // month needs one, as the placeholder above it ends in a card.
    const separator = index < months.length - 1 || index === 0 ? SEPARATOR_HEIGHT : 0;
    offsets.push((offsets[index] ?? 0) + getMonthHeight(month) + separator);
  });
  return offsets;
}

/**
 * The separator over the newest month is mirrored, so the next one down is not. With a banner in
 * between, the footer's separator is the second below and is mirrored again.
 */
function BelowCalendar({ today }: { today: DateTime }) {
  const isLookedAt = useIsLookedAt();
  // The offer begins and ends at any hour, so it is looked up anew whenever people come back.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  const rewind = useMemo(() => getActiveRewindEvent(), [today, isLookedAt]);
  return (
    <>
      {rewind && (
        <>
          <DottedSeparator mirrored={false} />
          <JournalRewindBanner event={rewind} />
        </>
      )}
      <DottedSeparator mirrored={rewind !== null} />
      <StatsFooter today={today} />
    </>
  );
}

/**
 * `count` is at least 1 here, as the list leaves this part out while there are no months.
 */
const AboveCalendar = ({ today, count }: { today: DateTime; count: number }) =>
  count === 1 ? <SingleMonthPlaceholder today={today} /> : <FirstBrivetAnchor today={today} />;

const styles = StyleSheet.create({
  // The list is upside down: its bottom is the top of the screen.
  content: { alignSelf: 'center', width: MONTH_WIDTH, paddingBottom: CALENDAR_PADDING + HEADER_HEIGHT },
  navBarRoom: { height: CALENDAR_PADDING + NAV_BAR_RESERVED_HEIGHT },
});
