import {
  AndroidCameraConfigJsonCodec,
  FeatureDiscoveryPopupConfigSchema,
  FofConfigJsonCodec,
  FriendRecommendationsResponseSchema,
  getDefaultAndroidCameraConfig,
  RewindEventJsonCodec,
  RewindScheduleJsonCodec,
  SignupSurveySchema,
} from './schemas';

const question = {
  survey_title: 'How did you hear of us?',
  survey_subtitle: 'Pick one',
  survey_options: ['A friend', 'Elsewhere'],
  analytics_property_name: 'source',
};

test('a camera setting that is sent replaces its default alone, and resolutions go by known names', () => {
  const withResolution = (resolution: string) =>
    AndroidCameraConfigJsonCodec.safeParse(JSON.stringify({ video: { resolution } }));
  const defaults = getDefaultAndroidCameraConfig();

  expect(defaults.video).toEqual({
    resolution: 'HD_16_9',
    previewWidth: 1280,
    previewHeight: 720,
    outputSize: 720,
  });
  expect(withResolution('HD_4_3').data).toEqual({
    ...defaults,
    video: { ...defaults.video, resolution: 'HD_4_3' },
  });
  expect(withResolution('HD').error?.issues).toMatchObject([
    { message: 'Expected a CommonResolutions name' },
  ]);
  expect(AndroidCameraConfigJsonCodec.safeParse('null').success).toBe(false);
});

test('suggestions read an unknown version as the first, but never go without weights', () => {
  const sort_weights = {
    contact_with_emoji: 1,
    fof_per_mutual: 2,
    contact_per_mutual: 3,
    with_photo: 4,
    random: 5,
  };
  const read = (config: unknown) => FofConfigJsonCodec.safeParse(JSON.stringify(config));

  expect(read({ sort_weights, api_version: 'v2' }).data).toEqual({
    sort_weights,
    api_version: 'v1',
    dismissed_list_cap: 100,
    hide_mutual_count: false,
  });
  expect(read({ sort_weights }).data?.api_version).toBe('v1');
  expect(read({}).success).toBe(false);
  expect(read(null)).toEqual({ success: true, data: null });
});

test('recommendations without a version are of the first; a later one is refused', () => {
  const recommendations = [{ user_uid: 'ada', mutual_friend_count: 2 }];
  const read = (answer: unknown) => FriendRecommendationsResponseSchema.safeParse(answer);

  expect(read({ recommendations }).data).toEqual({ version: 'v1', recommendations });
  expect(read({ version: 'v2', recommendations }).success).toBe(false);
  expect(read(null).success).toBe(false);
});

test('survey questions without options are left out', () => {
  const questions = [
    { ...question, is_randomized: 'yes' },
    { ...question, survey_options: [] },
  ];
  expect(SignupSurveySchema.parse(questions)).toEqual([
    {
      surveyTitle: 'How did you hear of us?',
      surveySubtitle: 'Pick one',
      surveyOptions: ['A friend', 'Elsewhere'],
      analyticsPropertyName: 'source',
      isRandomized: false,
      promptUserInput: false,
      isMultiSelect: false,
    },
  ]);
  expect(SignupSurveySchema.parse(null)).toEqual([]);
});

describe('feature popup', () => {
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

  test.each([
    [{ image_url: 'https://a/1.png' }, 'https://a/1.png'],
    [{ imageURL: 'https://a/2.png', image_url: 'https://a/1.png' }, 'https://a/2.png'],
    [{ imageURL: '', image_url: 'https://a/1.png' }, undefined],
    [{}, undefined],
  ])('with the picture %j shows %s', (picture, imageUrl) => {
    const { data, error } = FeatureDiscoveryPopupConfigSchema.safeParse(popup(picture));
    expect(data?.featureSet[0]?.imageUrl).toBe(imageUrl);
    expect(error?.issues[0]?.message).toBe(
      imageUrl ? undefined : 'Either imageURL or image_url must be provided',
    );
  });

  test('needs a feature to show', () => {
    expect(FeatureDiscoveryPopupConfigSchema.safeParse({ ...popup({}), feature_set: [] }).success).toBe(
      false,
    );
  });
});

describe('rewind', () => {
  const event = { uid: 'summer', start_at: 0, end_at: '2026-09-01T00:00:00Z', playback_config: {} };
  const readEvent = (changes: object) =>
    RewindEventJsonCodec.safeParse(JSON.stringify({ ...event, ...changes }));

  test('takes dates as milliseconds or as ISO text', () => {
    const { data } = readEvent({});
    expect(data?.startAt.toMillis()).toBe(0);
    expect(data?.endAt.toMillis()).toBe(Date.UTC(2026, 8, 1));
    expect(readEvent({ end_at: 'soon' }).success).toBe(false);
  });

  test('replaces the monthly one only of a real month', () => {
    expect(readEvent({ override_monthly_schedule: '2026-01' }).success).toBe(true);
    expect(readEvent({ override_monthly_schedule: '2026-13' }).success).toBe(false);
  });

  test('opens a day around the turn of the month unless told otherwise', () => {
    expect(RewindScheduleJsonCodec.parse('{}')).toEqual({
      opensHoursBeforeMonthTurn: 24,
      closesHoursAfterMonthTurn: 24,
      timeZone: 'current',
      eventIdTemplate: 'rewind_monthly_#month#_#year#',
      isPrefetchEnabled: false,
      playbackConfig: { playsCountdown: false, rankMoments: false },
    });
  });
});
