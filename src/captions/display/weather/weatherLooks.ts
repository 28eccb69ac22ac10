import { getTimes } from 'suncalc';
import { logger } from '../../../core/logger';
import { getWeatherCondition } from './conditions';

/** What the looks of a weather caption follow from. */
export interface WeatherMoment {
  wkCondition?: string;
  /** Day unless it says otherwise. */
  isDaylight?: boolean;
  /** Where and when the weather was taken; only its sender knows. */
  location?: { latitude: number; longitude: number };
  /** In milliseconds since 1970. */
  timestamp?: number;
}

const TWILIGHT_MS = 20 * 60_000;

/** Whether the sun was about to rise or to set. */
export function getTwilightState({ location, timestamp }: WeatherMoment): 'sunrise' | 'sunset' | null {
  if (!location || !timestamp) return null;
  // Near the poles there are days without the one or the other.
  const { sunrise, sunset } = getTimes(new Date(timestamp), location.latitude, location.longitude);
  const isNear = (event: Date | null) => event && Math.abs(timestamp - event.getTime()) <= TWILIGHT_MS;
  if (isNear(sunrise)) return 'sunrise';
  return isNear(sunset) ? 'sunset' : null;
}

const SKIES = {
  day: ['#2D9AFF', '#6BDCFF'],
  night: ['#370C6F', '#575CD4'],
  sunrise: ['#AE88FF', '#FFC1AD'],
  sunset: ['#6C77DA', '#FFC896'],
  covered: ['#7790A6', '#AAAAAA'],
  unknown: ['#000000', '#000000'],
} as const;

/** The colours of the sky, from top to bottom. */
export function getWeatherGradient(weather: WeatherMoment): readonly [string, string] {
  const { wkCondition, isDaylight = true } = weather;
  const condition = getWeatherCondition(wkCondition);
  if (!condition) {
    if (wkCondition) logger.error(new Error(`Unknown weather condition: ${wkCondition}`));
    return SKIES.unknown;
  }
  if (condition.sky === 'covered') return SKIES.covered;
  return SKIES[getTwilightState(weather) ?? (isDaylight ? 'day' : 'night')];
}

const TWILIGHT_ICONS = {
  sunrise: { icon: 'ic_twilight', symbol: 'sunrise.fill' },
  sunset: { icon: 'ic_twilight', symbol: 'sunset.fill' },
} as const;

/** Undefined for a condition that only newer apps know. */
export function getWeatherIcon(weather: WeatherMoment) {
  const condition = getWeatherCondition(weather.wkCondition);
  const twilight = condition?.sky === 'open' && getTwilightState(weather);
  if (twilight) return TWILIGHT_ICONS[twilight];
  return (weather.isDaylight === false && condition?.night) || condition;
}
