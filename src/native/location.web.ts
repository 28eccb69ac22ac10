/*
 * Plays the phone's location from the settings in phone, read anew at each call: a position comes
 * after the set delay, or an error when none is set.
 */
import { phone } from './browser/phone';
import type { PlaceAddress, Position } from './deviceTypes';

export type { PlaceAddress, Position } from './deviceTypes';

export async function getCurrentPosition(): Promise<Position> {
  await new Promise((resolve) => setTimeout(resolve, phone.locationTime));
  if (!phone.location) throw new Error('Location is switched off; give brivet.phone.location a position.');
  return { ...phone.location, timestamp: Date.now() };
}

const NOWHERE: PlaceAddress = {
  subregion: null,
  region: null,
  city: null,
  street: null,
  postalCode: null,
  country: null,
};

export const reverseGeocode = async (_place: {
  latitude: number;
  /**
   * Fields that an address leaves out stay null; the place asked for makes no difference.
   */
  longitude: number;
}): Promise<PlaceAddress[]> => phone.addresses.map((address) => ({ ...NOWHERE, ...address }));
