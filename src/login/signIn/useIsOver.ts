import { useCallback, useEffect, useRef } from 'react';
import { getCurrentUser } from '../../native/auth';

/**
 * For a page that signs in: whether people have left it, or are signed in already. What it began then ends without a
 * word, or a late answer would take them out of the account that they chose instead. Who comes back gets a new page.
 */
export function useIsOver(isCurrentLoginScreen: boolean) {
  const isInFront = useRef(false);
  useEffect(() => {
    isInFront.current = isCurrentLoginScreen;
    return () => {
      isInFront.current = false;
    };
  }, [isCurrentLoginScreen]);
  return useCallback(() => !isInFront.current || getCurrentUser() !== null, []);
}
