import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';

/** Which page of the home screen shows. */
export type CurrentScreen = 'camera' | 'history' | 'gallery' | 'capture' | 'login';

interface CurrentScreenState {
  currentScreen: CurrentScreen;
  setCurrentScreen: (screen: CurrentScreen) => void;
}

const CurrentScreenContext = createContext<CurrentScreenState>({
  currentScreen: 'camera',
  setCurrentScreen: () => {},
});

export function ScreenProvider({ children }: { children: ReactNode }) {
  const [currentScreen, setCurrentScreen] = useState<CurrentScreen>('camera');
  const value = useMemo(() => ({ currentScreen, setCurrentScreen }), [currentScreen]);
  return <CurrentScreenContext.Provider value={value}>{children}</CurrentScreenContext.Provider>;
}

export const useCurrentScreen = () => useContext(CurrentScreenContext);
