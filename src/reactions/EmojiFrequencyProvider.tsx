import { createContext, type ReactNode, useContext, useEffect, useMemo, useRef, useState } from 'react';
import { fetchRemoteConfigPromise } from '../core/remoteConfig/service';
import { useAuthState } from '../session/AuthProvider';
import { openEmojiHabits } from './openEmojiHabits';
import { getDefaultReactions, rankReactions } from './rankReactions';
import { quickReactionParams } from './remoteValues';

interface EmojiFrequencyContextValue {
  /** The best emojis at this moment. */
  getRankedReactions: (count: number) => string[];
  /** Counts a choice: 1 from a list that was opened for it, 0.5 by a quick tap. */
  incrementEmojiUsage: (emoji: string, weight?: number) => Promise<void>;
  isEmojiDataReady: boolean;
}

const EmojiFrequencyContext = createContext<EmojiFrequencyContextValue | null>(null);

/** Learns what the signed-in user reacts with. A pick draws nothing again: readers ask when they draw. */
export function EmojiFrequencyProvider({ children }: { children: ReactNode }) {
  const { authUserId } = useAuthState();
  const habits = useMemo(() => openEmojiHabits(authUserId), [authUserId]);
  const [loadedHabits, setLoadedHabits] = useState<typeof habits>();

  const [initialConfig] = useState(quickReactionParams);
  const configRef = useRef(initialConfig);
  const [isConfigLoaded, setConfigLoaded] = useState(false);

  useEffect(() => {
    fetchRemoteConfigPromise.then(() => {
      configRef.current = quickReactionParams();
      setConfigLoaded(true);
    });
  }, []);

  useEffect(() => {
    if (!authUserId) return;
    let isCurrent = true;
    habits.load().then(() => {
      if (isCurrent) setLoadedHabits(habits);
    });
    return () => {
      isCurrent = false;
    };
  }, [habits, authUserId]);

  const isEmojiDataReady = isConfigLoaded && loadedHabits === habits;
  const value = useMemo<EmojiFrequencyContextValue>(
    () => ({
      getRankedReactions(count) {
        const config = configRef.current;
        return config.suggestions_enabled
          ? rankReactions({ ...habits.getHabits(), config, now: Date.now() }, count)
          : getDefaultReactions(config, count);
      },
      incrementEmojiUsage: (emoji, weight = 1) => habits.pick(emoji, weight),
      isEmojiDataReady,
    }),
    [habits, isEmojiDataReady],
  );
  return <EmojiFrequencyContext.Provider value={value}>{children}</EmojiFrequencyContext.Provider>;
}

/**
 * `frozenRanking` holds the best `count` emojis from when the component first drew, so that no button moves
 * under a finger. To rank anew, mount it under another key.
 */
export function useEmojiFrequency(count?: number) {
  const value = useContext(EmojiFrequencyContext);
  if (!value) throw new Error('useEmojiFrequency must be used within an EmojiFrequencyProvider');
  const [frozenRanking] = useState(() => (count === undefined ? [] : value.getRankedReactions(count)));
  return { ...value, frozenRanking };
}
