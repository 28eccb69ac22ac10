import { atom, useAtomValue, useStore } from 'jotai';
import { type ReactNode, useMemo, useRef, useState } from 'react';
import { createContextWithSelector } from '../core/createContextWithSelector';
import { captureStageAtom, HomeCaptureStage } from './captureStage';

/** Where on the home page people went. The grid and the feed share the page below the camera. */
type HomePlace = 'camera' | 'history' | 'gallery';

/** What shows there: "capture" is the camera page with a photo on it. Nobody is signed in at the "login". */
export type CurrentScreen = HomePlace | 'capture' | 'login';

interface CurrentScreenState {
  currentScreen: CurrentScreen;
  getCurrentScreen: () => CurrentScreen;
  goTo: (place: HomePlace) => void;
}

const { Provider, useContextSelector, useContextValue } = createContextWithSelector<CurrentScreenState>({
  currentScreen: 'login',
  getCurrentScreen: () => 'login',
  goTo: () => {},
});

const { POSTCAPTURE, SENDING, SENT } = HomeCaptureStage;
const PHOTO_STAGES: HomeCaptureStage[] = [POSTCAPTURE, SENDING, SENT];
const hasPhotoAtom = atom((get) => PHOTO_STAGES.includes(get(captureStageAtom)));

const getScreen = (place: HomePlace, hasPhoto: boolean): CurrentScreen =>
  place === 'camera' && hasPhoto ? 'capture' : place;

/**
 * A notification or the widget may lead away from a photo that is yet to be sent. It waits on the camera page, and
 * whoever comes back finds it as they left it.
 */
export function ScreenProvider({ children }: { children: ReactNode }) {
  const [place, setPlace] = useState<HomePlace>('camera');
  const latestPlace = useRef(place);
  const { get } = useStore();
  const currentScreen = getScreen(place, useAtomValue(hasPhotoAtom));
  const actions = useMemo(
    () => ({
      getCurrentScreen: () => getScreen(latestPlace.current, get(hasPhotoAtom)),
      goTo(next: HomePlace) {
        latestPlace.current = next;
        setPlace(next);
      },
    }),
    [get],
  );
  const value = useMemo(() => ({ currentScreen, ...actions }), [currentScreen, actions]);
  return <Provider value={value}>{children}</Provider>;
}

/** Draws again with every change of pages. Most want one of the others. */
export const useCurrentScreen = useContextValue;

/** Draws again only when the answer changes. */
export const useIsCurrentScreen = (...screens: CurrentScreen[]) =>
  useContextSelector(({ currentScreen }) => screens.includes(currentScreen));

/** For what moves the pages: the home pager, and the picture that flies between the feed and the grid. */
export const useGoToHomePlace = () => useContextSelector(({ goTo }) => goTo);

/** For callbacks. It knows of a move before anything is drawn for it. */
export const useGetCurrentScreen = () => useContextSelector(({ getCurrentScreen }) => getCurrentScreen);
