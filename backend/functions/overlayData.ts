import { z } from 'zod';
import { forUser, refuse, type ServerFunctions } from '../defineFunctions';

const places = [
  { id: 'mill', name: 'Windmill Bakery', poi_category: 'Bakery', latitude: 52.371, longitude: 4.888 },
  { id: 'harbour', name: 'Harbour Swimming Pool', latitude: 52.377, longitude: 4.922 },
  { id: 'school', name: 'Canal School', poi_category: 'School', latitude: 52.365, longitude: 4.897 },
  { id: 'park', name: 'Lime Tree Park', subtitle: 'South side', latitude: 52.358, longitude: 4.871 },
];
/** The real search gives some places without their position; the app then asks for them one by one. */
const FOUND_WITHOUT_POSITION = ['school', 'park'];

const findPlaces = (query: string) =>
  places
    .filter(({ name }) => name.toLowerCase().includes(query))
    .map(({ latitude, longitude, ...place }) =>
      FOUND_WITHOUT_POSITION.includes(place.id) ? place : { ...place, latitude, longitude },
    );

/** A mild day everywhere. */
function getWeather(now: Date) {
  const daylight = now.getHours() >= 7 && now.getHours() < 19;
  return {
    as_of: now.toISOString(),
    cloud_cover: 0.3,
    cloud_cover_low_alt_pct: 0.2,
    cloud_cover_mid_alt_pct: 0.1,
    cloud_cover_high_alt_pct: 0,
    condition_code: 'PartlyCloudy',
    daylight,
    humidity: 0.6,
    precipitation_intensity: 0,
    pressure: 1015,
    pressure_trend: 'steady',
    temperature: daylight ? 19 : 12,
    temperature_apparent: daylight ? 19 : 11,
    temperature_dew_point: 9,
    uv_index: daylight ? 4 : 0,
    visibility: 24_000,
    wind_direction: 230,
    wind_gust: 18,
    wind_speed: 11,
  };
}

export const overlayDataFunctions: ServerFunctions = {
  /** What the place and weather captions need to know. */
  getMomentOverlayData: forUser(
    {
      request_type: z.enum(['weather', 'search_locations', 'location_by_id']),
      user_location: z.object({ latitude: z.number(), longitude: z.number() }).optional(),
      query: z.string().optional(),
      id: z.string().optional(),
    },
    ({ request_type, user_location, query = '', id }) => {
      switch (request_type) {
        case 'weather':
          if (!user_location) return refuse(400, 'The weather needs a position.');
          return { data: { type: 'weather', weather: getWeather(new Date()) } };
        case 'search_locations':
          return { data: { type: 'locations', locations: findPlaces(query) } };
        case 'location_by_id': {
          const location = places.find((place) => place.id === id);
          return location ? { data: { type: 'location', location } } : refuse(404, 'There is no such place.');
        }
      }
    },
  ),
};
