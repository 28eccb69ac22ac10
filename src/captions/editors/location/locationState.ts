import type { Position } from '../../../native/location';
import type { MomentOverlayLocationFull } from '../../catalogue/overlayData';
import type { LocationCaptionData } from '../captionStates';

export interface LocationState {
  /** The place that photos show. */
  selectedLocation: LocationCaptionData | null;
  /** Whether somebody chose it themselves. What the app proposes holds for one photo only. */
  isPicked: boolean;
  /** What the place where the phone is can be called. */
  reverseGeocodedLocations: readonly MomentOverlayLocationFull[];
  /** The position that these names were made for, with the time at which it was last confirmed. */
  deviceLocation: Position | null;
}

export type LocationAction =
  | { type: 'setSelectedLocation'; location: LocationCaptionData }
  | { type: 'proposeLocation'; location: LocationCaptionData | null }
  /** Without a list of names, the earlier one stays. */
  | {
      type: 'updateDeviceLocation';
      deviceLocation: Position;
      reverseGeocodedLocations?: readonly MomentOverlayLocationFull[];
    }
  | { type: 'refreshDeviceLocationTimestamp'; timestamp: number };

export const getInitialLocationState = (): LocationState => ({
  selectedLocation: null,
  isPicked: false,
  reverseGeocodedLocations: [],
  deviceLocation: null,
});

export function locationStateReducer(state: LocationState, action: LocationAction): LocationState {
  switch (action.type) {
    case 'setSelectedLocation':
      return { ...state, selectedLocation: action.location, isPicked: true };
    case 'proposeLocation':
      return state.isPicked ? state : { ...state, selectedLocation: action.location };
    case 'updateDeviceLocation': {
      const { deviceLocation, reverseGeocodedLocations = state.reverseGeocodedLocations } = action;
      return { ...state, deviceLocation, reverseGeocodedLocations };
    }
    case 'refreshDeviceLocationTimestamp': {
      const { deviceLocation } = state;
      if (!deviceLocation) return state;
      return { ...state, deviceLocation: { ...deviceLocation, timestamp: action.timestamp } };
    }
  }
}
