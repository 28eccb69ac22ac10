import { timeout } from '../../../core/async';
import { logger } from '../../../core/logger';
import { getCurrentPosition, type Position, reverseGeocode } from '../../../native/location';
import { generateReverseGeocodedLocations } from './places';

/** Indoors a phone may look for satellites for ever. */
const PATIENCE_MS = 15_000;

/** Where the phone is, or null when it can't tell: location is switched off, say. */
export async function getCurrentDeviceLocation(): Promise<Position | null> {
  try {
    return await Promise.race([getCurrentPosition(), timeout(PATIENCE_MS)]);
  } catch (cause) {
    logger.error(new Error('Failed to get current device location', { cause }));
    return null;
  }
}

/** What the place can be called; null when that can't be found out. */
export async function getReverseGeocodedLocationsForDeviceCoordinates(position: Position) {
  try {
    const addresses = await Promise.race([reverseGeocode(position), timeout(PATIENCE_MS)]);
    return generateReverseGeocodedLocations(addresses, position);
  } catch (cause) {
    logger.error(new Error('Failed to get reverse geocoded location', { cause }));
    return null;
  }
}
