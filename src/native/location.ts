/*
 * Asks the device for its position at balanced accuracy and keeps only coordinates and time; place
 * names come straight from the system's geocoder, and failures reach the caller.
 */
import { Accuracy, getCurrentPositionAsync, reverseGeocodeAsync } from 'expo-location';
import type { PlaceAddress, Position } from './deviceTypes';

export type { PlaceAddress, Position } from './deviceTypes';

export async function getCurrentPosition(): Promise<Position> {
  const { coords, timestamp } = await getCurrentPositionAsync({ accuracy: Accuracy.Balanced });
  return { latitude: coords.latitude, longitude: coords.longitude, timestamp };
}

export const reverseGeocode = (place: { latitude: number; longitude: number }): Promise<PlaceAddress[]> =>
  reverseGeocodeAsync(place);
