// Stand-in: it counts no emojis.
import type { ReactNode } from 'react';

export const EmojiFrequencyProvider = ({ children }: { children: ReactNode }) => children;
