import { getPosition } from 'suncalc';
import { createRandom } from './random';

const HOUR = 3_600_000;
const YEAR = 365.25 * 24 * HOUR;

const CLEAR = { code: 'Clear', clouds: 0, rain: 0 };
/** With how much of the sky is covered, and how much falls from it. */
const CONDITIONS = [
  CLEAR,
  { code: 'MostlyClear', clouds: 0.2, rain: 0 },
  { code: 'PartlyCloudy', clouds: 0.4, rain: 0 },
  { code: 'MostlyCloudy', clouds: 0.7, rain: 0 },
  { code: 'Cloudy', clouds: 0.9, rain: 0 },
  { code: 'Foggy', clouds: 0.6, rain: 0 },
  { code: 'Breezy', clouds: 0.3, rain: 0 },
  { code: 'Drizzle', clouds: 0.8, rain: 0.4 },
  { code: 'Rain', clouds: 0.9, rain: 2 },
  { code: 'Thunderstorms', clouds: 1, rain: 6 },
];

/** Weather that could be: cold in winter and in the north, warm after noon, and another every three hours. */
export function getWeather({ latitude, longitude }: { latitude: number; longitude: number }, now: Date) {
  const time = now.getTime();
  const random = createRandom(
    Math.floor(time / HOUR / 3) + Math.round(latitude) * 1000 + Math.round(longitude) * 7,
  );
  const { code, clouds, rain } = CONDITIONS[Math.floor(random() * CONDITIONS.length)] ?? CLEAR;

  const summer = -Math.cos((2 * Math.PI * time) / YEAR) * Math.sign(latitude);
  const afternoon = Math.cos((2 * Math.PI * (time / HOUR + longitude / 15 - 15)) / 24);
  const distance = Math.abs(latitude);
  const temperature = 29 - distance * 0.35 + summer * distance * 0.18 + afternoon * 4 + random() * 4;

  return {
    as_of: now.toISOString(),
    cloud_cover: clouds,
    cloud_cover_low_alt_pct: clouds,
    cloud_cover_mid_alt_pct: clouds / 2,
    cloud_cover_high_alt_pct: clouds / 4,
    condition_code: rain && temperature < 1 ? 'Snow' : code,
    daylight: getPosition(now, latitude, longitude).altitude > 0,
    humidity: 0.4 + clouds / 2,
    precipitation_intensity: rain,
    pressure: 1025 - clouds * 25,
    pressure_trend: rain ? 'falling' : 'steady',
    temperature,
    temperature_apparent: temperature - 2,
    temperature_dew_point: temperature - 8,
    uv_index: Math.round((1 - clouds) * 6),
    visibility: code === 'Foggy' ? 400 : 24_000,
    wind_direction: Math.floor(random() * 360),
    wind_gust: 18,
    wind_speed: 11,
  };
}
