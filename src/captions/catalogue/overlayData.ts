/*
 * Fetches place and weather data from the server and gives it back in camel case. A request first
 * gets a reCAPTCHA token where one can be had, then goes through the server function, and the
 * reply is parsed with the schema that the caller chose. The schemas build on those of the
 * contract, so a reply of the wrong kind rejects instead of reaching a caption.
 */
import camelcaseKeys from 'camelcase-keys';
import { getDefaultStore } from 'jotai';
import type { z } from 'zod';
import { serverFunction } from '../../core/serverFunction';
import {
  BrivetRecaptchaAction,
  getRecaptchaTokenUnlessAttested,
  recaptchaClientAtom,
} from '../../session/attestation';
import * as contract from '../contract';
import { androidLocationCaptionRecaptchaEnabled } from '../remoteValues';

export interface Coordinates {
  latitude: number;
  longitude: number;
}

export const GetMomentOverlayDataRequestType = {
  WEATHER: 'weather',
  SEARCH_LOCATIONS: 'search_locations',
  LOCATION_BY_ID: 'location_by_id',
} as const;

// Inside the app the answers have the app's own names.
export const MomentOverlaySearchLocationsResponseSchema = contract.placesAnswer.transform((answer) =>
  camelcaseKeys(answer, { deep: true }),
);
export const MomentOverlayLocationByIdResponseSchema = contract.placeAnswer.transform((answer) =>
  camelcaseKeys(answer, { deep: true }),
);
/**
 * The conversion also reaches nested objects: weather.cloud_cover_low_alt_pct becomes
 * weather.cloudCoverLowAltPct.
 */
export const MomentOverlayWeatherResponseSchema = contract.weatherAnswer.transform((answer) =>
  camelcaseKeys(answer, { deep: true }),
);

/**
 * Taken from the answer for a single place, where the position is required, so latitude and
 * longitude need no check.
 */
export type MomentOverlayLocationFull = z.output<typeof MomentOverlayLocationByIdResponseSchema>['location'];
/** A place that was searched for. Some come without their position. */
export type MomentOverlayListedLocation = z.output<
  typeof MomentOverlaySearchLocationsResponseSchema
>['locations'][number];

const getMomentOverlayData = serverFunction('getMomentOverlayData', contract.getMomentOverlayData);

/** What the server knows for a place or weather caption; `schema` is that of the answer to this request. */
export async function fetchOverlayData<Schema extends z.ZodType>(
  request: z.input<typeof contract.getMomentOverlayData.payload>,
  schema: Schema,
): Promise<z.output<Schema>> {
  const recaptcha_token = await getMomentOverlayDataRecaptchaToken();
  // The token stands after the spread and so wins over one in the request. A schema of another
  // kind throws here, as the literal `type` in the answer does not match.
  return schema.parse(await getMomentOverlayData({ ...request, recaptcha_token }));
}

async function getMomentOverlayDataRecaptchaToken() {
  // Read from the store at each request, outside of React, so a client that becomes ready later is
  // used from the next request on.
  const canAsk = getDefaultStore().get(recaptchaClientAtom).status === 'ok';
  // Without a token the request still goes out; the contract has the field as optional.
  if (!canAsk || !androidLocationCaptionRecaptchaEnabled()) return undefined;
  const action = BrivetRecaptchaAction.GET_MOMENT_OVERLAY_DATA;
  return getRecaptchaTokenUnlessAttested(action, 'get_moment_overlay_data', 'getMomentOverlayData');
}
