import { getMomentOverlayData } from '../../src/captions/contract';
import { answerUser, refuse, type ServerFunctions } from '../defineFunctions';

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
  getMomentOverlayData: answerUser(getMomentOverlayData, (request) => {
    switch (request.request_type) {
      case 'weather':
        return { data: { type: 'weather' as const, weather: getWeather(new Date()) } };
      case 'search_locations':
        return { data: { type: 'locations' as const, locations: findPlaces(request.query) } };
      case 'location_by_id': {
        const location = places.find((place) => place.id === request.id);
        return location
          ? { data: { type: 'location' as const, location } }
          : refuse(404, 'There is no such place.');
      }
    }
  }),
};
