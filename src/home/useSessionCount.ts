import { useEffect } from 'react';
import { cache } from '../core/stores/cache';
import { useAppState } from '../core/useAppState';
import { useAuthState } from '../session/AuthProvider';

/** Counts each start, sign-in and return to the app for the signed-in user. */
export function useSessionCount() {
  const { authUserId } = useAuthState();
  const appState = useAppState();
  useEffect(() => {
    if (appState === 'active' && authUserId) cache.incrementSessionCount(authUserId);
  }, [appState, authUserId]);
}
