/*
 * Keeps the location state in one reducer and shares it through a context with selectors.
 * Components read single fields through the hooks below and change them by dispatching actions.
 */
import { type Dispatch, type ReactNode, useCallback, useMemo, useReducer } from 'react';
import { createContextWithSelector } from '../../../core/createContextWithSelector';
import { getInitialLocationState, type LocationAction, locationStateReducer } from './locationState';

/**
 * Outside the provider, readers get the initial state and dispatching does nothing.
 */
const { Provider, useContextSelector, useContextGetter } = createContextWithSelector({
  state: getInitialLocationState(),
  dispatch: (() => {}) as Dispatch<LocationAction>,
});

/** Holds the place that somebody picked for photos until they pick another or sign out. */
export function LocationProvider({ children }: { children: ReactNode }) {
  const [state, dispatch] = useReducer(locationStateReducer, undefined, getInitialLocationState);
  // The value keeps its identity until the state changes, so a redraw of the parent alone doesn't
  // look like news to readers.
  return <Provider value={useMemo(() => ({ state, dispatch }), [state])}>{children}</Provider>;
}

export const useSelectedLocation = () => useContextSelector(({ state }) => state.selectedLocation);
export const useIsLocationPicked = () => useContextSelector(({ state }) => state.isPicked);
export const useReverseGeocodedLocations = () =>
  useContextSelector(({ state }) => state.reverseGeocodedLocations);
export const useDeviceLocation = () => useContextSelector(({ state }) => state.deviceLocation);
export const useLocationDispatch = () => useContextSelector(({ dispatch }) => dispatch);

/** For callbacks: the places as they are when it is called. */
export function useLocationStateGetter() {
  // Reads on call, so a callback sees the latest state without its component being drawn again for
  // each change.
  const getValue = useContextGetter();
  return useCallback(() => getValue().state, [getValue]);
}
