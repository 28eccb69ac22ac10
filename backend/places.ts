import { createRandom } from './random';

interface Position {
  latitude: number;
  longitude: number;
}

const NAMES = ['Canal', 'Windmill', 'Harbour', 'Lime Tree', 'Old Town', 'Riverside', 'Station', 'Hilltop'];
/** With the category that phones know it by, if there is one. */
const KINDS = {
  School: 'School',
  Bakery: 'Bakery',
  Park: 'Park',
  Café: 'Cafe',
  Library: 'Library',
  Museum: 'Museum',
  Cinema: 'MovieTheater',
  Beach: 'Beach',
  Market: 'FoodMarket',
  'Swimming Pool': undefined,
  'Noodle Bar': 'Restaurant',
};
const KIND_NAMES = Object.keys(KINDS) as (keyof typeof KINDS)[];
const STREETS = ['Mill Lane', 'Quay Street', 'Church Road', 'Garden Row'];

const AMSTERDAM = { latitude: 52.3676, longitude: 4.9041 };

/** A town of some 10 km: whoever searches from within it finds the same places. */
function listPlaces({ latitude, longitude }: Position) {
  const town = { latitude: Math.round(latitude * 10) / 10, longitude: Math.round(longitude * 10) / 10 };
  const random = createRandom(town.latitude * 36_000 + town.longitude * 10);
  const near = (degrees: number) => (degrees + (random() - 0.5) / 20).toFixed(4);
  return KIND_NAMES.flatMap((kind) => {
    const first = Math.floor(random() * NAMES.length);
    return [0, 3].map((step) => {
      const name = `${NAMES[(first + step) % NAMES.length]} ${kind}`;
      const id = `${name}@${near(town.latitude)},${near(town.longitude)}`;
      const street = STREETS[Math.floor(random() * STREETS.length)];
      return { id, subtitle: `${street} ${Math.ceil(random() * 90)}` };
    });
  });
}

/** The id of a place says all that there is to know of it. */
export function getPlace(id: string) {
  const [, name, kind, latitude, longitude] =
    new RegExp(`^(.+ (${KIND_NAMES.join('|')}))@(-?[\\d.]+),(-?[\\d.]+)$`).exec(id) ?? [];
  if (!name) return null;
  return {
    id,
    name,
    poi_category: KINDS[kind as keyof typeof KINDS],
    latitude: Number(latitude),
    longitude: Number(longitude),
  };
}

/** Like the real search it gives some places without their position; the app then asks for them one by one. */
export const findPlaces = (query: string, near: Position = AMSTERDAM) =>
  listPlaces(near).flatMap(({ id, subtitle }, index) => {
    const place = getPlace(id);
    if (!place?.name.toLowerCase().includes(query)) return [];
    const { latitude, longitude, ...named } = place;
    return [{ ...named, subtitle, ...(index % 2 === 0 && { latitude, longitude }) }];
  });
