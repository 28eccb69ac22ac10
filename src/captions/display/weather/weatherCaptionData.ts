import { z } from 'zod';
import { LocalCaptionType } from '../../../core/captionTypes';
import { colors } from '../../../ui/colors';
import type { CaptionData } from '../momentOverlay';
import type { WeatherMoment } from './weatherLooks';

export interface WeatherCaptionData extends WeatherMoment {
  /** The temperature as its sender reads it. */
  text: string;
  textColor?: string;
  /** The sky as it was. With fewer than two colours it is made up from the rest. */
  backgroundColors?: readonly string[];
  /** From 0 to 1. */
  cloudCover?: number;
  /** In degrees Fahrenheit. */
  temperature?: number;
  /** "snow" lets it snow in any weather. */
  effect?: string;
}

const WeatherPayloadSchema = z
  .object({
    wk_condition: z.string(),
    condition: z.string(),
    is_daylight: z.boolean(),
    cloud_cover: z.number(),
  })
  .partial();

/** The weather that a caption tells of, or null. What it tells badly is left out. */
export function captionDataToWeatherCaptionData(data: CaptionData): WeatherCaptionData | null {
  if (data.type !== LocalCaptionType.WEATHER || typeof data.text !== 'string') return null;
  const payload = WeatherPayloadSchema.safeParse(data.payload).data ?? {};
  return {
    text: data.text,
    textColor: data.text_color,
    backgroundColors: data.background?.colors,
    wkCondition: payload.wk_condition ?? payload.condition,
    isDaylight: payload.is_daylight,
    cloudCover: payload.cloud_cover,
    effect: data.effect,
  };
}

/** For a caption without weather of its own. */
export const getPlaceholderWeatherData = (
  text: string,
  wkCondition: string,
  withDefaultBackground = true,
): WeatherCaptionData => ({
  text,
  wkCondition,
  isDaylight: true,
  cloudCover: 0,
  ...(withDefaultBackground && { backgroundColors: [colors.BLACK80, colors.BLACK80] }),
});
