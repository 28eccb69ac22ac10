import type { QueryClient } from '@tanstack/react-query';
import type { MomentOverlayLocationFull } from '../../captions/catalogue/overlayData';
import { locationByIdQueryOptions } from '../../captions/catalogue/placeQueries';
import { timeout } from '../../core/async';
import { logger } from '../../core/logger';

const PATIENCE_MS = 10_000;

/** The place with its position, or null when it can't be had in time: a photo doesn't wait for it. */
export async function fetchLocationByIdWithTimeout(
  queryClient: QueryClient,
  id: string,
  language: string | undefined,
  sessionToken: string | undefined,
): Promise<MomentOverlayLocationFull | null> {
  try {
    const reply = queryClient.fetchQuery(locationByIdQueryOptions(id, language, sessionToken));
    return (await Promise.race([reply, timeout(PATIENCE_MS)])).location;
  } catch (cause) {
    logger.error(new Error('Failed to fetch location by ID with timeout', { cause }));
    return null;
  }
}
