import { useEffect, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

export function onAppStateChange(onChange: () => void) {
  const subscription = AppState.addEventListener('change', onChange);
  return () => subscription.remove();
}

/** For what looks different while the app is in the background. What only acts on it wants `useWhenActive`. */
export const useAppState = () => useSyncExternalStore(onAppStateChange, () => AppState.currentState);

/** Draws again as the app comes and goes only while that matters; until then the answer is no. */
export const useIsAppInFront = ({ matters }: { matters: boolean }) =>
  useSyncExternalStore(onAppStateChange, () => matters && AppState.currentState === 'active');

/** Runs at once and whenever people come back to the app, without drawing anything again. */
export function useWhenActive(run: () => void) {
  useEffect(() => {
    const runWhenActive = () => {
      if (AppState.currentState === 'active') run();
    };
    runWhenActive();
    return onAppStateChange(runWhenActive);
  }, [run]);
}
