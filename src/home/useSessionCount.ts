import { useCallback } from 'react';
import { cache } from '../core/stores/cache';
import { useWhenActive } from '../core/useAppState';
import { useAuthState } from '../session/AuthProvider';

/** Counts each start, sign-in and return to the app for the signed-in user. */
export function useSessionCount() {
  const { authUserId } = useAuthState();
  useWhenActive(
    useCallback(() => {
      if (authUserId) cache.incrementSessionCount(authUserId);
    }, [authUserId]),
  );
}
