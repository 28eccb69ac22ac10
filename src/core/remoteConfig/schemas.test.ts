/*
 * Pins down which gaps in the suggestions' configuration are filled and which make it fail.
 */
import { FofConfigJsonCodec } from './schemas';

test('suggestions read an unknown version as the first, but never go without weights', () => {
  const sort_weights = {
    contact_with_emoji: 1,
    fof_per_mutual: 2,
    contact_per_mutual: 3,
    with_photo: 4,
    random: 5,
  };
  // The codec reads text, so each case is turned into JSON first.
  const read = (config: unknown) => FofConfigJsonCodec.safeParse(JSON.stringify(config));

  expect(read({ sort_weights, api_version: 'v2' }).data).toEqual({
    sort_weights,
    api_version: 'v1',
    dismissed_list_cap: 100,
    hide_mutual_count: false,
  });
  expect(read({ sort_weights }).data?.api_version).toBe('v1');
  // Weights have no default, so their absence fails the whole record.
  expect(read({}).success).toBe(false);
  expect(read(null)).toEqual({ success: true, data: null });
});
