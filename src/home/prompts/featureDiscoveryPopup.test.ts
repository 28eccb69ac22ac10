/*
 * Checks which picture address the popup schema takes and what it refuses.
 */
import { FeatureDiscoveryPopupConfigSchema } from './featureDiscoveryPopup';

describe('feature popup', () => {
  // Everything but the picture is valid, so a failure comes from the picture alone.
  const popup = (picture: object) => ({
    campaign: 'spring',
    feature_set: [{ title: 'New', body: { en: 'Look' }, ...picture }],
    tag: 'New',
    tag_gradient: true,
    start_at: '2026-03-01T00:00:00Z',
    end_at: '2026-04-01T00:00:00Z',
    use_local_time_zone: false,
    layout_mode: 'list',
  });

  // An empty imageURL still wins over image_url, and then counts as missing.
  test.each([
    [{ image_url: 'https://a/1.png' }, 'https://a/1.png'],
    [{ imageURL: 'https://a/2.png', image_url: 'https://a/1.png' }, 'https://a/2.png'],
    [{ imageURL: '', image_url: 'https://a/1.png' }, undefined],
    [{}, undefined],
  ])('with the picture %j shows %s', (picture, imageUrl) => {
    // Either data or error is undefined, so both expectations hold for good and bad input.
    const { data, error } = FeatureDiscoveryPopupConfigSchema.safeParse(popup(picture));
    expect(data?.featureSet[0]?.imageUrl).toBe(imageUrl);
    expect(error?.issues[0]?.message).toBe(
      imageUrl ? undefined : 'Either imageURL or image_url must be provided',
    );
  });

  test('needs a feature to show', () => {
    // The empty list replaces the feature without a picture, so only its length can fail.
    expect(FeatureDiscoveryPopupConfigSchema.safeParse({ ...popup({}), feature_set: [] }).success).toBe(
      false,
    );
  });
});
