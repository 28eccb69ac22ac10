import { useQuery } from '@tanstack/react-query';
import { DateTime } from 'luxon';
import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react';
import { createContextWithSelector } from '../core/createContextWithSelector';
import { onTimePassed } from '../core/onTimePassed';
import { useAuthState } from '../session/AuthProvider';
import { getStreak, isStreakOutdated, onStreakUpdated, type StreakRecord } from './streak';
import { totalMomentsSentCountOptions } from './totalMomentsSentCountOptions';

interface StreakState {
  /** Null while it loads, and for somebody without one. */
  streak: StreakRecord | null;
  loading: boolean;
}

interface StreakContextValue extends StreakState {
  /** The phone hears of the streak only with its first photo after a sign-in. */
  hasHeard: boolean;
}

const { Provider, useContextSelector, useContextValue, useContextGetter } =
  createContextWithSelector<StreakContextValue>({
    streak: null,
    loading: true,
    hasHeard: true,
  });

/** Follows the streak that the widget shows. */
export function StreakProvider({ children }: { children: ReactNode }) {
  const { authUserId } = useAuthState();
  const [state, setState] = useState<StreakState>({ streak: null, loading: true });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a sign-out forgets it, and the next user has their own.
  useEffect(() => {
    let isMounted = true;
    const load = async () => {
      const streak = await getStreak();
      if (isMounted) setState({ streak, loading: false });
    };
    load();
    const stop = onStreakUpdated(load);
    return () => {
      isMounted = false;
      stop();
    };
  }, [authUserId]);
  const { data: sentCount } = useQuery(totalMomentsSentCountOptions(authUserId));
  // Whoever has never sent anything has none.
  const hasHeard = state.streak !== null || sentCount === 0;
  return <Provider value={useMemo(() => ({ ...state, hasHeard }), [state, hasHeard])}>{children}</Provider>;
}

export const useStreak = () => useContextSelector(({ streak }) => streak);
/** For callbacks. */
export const useStreakGetter = useContextGetter;
export const useStreakLoading = () => useContextSelector(({ loading }) => loading);

/** When the server got the user's newest photo, from whichever phone, in milliseconds. The history tells it. */
export const LastPostContext = createContext(0);

/** For what stands below the history. The page may stay open past midnight. */
export function useIsStreakKnown(): boolean {
  const { streak, hasHeard } = useContextValue();
  const lastPostAt = useContext(LastPostContext);
  return useSyncExternalStore(
    onTimePassed,
    () => hasHeard && !isStreakOutdated(streak, lastPostAt, DateTime.now()),
  );
}
