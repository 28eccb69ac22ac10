/*
 * Shows the calendar and lays the day navigator over it once a photo is pressed. The pressed
 * moment and the place of its cell are kept together as one state, which also shuts the touch gate
 * around the calendar. Dismissing the navigator or leaving the screen clears that state.
 */
import { useFocusEffect } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { HistoryEntry } from '../moments/store/historyEntry';
import { TouchGate } from '../native/TouchGate';
import type { JournalingStackParamList } from '../navigation/routes';
import { SAFE_AREA_TOP_EDGE_ONLY } from '../ui/useDimensions';
import type { MeasuredLayout } from '../ui/useViewLayout';
import { Calendar, type CalendarList } from './calendar/Calendar';
import { DayCellRegistryProvider } from './calendar/DayCellRegistryProvider';
import { DayNavigator } from './day/DayNavigator';
import { useRecountMoments } from './JournalingProvider';

interface DayNavigatorOpening {
  moment: HistoryEntry;
  /** Where its day stands on the screen. */
  layout: MeasuredLayout;
}

/** The calendar, and above it the day that was opened. */
export function JournalingContent({
  route,
  navigation,
}: StackScreenProps<JournalingStackParamList, 'JournalingHome'>) {
  // Shared with DayNavigator, which gets the same list to work with while it lies above the
  // calendar.
  const calendar = useRef<CalendarList>(null);
  const [opening, setOpening] = useState<DayNavigatorOpening | null>(null);
  const close = useCallback(() => setOpening(null), []);
  const recountMoments = useRecountMoments();
  // The callback has to be memoised, since useFocusEffect runs again whenever it changes. A new
  // one on each render would call the cleanup and close the day just opened.
  useFocusEffect(
    useCallback(() => {
      recountMoments();
      return close;
    }, [recountMoments, close]),
  );

  const resetToBase = route.params?.resetToBase;
  useEffect(() => {
    if (!resetToBase) return;
    calendar.current?.scrollToOffset({ offset: 0, animated: true });
    // Clearing the parameter runs the effect once more, which then returns early. If it stayed
    // set, a later request with the same value would change nothing and the list wouldn't scroll.
    navigation.setParams({ resetToBase: undefined });
  }, [resetToBase, navigation]);

  // The useCallback inside this JSX is a hook like the others, so no early return may be placed
  // above it.
  return (
    <SafeAreaView edges={SAFE_AREA_TOP_EDGE_ONLY} style={styles.fill}>
      <DayCellRegistryProvider>
        <TouchGate open={opening === null} style={styles.fill}>
          <Calendar
            ref={calendar}
            onPhotoPress={useCallback((moment, layout) => setOpening({ moment, layout }), [])}
          />
        </TouchGate>
        {opening && (
          <DayNavigator
            seedMoment={opening.moment}
            cellLayout={opening.layout}
            calendarListRef={calendar}
            onDismissed={close}
          />
        )}
      </DayCellRegistryProvider>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
