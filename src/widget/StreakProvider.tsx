import { type ReactNode, useEffect, useState } from 'react';
import { createContextWithSelector } from '../core/createContextWithSelector';
import { useAuthState } from '../session/AuthProvider';
import { getStreak, onStreakUpdated, type StreakRecord } from './streak';

interface StreakState {
  /** Null while it loads, and for somebody without one. */
  streak: StreakRecord | null;
  loading: boolean;
}

const { Provider, useContextSelector, useContextGetter } = createContextWithSelector<StreakState>({
  streak: null,
  loading: true,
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
  return <Provider value={state}>{children}</Provider>;
}

export const useStreak = () => useContextSelector(({ streak }) => streak);
/** For callbacks. */
export const useStreakGetter = useContextGetter;
export const useStreakLoading = () => useContextSelector(({ loading }) => loading);
