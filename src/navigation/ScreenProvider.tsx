import { atom, useAtomValue } from 'jotai';
import { type ReactNode, useCallback, useMemo, useState } from 'react';
import { createContextWithSelector } from '../core/createContextWithSelector';
import { captureStageAtom, HomeCaptureStage } from './captureStage';

/** Where on the home page people went. The grid and the feed share the page below the camera. */
type HomePlace = 'camera' | 'history' | 'gallery';

/** What shows there: "capture" is the camera page with a photo on it. Nobody is signed in at the "login". */
export type CurrentScreen = HomePlace | 'capture' | 'login';

interface CurrentScreenState {
  currentScreen: CurrentScreen;
  goTo: (place: HomePlace) => void;
}

const { Provider, useContextSelector, useContextValue, useContextGetter } =
  createContextWithSelector<CurrentScreenState>({ currentScreen: 'login', goTo: () => {} });

const { POSTCAPTURE, SENDING, SENT } = HomeCaptureStage;
const PHOTO_STAGES: HomeCaptureStage[] = [POSTCAPTURE, SENDING, SENT];
const hasPhotoAtom = atom((get) => PHOTO_STAGES.includes(get(captureStageAtom)));

/**
 * A notification or the widget may lead away from a photo that is yet to be sent. It waits on the camera page, and
 * whoever comes back finds it as they left it.
 */
export function ScreenProvider({ children }: { children: ReactNode }) {
  const [place, goTo] = useState<HomePlace>('camera');
  const hasPhoto = useAtomValue(hasPhotoAtom);
  const currentScreen: CurrentScreen = place === 'camera' && hasPhoto ? 'capture' : place;
  const value = useMemo(() => ({ currentScreen, goTo }), [currentScreen]);
  return <Provider value={value}>{children}</Provider>;
}

/** Draws again with every change of pages. Most want one of the others. */
export const useCurrentScreen = useContextValue;

/** Draws again only when the answer changes. */
export const useIsCurrentScreen = (...screens: CurrentScreen[]) =>
  useContextSelector(({ currentScreen }) => screens.includes(currentScreen));

/** For what moves the pages: the home pager, and the picture that flies between the feed and the grid. */
export const useGoToHomePlace = () => useContextSelector(({ goTo }) => goTo);

/** For callbacks. */
export function useGetCurrentScreen() {
  const getState = useContextGetter();
  return useCallback(() => getState().currentScreen, [getState]);
}
