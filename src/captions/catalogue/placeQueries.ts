/*
 * Builds the query options for searching places and for looking up a single one, both answered by
 * fetchOverlayData. What shapes an answer is part of the query key, so another language or session
 * token gets an entry of its own. Search results count as fresh for a minute, a single place for
 * as long as it stays in the cache.
 */
import { queryOptions } from '@tanstack/react-query';
import {
  type Coordinates,
  fetchOverlayData,
  GetMomentOverlayDataRequestType,
  MomentOverlayLocationByIdResponseSchema,
  MomentOverlaySearchLocationsResponseSchema,
} from './overlayData';

export const MIN_QUERY_LENGTH_FOR_NEARBY_LOCATIONS = 3;

/** Places by name, near the user when their position is known. */
export function nearbyLocationsQueryOptions(
  text: string,
  position: Coordinates | undefined,
  language: string | undefined,
  session_token: string,
) {
  const query = text.trim();
  // Copies just the two coordinates, so that further fields on the position object can't change
  // the key or be sent along. An unknown position stays undefined.
  const user_location = position && { latitude: position.latitude, longitude: position.longitude };
  return queryOptions({
    queryKey: ['nearbyLocations', query, user_location, language, session_token],
    enabled: query.length >= MIN_QUERY_LENGTH_FOR_NEARBY_LOCATIONS,
    staleTime: 60_000,
    // Lower case is applied only to what is sent. "Canal" and "canal" therefore ask the same
    // question but have separate cache entries, while " Canal " shares that of "Canal".
    queryFn: () =>
      fetchOverlayData(
        {
          request_type: GetMomentOverlayDataRequestType.SEARCH_LOCATIONS,
          user_location,
          query: query.toLowerCase(),
          language,
          session_token,
        },
        MomentOverlaySearchLocationsResponseSchema,
      ),
  });
}

/** One place with its position, which the search does not always give. */
export const locationByIdQueryOptions = (
  id: string,
  language: string | undefined,
  session_token: string | undefined,
) =>
  queryOptions({
    queryKey: ['location', id, language, session_token],
    staleTime: Number.POSITIVE_INFINITY,
    queryFn: () =>
      fetchOverlayData(
        { request_type: GetMomentOverlayDataRequestType.LOCATION_BY_ID, id, language, session_token },
        MomentOverlayLocationByIdResponseSchema,
      ),
  });
