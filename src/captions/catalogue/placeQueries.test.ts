/*
 * Runs the place and weather requests against a test backend as a signed-in user. The first test
 * follows the path of a person who searches: find places by name, then ask for the position of one
 * that came without. The second calls fetchOverlayData directly, once with the matching schema and
 * once with the wrong one.
 */
import { READY_PASSWORD } from '../../../backend/readyPeople';
import { startTestBackend } from '../../../scripts/test/backend';
import { createQueryClient } from '../../core/queryCache';
import { signInWithEmailAndPassword } from '../../native/auth';
import { fetchOverlayData, MomentOverlayWeatherResponseSchema } from './overlayData';
import { locationByIdQueryOptions, nearbyLocationsQueryOptions } from './placeQueries';

startTestBackend();
beforeAll(() => signInWithEmailAndPassword('ada@example.com', READY_PASSWORD));

const here = { latitude: 52.3676, longitude: 4.9041 };

test('finds places by a part of their name, and the position of one that came without', async () => {
  const client = createQueryClient();
  const search = (text: string) => nearbyLocationsQueryOptions(text, here, 'en-US', 'token');
  // Spaces at the ends don't count: two letters remain, one short of the three needed.
  expect(search(' ca ').enabled).toBe(false);

  const { locations } = await client.fetchQuery(search(' Canal '));
  // The search may list places with or without a position; this picks one that makes the second
  // request necessary.
  const place = locations.find((found) => !('latitude' in found));
  expect(place?.name).toMatch('Canal');
  const { location } = await client.fetchQuery(locationByIdQueryOptions(place?.id ?? '', 'en-US', 'token'));
  // With zero digits, closeTo accepts a difference below 0.5, so any latitude between about 51.87
  // and 52.87 passes.
  expect(location).toMatchObject({ name: place?.name, latitude: expect.closeTo(here.latitude, 0) });

  // Stops retries, so that the failing request below rejects at its first answer.
  client.setDefaultOptions({ queries: { retry: false } });
  await expect(client.fetchQuery(locationByIdQueryOptions('nowhere', 'en-US', 'token'))).rejects.toThrow(
    'There is no such place.',
  );
});

test('reads the weather, and refuses an answer of another kind', async () => {
  const request = { request_type: 'weather', user_location: here } as const;
  const { weather } = await fetchOverlayData(request, MomentOverlayWeatherResponseSchema);
  expect(weather).toMatchObject({
    conditionCode: expect.any(String),
    cloudCoverLowAltPct: expect.any(Number),
  });
  const search = {
    request_type: 'search_locations',
    query: 'canal',
    language: 'en',
    session_token: '',
  } as const;
  // The request itself is valid, but its answer has the type "locations" where the schema wants
  // "weather". The error names the field that differs.
  await expect(fetchOverlayData(search, MomentOverlayWeatherResponseSchema)).rejects.toThrow('type');
});
