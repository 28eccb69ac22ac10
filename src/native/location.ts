import { Accuracy, getCurrentPositionAsync, reverseGeocodeAsync } from 'expo-location';

export interface Position {
  latitude: number;
  longitude: number;
  /** When the position was measured, in milliseconds since 1970. */
  timestamp: number;
}

export interface PlaceAddress {
  subregion: string | null;
  region: string | null;
  city: string | null;
  street: string | null;
  postalCode: string | null;
  country: string | null;
}

export async function getCurrentPosition(): Promise<Position> {
  const { coords, timestamp } = await getCurrentPositionAsync({ accuracy: Accuracy.Balanced });
  return { latitude: coords.latitude, longitude: coords.longitude, timestamp };
}

export const reverseGeocode = (place: { latitude: number; longitude: number }): Promise<PlaceAddress[]> =>
  reverseGeocodeAsync(place);
