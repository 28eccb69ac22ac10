// Stand-in: it holds no song.
import type { ReactNode } from 'react';

export const MusicCaptionProvider = ({ children }: { children: ReactNode }) => children;
