import type { PlaceAddress, Position } from '../../../native/location';
import type { MomentOverlayListedLocation, MomentOverlayLocationFull } from '../../catalogue/overlayData';

const FRESH_FOR_MS = 120_000;
/** In degrees: about 50 metres. */
const SAME_PLACE = 0.0005;

/** The position, unless it was measured too long ago. */
export const isDeviceLocationValid = (position: Position | null, now = Date.now()) =>
  position && now - position.timestamp < FRESH_FOR_MS ? position : null;

type Coordinates = Pick<Position, 'latitude' | 'longitude'>;

const isRoughlyTheSamePlace = (a: Coordinates, b: Coordinates) =>
  Math.abs(a.latitude - b.latitude) <= SAME_PLACE && Math.abs(a.longitude - b.longitude) <= SAME_PLACE;

/** Whether places that were found for an earlier position also hold at this one. */
export const areReverseGeocodedLocationsStillValid = (
  position: Coordinates,
  [first]: readonly MomentOverlayLocationFull[],
) => first !== undefined && isRoughlyTheSamePlace(position, first);

/** The names under which a position can stand on a photo. */
export const generateReverseGeocodedLocations = (
  addresses: PlaceAddress[],
  { latitude, longitude }: Coordinates,
): MomentOverlayLocationFull[] =>
  addresses.flatMap(getNames).map((place) => ({ ...place, latitude, longitude }));

function getNames({ subregion, street, city, region, postalCode }: PlaceAddress) {
  const names: { id: string; name: string }[] = [];
  const add = (kind: string, main: string | null, detail: string | null, separator = ', ') => {
    if (main && detail) names.push({ id: `${kind}-${main}-${detail}`, name: `${main}${separator}${detail}` });
  };
  if (city) add('subregion', subregion, region);
  add('street', street, city);
  add('city', city, region);
  add('region', region, postalCode, ' ');
  return names;
}

const CONTINENTS = ['North America', 'South America', 'Africa', 'Asia', 'Europe', 'Australia', 'Antarctica'];

/** Places for somebody whose position is not known. */
const getFallbackLocations = (): MomentOverlayLocationFull[] =>
  CONTINENTS.map((name) => ({
    id: `continent-${name}`,
    name,
    latitude: 0,
    longitude: 0,
    poiCategory: 'Continent',
  }));

/** What there is to choose from, without repeats: a town often bears the name of its district. */
export function getListedPlaces(
  found: readonly MomentOverlayListedLocation[] = [],
  nearby: readonly MomentOverlayLocationFull[],
): MomentOverlayListedLocation[] {
  const [places = []] = [found, nearby, getFallbackLocations()].filter((list) => list.length > 0);
  return [...new Map(places.map((place) => [`${place.name} ${place.subtitle}`, place])).values()];
}
