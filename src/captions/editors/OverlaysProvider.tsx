import type { ReactNode } from 'react';
import { createContextWithSelector } from '../../core/createContextWithSelector';
import { useOverlays } from './useOverlays';

const { Provider, useContextSelector, useContextGetter } = createContextWithSelector<
  ReturnType<typeof useOverlays>
>({ overlayItemsConfig: [], overlayItems: [] });

/** Holds what `useOverlays` offers: when a caption comes or goes, only what shows it is drawn again. */
export const OverlaysProvider = ({ children }: { children: ReactNode }) => (
  <Provider value={useOverlays()}>{children}</Provider>
);

export const useOverlayItems = () => useContextSelector(({ overlayItems }) => overlayItems);
/** For callbacks. */
export const useOverlaysGetter = useContextGetter;
