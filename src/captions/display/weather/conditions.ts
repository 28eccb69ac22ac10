/*
 * Turns a weather condition's code into its looks: an icon, the symbol that goes with it, the kind
 * of sky and whether it snows. Three small builders fill one table, and each lookup goes through
 * getWeatherCondition, so that an unknown code gives undefined instead of a wrong entry. Callers
 * have to choose their own fallback.
 */
import type { VectorDrawableName } from '../../../ui/icons/VectorDrawable';

interface WeatherIcon {
  icon: VectorDrawableName;
  /** The name of the same icon on phones that bring their own. */
  symbol: string;
}

export interface WeatherCondition extends WeatherIcon {
  /** An open sky has the colours of the hour, a covered one is grey all day. */
  sky: 'open' | 'covered';
  /**
   * Set by the snowing builder alone; hail and freezing rain go without it.
   */
  isSnowing?: boolean;
  /** Where it looks another at night. */
  night?: WeatherIcon;
}

/**
 * Without a night icon the day's one stays after dark, as it does for breezy.
 */
const open = (icon: VectorDrawableName, symbol: string, night?: WeatherIcon): WeatherCondition => ({
  sky: 'open',
  icon,
  symbol,
  night,
});
/**
 * Takes no night icon, since a covered sky looks the same at any hour; getWeatherIcon and
 * getWeatherGradient don't ask for twilight here either.
 */
const covered = (icon: VectorDrawableName, symbol: string): WeatherCondition => ({
  sky: 'covered',
  icon,
  symbol,
});
/**
 * Built on covered, so falling snow comes with a grey sky. sunFlurries has an open one and
 * therefore isn't marked as snowing.
 */
const snowing = (icon: VectorDrawableName, symbol: string): WeatherCondition => ({
  ...covered(icon, symbol),
  isSnowing: true,
});

/**
 * Shared by the conditions that show a plain sun by day.
 */
const moon: WeatherIcon = { icon: 'ic_moon_stars', symbol: 'moon.stars.fill' };

/** By the codes that stand in every weather caption that was ever sent. */
const CONDITIONS: Readonly<Record<string, WeatherCondition>> = {
  blowingDust: covered('ic_air', 'wind'),
  clear: open('ic_sun', 'sun.max.fill', moon),
  cloudy: covered('ic_cloud', 'cloud.fill'),
  foggy: covered('ic_foggy', 'cloud.fog.fill'),
  haze: covered('ic_foggy', 'sun.haze.fill'),
  mostlyClear: open('ic_sun', 'sun.max.fill', moon),
  mostlyCloudy: covered('ic_cloud', 'cloud.fill'),
  partlyCloudy: open('ic_partly_cloudy_day', 'cloud.sun.fill', {
    icon: 'ic_partly_cloudy_night',
    symbol: 'cloud.moon.fill',
  }),
  smoky: covered('ic_cloud', 'smoke.fill'),
  breezy: open('ic_air', 'wind'),
  windy: covered('ic_air', 'wind'),
  drizzle: covered('ic_rainy', 'cloud.drizzle.fill'),
  heavyRain: covered('ic_rainy', 'cloud.heavyrain.fill'),
  isolatedThunderstorms: covered('ic_thunderstorm', 'cloud.bolt.fill'),
  rain: covered('ic_rainy', 'cloud.rain.fill'),
  sunShowers: open('ic_rainy_light', 'cloud.sun.rain.fill'),
  scatteredThunderstorms: covered('ic_thunderstorm', 'cloud.bolt.fill'),
  strongStorms: covered('ic_thunderstorm', 'cloud.bolt.rain.fill'),
  thunderstorms: covered('ic_thunderstorm', 'cloud.bolt.fill'),
  frigid: open('ic_weather_mix', 'thermometer.snowflake'),
  hail: covered('ic_weather_hail', 'cloud.hail.fill'),
  hot: open('ic_sun', 'sun.max.fill', moon),
  flurries: snowing('ic_snowy', 'cloud.snow.fill'),
  sleet: snowing('ic_weather_hail', 'cloud.sleet.fill'),
  snow: snowing('ic_snowy', 'cloud.snow.fill'),
  sunFlurries: open('ic_rainy_snow', 'sun.snow.fill'),
  wintryMix: snowing('ic_weather_hail', 'cloud.sleet.fill'),
  blizzard: snowing('ic_snowing_heavy', 'wind.snow'),
  blowingSnow: snowing('ic_snowy', 'wind.snow'),
  freezingDrizzle: covered('ic_weather_mix', 'cloud.drizzle.fill'),
  freezingRain: covered('ic_weather_mix', 'cloud.rain.fill'),
  heavySnow: snowing('ic_snowy', 'cloud.snow.fill'),
  hurricane: covered('ic_thunderstorm', 'hurricane'),
  tropicalStorm: covered('ic_thunderstorm', 'tropicalstorm'),
};

/**
 * Looks at the table's own keys only. A plain index with "constructor" would find what every
 * object inherits and pass it off as a condition.
 */
export const getWeatherCondition = (code = ''): WeatherCondition | undefined =>
  Object.hasOwn(CONDITIONS, code) ? CONDITIONS[code] : undefined;

/**
 * False for an unknown or absent code, too. A caption's own snow effect is not looked at here;
 * WeatherCaption adds it.
 */
export const isSnowingCondition = (code?: string) => getWeatherCondition(code)?.isSnowing ?? false;
