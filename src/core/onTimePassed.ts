import { onAppStateChange } from './useAppState';

/** For what grows older by itself: runs each minute, and whenever people leave the app or come back. */
export function onTimePassed(run: () => void) {
  const timer = setInterval(run, 60_000);
  const stopFollowing = onAppStateChange(run);
  return () => {
    clearInterval(timer);
    stopFollowing();
  };
}
