import { type ReactNode, useCallback, useMemo, useState } from 'react';
import { createContextWithSelector } from '../core/createContextWithSelector';

/** Which page of the home screen shows. */
export type CurrentScreen = 'camera' | 'history' | 'gallery' | 'capture' | 'login';

interface CurrentScreenState {
  currentScreen: CurrentScreen;
  setCurrentScreen: (screen: CurrentScreen) => void;
}

const { Provider, useContextSelector, useContextValue, useContextGetter } =
  createContextWithSelector<CurrentScreenState>({ currentScreen: 'camera', setCurrentScreen: () => {} });

export function ScreenProvider({ children }: { children: ReactNode }) {
  const [currentScreen, setCurrentScreen] = useState<CurrentScreen>('camera');
  const value = useMemo(() => ({ currentScreen, setCurrentScreen }), [currentScreen]);
  return <Provider value={value}>{children}</Provider>;
}

/** Draws again with every change of pages. Most want one of the others. */
export const useCurrentScreen = useContextValue;

/** Draws again only when the answer changes. */
export const useIsCurrentScreen = (...screens: CurrentScreen[]) =>
  useContextSelector(({ currentScreen }) => screens.includes(currentScreen));

export const useSetCurrentScreen = () => useContextSelector(({ setCurrentScreen }) => setCurrentScreen);

/** For callbacks. */
export function useGetCurrentScreen() {
  const getState = useContextGetter();
  return useCallback(() => getState().currentScreen, [getState]);
}
