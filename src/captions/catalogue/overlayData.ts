import camelcaseKeys from 'camelcase-keys';
import { getDefaultStore } from 'jotai';
import { z } from 'zod';
import { androidLocationCaptionRecaptchaEnabled } from '../../core/remoteConfig/values';
import { getMomentOverlayData, safeParseFunctionResponse } from '../../core/serverFunctions';
import {
  BrivetRecaptchaAction,
  getRecaptchaTokenUnlessAttested,
  recaptchaClientAtom,
} from '../../session/attestation';

export interface Coordinates {
  latitude: number;
  longitude: number;
}

export const GetMomentOverlayDataRequestType = {
  WEATHER: 'weather',
  SEARCH_LOCATIONS: 'search_locations',
  LOCATION_BY_ID: 'location_by_id',
} as const;
type RequestType = typeof GetMomentOverlayDataRequestType;

/** All requests between two openings of the search carry the same token. */
interface PlaceRequest {
  language: string | undefined;
  session_token: string | undefined;
}

type OverlayDataRequest =
  | { request_type: RequestType['WEATHER']; user_location: Coordinates }
  | ({
      request_type: RequestType['SEARCH_LOCATIONS'];
      user_location?: Coordinates;
      query: string;
    } & PlaceRequest)
  | ({ request_type: RequestType['LOCATION_BY_ID']; id: string } & PlaceRequest);

const place = {
  id: z.string(),
  name: z.string(),
  subtitle: z.string().optional(),
  poi_category: z.string().nullish(),
};

export const MomentOverlayLocationFullSchema = z
  .object({ ...place, latitude: z.number(), longitude: z.number() })
  .transform((location) => camelcaseKeys(location));
export type MomentOverlayLocationFull = z.output<typeof MomentOverlayLocationFullSchema>;

const LocationWithoutCoordinatesSchema = z.object(place).transform((location) => camelcaseKeys(location));

export const MomentOverlaySearchLocationsResponseSchema = z.object({
  type: z.literal('locations'),
  locations: z.array(z.union([MomentOverlayLocationFullSchema, LocationWithoutCoordinatesSchema])),
});

export const MomentOverlayLocationByIdResponseSchema = z.object({
  type: z.literal('location'),
  location: MomentOverlayLocationFullSchema,
});

export const MomentOverlayWeatherResponseSchema = z.object({
  type: z.literal('weather'),
  weather: z
    .object({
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
    })
    .transform((weather) => camelcaseKeys(weather)),
});

/** What the server knows for a place or weather caption; `schema` is that of the answer to this request. */
export async function fetchOverlayData<Schema extends z.ZodType>(
  request: OverlayDataRequest,
  schema: Schema,
): Promise<z.output<Schema>> {
  const recaptcha_token = await getMomentOverlayDataRecaptchaToken();
  const reply = safeParseFunctionResponse(
    await getMomentOverlayData({ ...request, recaptcha_token }),
    schema,
  );
  if (!reply.success) throw reply.error;
  return reply.data;
}

async function getMomentOverlayDataRecaptchaToken() {
  const canAsk = getDefaultStore().get(recaptchaClientAtom).status === 'ok';
  if (!canAsk || !androidLocationCaptionRecaptchaEnabled()) return undefined;
  const action = BrivetRecaptchaAction.GET_MOMENT_OVERLAY_DATA;
  return getRecaptchaTokenUnlessAttested(action, 'get_moment_overlay_data', 'getMomentOverlayData');
}
