// Stand-in: it holds no streak.
import type { ReactNode } from 'react';

export const StreakProvider = ({ children }: { children: ReactNode }) => children;
