// Stand-in: the day navigator never opens.
import type { ReactNode } from 'react';

export const JournalingProvider = ({ children }: { children: ReactNode }) => children;
export const useIsDayNavigatorOpen = () => false;
