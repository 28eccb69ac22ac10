/*
 * Gets the weather at the phone's position, shapes it into caption data and keeps the latest
 * result in the cache. A fetch finds the position, asks the service, reports the outcome and
 * stores it, in that order. The next photo can then read the stored weather back without a
 * request, as long as it is fresh.
 */
import { logger } from '../../../core/logger';
import { MMKVStorage } from '../../../core/MMKVStorage';
import { capitalize } from '../../../core/text';
import { getLocales } from '../../../native/locales';
import { logWeatherFetched } from '../../../telemetry/events/captions';
import {
  type Coordinates,
  fetchOverlayData,
  GetMomentOverlayDataRequestType,
  MomentOverlayWeatherResponseSchema,
} from '../../catalogue/overlayData';
import type { WeatherCaptionData } from '../../display/weather/weatherCaptionData';
import { getWeatherGradient, getWeatherIcon } from '../../display/weather/weatherLooks';
import { getCurrentDeviceLocation } from '../location/deviceLocation';
import { convertCelsiusToFahrenheit, formatTemperature } from './temperature';

const FRESH_FOR_MS = 300_000;

interface StoredWeather {
  weather: WeatherCaptionData;
  timestamp: number;
  coordinates: Coordinates;
}

/** The weather of the last photo, if it can still be that of this one. */
export function getFreshWeatherCaption(): WeatherCaptionData | null {
  const stored = MMKVStorage.cache.getLastDisplayedWeatherCaption<StoredWeather>();
  if (!stored) return null;
  // At 299_999 ms the weather still counts, at 300_000 it no longer does.
  const age = Date.now() - stored.timestamp;
  // A clock that was ahead at the last photo makes the age negative.
  return age >= 0 && age < FRESH_FOR_MS ? stored.weather : null;
}

/** The weather where the phone is, or null when there is no telling. */
export async function fetchWeatherCaption(): Promise<WeatherCaptionData | null> {
  // This stands outside the `try`: an error while finding the position reaches the caller, while
  // one from the request becomes null.
  const position = await getCurrentDeviceLocation();
  if (!position) return null;
  try {
    // Copies just these two fields, so nothing else the position may carry goes to the service or
    // into the cache.
    const coordinates = { latitude: position.latitude, longitude: position.longitude };
    const weather = await fetchWeather(coordinates);
    logWeatherFetched({
      success: true,
      condition: weather.wkCondition,
      temperature: weather.temperature,
      cloud_cover: weather.cloudCover,
      is_daylight: weather.isDaylight,
      symbol_name: getWeatherIcon(weather)?.symbol,
    });
    const stored: StoredWeather = { weather, timestamp: weather.timestamp, coordinates };
    // Reached only after a successful request, so a failed one leaves the earlier entry with its
    // own timestamp.
    MMKVStorage.cache.setLastDisplayedWeatherCaption(stored);
    return weather;
  } catch (cause) {
    logger.error(new Error('Error fetching weather', { cause }));
    logWeatherFetched({ success: false });
    return null;
  }
}

async function fetchWeather(location: Coordinates) {
  const { weather } = await fetchOverlayData(
    { request_type: GetMomentOverlayDataRequestType.WEATHER, user_location: location },
    MomentOverlayWeatherResponseSchema,
  );
  // Built first because the gradient is worked out from it. The timestamp is the moment the answer
  // came, and freshness counts from there.
  const moment = {
    wkCondition: toCamelCase(weather.conditionCode),
    isDaylight: weather.daylight,
    location,
    timestamp: Date.now(),
  };
  // The service gives Celsius. The text follows the phone's unit and is rounded, while
  // `temperature` is Fahrenheit on every phone and unrounded: 21.3 becomes 70.34, beside a text of
  // '70°F' or '21°C'.
  return {
    ...moment,
    text: formatTemperature(weather.temperature, getLocales()[0]?.temperatureUnit),
    temperature: convertCelsiusToFahrenheit(weather.temperature),
    cloudCover: weather.cloudCover,
    backgroundColors: getWeatherGradient(moment),
  };
}

/** The weather service writes "MostlyClear", and at times "mostly_clear". */
const toCamelCase = (code: string) =>
  (code.match(/[A-Z]?[a-z]+|[A-Z]+/g) ?? [])
    .map((word, index) => (index === 0 ? word.toLowerCase() : capitalize(word.toLowerCase())))
    .join('');
