// Stand-in: the day navigator never opens, and nobody files the user's moments by their days.
import type { ReactNode } from 'react';
import type { HistoryEntry } from '../moments/store/historyEntry';

/** The user's own moments that came after the journal was loaded. */
export interface JournalingAction {
  type: 'newerMomentsArrived';
  moments: HistoryEntry[];
}

const dispatch = (_: JournalingAction) => {};

export const JournalingProvider = ({ children }: { children: ReactNode }) => children;
export const useIsDayNavigatorOpen = () => false;
export const useJournalingDispatch = () => dispatch;
