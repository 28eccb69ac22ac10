/*
 * Builds sample caption data for the looks of a weather caption, grouped by category. Each listed
 * condition gives one sample by day and one by night with fixed texts. A last group is worked out
 * from today's sunrise and sunset at a fixed place, so its timestamps change with the day on which
 * the list is made.
 */
import { getTimes } from 'suncalc';
import { isSnowingCondition } from '../captions/display/weather/conditions';
import type { WeatherCaptionData } from '../captions/display/weather/weatherCaptionData';

/**
 * The keys serve as category titles, and their order here is the order of the list. The nine
 * conditions under Visibility give 18 variants.
 */
const CATEGORIES = {
  Visibility: [
    'blowingDust',
    'clear',
    'cloudy',
    'foggy',
    'haze',
    'mostlyClear',
    'mostlyCloudy',
    'partlyCloudy',
    'smoky',
  ],
  Wind: ['breezy', 'windy'],
  Precipitation: [
    'drizzle',
    'heavyRain',
    'isolatedThunderstorms',
    'rain',
    'sunShowers',
    'scatteredThunderstorms',
    'strongStorms',
    'thunderstorms',
  ],
  Hazardous: ['frigid', 'hail', 'hot'],
  'Winter Precipitation': ['flurries', 'sleet', 'snow', 'sunFlurries', 'wintryMix'],
  'Hazardous Winter': ['blizzard', 'blowingSnow', 'freezingDrizzle', 'freezingRain', 'heavySnow'],
  Tropical: ['hurricane', 'tropicalStorm'],
};

const SAMPLE_LOCATION = { latitude: 37.7749, longitude: -122.4194 };

interface Variant {
  name: string;
  data: WeatherCaptionData;
}

function getVariants(wkCondition: string): Variant[] {
  // Stays undefined for conditions that don't count as snowing; day and night share the result.
  const effect = isSnowingCondition(wkCondition) ? 'snow' : undefined;
  const common = { wkCondition, cloudCover: 0.5, effect };
  return [
    { name: `${wkCondition} - day`, data: { ...common, text: '72°F', isDaylight: true } },
    { name: `${wkCondition} - night`, data: { ...common, text: '65°F', isDaylight: false } },
  ];
}

/**
 * The times are computed anew at each call. A time that is null leaves the timestamp undefined,
 * while the variant stays in the list.
 */
function getTwilightVariants(): Variant[] {
  const { sunrise, sunset } = getTimes(new Date(), SAMPLE_LOCATION.latitude, SAMPLE_LOCATION.longitude);
  const at = (text: string, time: Date | null) => ({
    text,
    wkCondition: 'clear',
    isDaylight: true,
    location: SAMPLE_LOCATION,
    timestamp: time?.getTime(),
  });
  return [
    { name: 'dynamicSunrise', data: at('22°C', sunrise) },
    { name: 'dynamicSunset', data: at('18°C', sunset) },
  ];
}

/** Every look that a weather caption can have. */
export const listWeatherCaptionVariants = () => [
  ...Object.entries(CATEGORIES).map(([category, conditions]) => ({
    category,
    variants: conditions.flatMap(getVariants),
  })),
  { category: 'Dynamic Calculation', variants: getTwilightVariants() },
];
