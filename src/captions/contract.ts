/*
 * Describes the request and the replies for place and weather captions as they travel, in snake
 * case. The request is told apart by `request_type` and the reply by `type`. The optional
 * reCAPTCHA token is joined to the three kinds of request from outside, so none of them has to
 * list it.
 */
import { z } from 'zod';
import { dataOf } from '../core/contract';

const coordinates = z.object({ latitude: z.number(), longitude: z.number() });

/** All requests between two openings of the search carry the same session token. */
const search = z.object({ language: z.string().optional(), session_token: z.string().optional() });

/**
 * The category may be missing or null, but a subtitle that is null makes the place fail.
 */
const place = z.object({
  id: z.string(),
  name: z.string(),
  subtitle: z.string().optional(),
  poi_category: z.string().nullish(),
});
const placeWithPosition = place.extend(coordinates.shape);

/**
 * Every reading is required: a single one that is missing or null fails the whole answer.
 */
export const weatherAnswer = z.object({
  type: z.literal('weather'),
  weather: z.object({
    as_of: z.string(),
    cloud_cover: z.number(),
    cloud_cover_low_alt_pct: z.number(),
    cloud_cover_mid_alt_pct: z.number(),
    cloud_cover_high_alt_pct: z.number(),
    condition_code: z.string(),
    daylight: z.boolean(),
    humidity: z.number(),
    precipitation_intensity: z.number(),
    pressure: z.number(),
    pressure_trend: z.string(),
    temperature: z.number(),
    temperature_apparent: z.number(),
    temperature_dew_point: z.number(),
    uv_index: z.number(),
    visibility: z.number(),
    wind_direction: z.number(),
    wind_gust: z.number(),
    wind_speed: z.number(),
  }),
});
/**
 * The order in the union matters. The first schema that fits wins and drops fields it doesn't
 * know, so with `place` first every position would be lost. A place with only a latitude falls
 * through to the second and comes out without it.
 */
export const placesAnswer = z.object({
  type: z.literal('locations'),
  locations: z.array(z.union([placeWithPosition, place])),
});
/**
 * Unlike in the list, a place without its position is refused here.
 */
export const placeAnswer = z.object({ type: z.literal('location'), location: placeWithPosition });

/** What place and weather captions need to know. */
export const getMomentOverlayData = {
  payload: z
    .discriminatedUnion('request_type', [
      z.object({ request_type: z.literal('weather'), user_location: coordinates }),
      search.extend({
        request_type: z.literal('search_locations'),
        user_location: coordinates.optional(),
        query: z.string(),
      }),
      search.extend({ request_type: z.literal('location_by_id'), id: z.string() }),
    ])
    .and(z.object({ recaptcha_token: z.string().optional() })),
  reply: dataOf(z.discriminatedUnion('type', [weatherAnswer, placesAnswer, placeAnswer])),
};
