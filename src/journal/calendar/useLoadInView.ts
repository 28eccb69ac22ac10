import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import type { ViewToken } from 'react-native';
import { observeConnection } from '../../native/network';
import { useJournalingMonths, useLoadCalendarMonth } from '../JournalingProvider';
import type { JournalingMonth } from '../store/journalingState';

/** So many older months are there before they come into view. */
const LOADED_AHEAD = 3;

/** Loads the months that people look at. Gives the function to which the list reports what is in view. */
export function useLoadInView() {
  const months = useJournalingMonths();
  const load = useLoadCalendarMonth();
  const latest = useRef({ months, load });
  latest.current = { months, load };
  const inView = useRef({ first: 0, end: 0 });
  const listInView = useCallback(
    () => latest.current.months.slice(inView.current.first, inView.current.end),
    [],
  );

  // The list reports nothing when a month that stays in view failed, or is empty again in another time zone.
  useFocusEffect(
    useCallback(
      () => observeConnection((isConnected) => isConnected && listInView().forEach(load)),
      [listInView, load],
    ),
  );

  // The list refuses another function later on.
  return useCallback(
    ({ viewableItems }: { viewableItems: ViewToken<JournalingMonth>[] }) => {
      const indices = viewableItems.map(({ index }) => index ?? 0);
      if (indices.length === 0) return;
      inView.current = { first: Math.min(...indices), end: Math.max(...indices) + 1 + LOADED_AHEAD };
      listInView().forEach(latest.current.load);
    },
    [listInView],
  );
}
