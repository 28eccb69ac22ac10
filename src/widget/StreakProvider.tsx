import { useQuery } from '@tanstack/react-query';
import { type ReactNode, useEffect, useMemo, useState } from 'react';
import { createContextWithSelector } from '../core/createContextWithSelector';
import { useAuthState } from '../session/AuthProvider';
import { getStreak, onStreakUpdated, type StreakRecord } from './streak';
import { totalMomentsSentCountOptions } from './totalMomentsSentCountOptions';

interface StreakState {
  /** Null while it loads, and for somebody without one. */
  streak: StreakRecord | null;
  loading: boolean;
}

interface StreakContextValue extends StreakState {
  /** The phone hears of the streak only with its first photo after a sign-in. */
  isKnown: boolean;
}

const { Provider, useContextSelector, useContextGetter } = createContextWithSelector<StreakContextValue>({
  streak: null,
  loading: true,
  isKnown: true,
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
  const isKnown = state.streak !== null || sentCount === 0;
  return <Provider value={useMemo(() => ({ ...state, isKnown }), [state, isKnown])}>{children}</Provider>;
}

export const useStreak = () => useContextSelector(({ streak }) => streak);
/** For callbacks. */
export const useStreakGetter = useContextGetter;
export const useIsStreakKnown = () => useContextSelector(({ isKnown }) => isKnown);
export const useStreakLoading = () => useContextSelector(({ loading }) => loading);
