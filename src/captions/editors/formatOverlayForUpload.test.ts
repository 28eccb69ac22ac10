/*
 * Pins down what is sent for each kind of caption, and when nothing is. Two helpers build the
 * item: `local` for captions made from what the editors hold, `readyMade` for those that come
 * complete from the remote source. The cases go from full overlays through payloads per type to
 * empty, copied and refused ones.
 */
import type { CaptionData } from '../display/momentOverlay';
import type { CaptionStates } from './captionStates';
import { formatOverlayForUpload } from './formatOverlayForUpload';

const local = (type: string, states: Partial<CaptionStates> = {}) =>
  formatOverlayForUpload(
    { overlayId: `caption:${type}`, source: 'local', caption: { type } },
    { caption: '', ...states },
  );
/**
 * The typed text is there to show that a ready-made caption takes no notice of it.
 */
const readyMade = (caption: CaptionData) =>
  formatOverlayForUpload({ overlayId: 'caption:party', source: 'remote', caption }, { caption: 'typed' });

const song = {
  song_title: 'Sun',
  artist: 'The Rays',
  icon_url: 'https://c/1.jpg',
  spotify_url: 'https://s/1',
};
const school = { name: 'Hill School', latitude: 51.5, longitude: -0.1 };

test('a caption is sent with its text, looks and content', () => {
  expect(local('standard', { caption: ' Hello\nyou ' })).toEqual({
    overlay_id: 'caption:standard',
    overlay_type: 'caption',
    alt_text: ' Hello\nyou ',
    data: {
      type: 'standard',
      text: ' Hello\nyou ',
      text_color: '#FFFFFFE6',
      max_lines: 4,
      background: { colors: [], material_blur: 'ultra_thin' },
    },
  });
  // The streak replaces the default text colour with its own and sets no blur, so `material_blur`
  // is missing altogether rather than undefined in meaning.
  expect(local('streak', { streakCaptionData: { count: 12 } })?.data).toEqual({
    type: 'streak',
    text: '12',
    text_color: '#1C1B1F',
    max_lines: 1,
    background: { colors: ['#FFD25F', '#EAA900'] },
    icon: { type: 'sf_symbol', data: 'flame.fill', color: '#1C1B1F' },
  });
});

// Each row holds the type, what the editors hold, the expected text and the expected payload. The
// song shows that its picture and Apple Music links stay out of the payload, and the two places
// show both shapes of a location: with coordinates, or with an id and a session token to look them
// up.
test.each<[string, Partial<CaptionStates>, string, object]>([
  ['review', { reviewCaptionData: { rating: 4.5, ratingComment: '' } }, '★4.5', { rating: 4.5, comment: '' }],
  [
    'review',
    { reviewCaptionData: { rating: 3, ratingComment: 'fine' } },
    '★3 - fine',
    { rating: 3, comment: 'fine' },
  ],
  [
    'music',
    { musicCaptionData: { ...song, apple_music_url: 'https://a/1', isrc: 'X1' } },
    'Sun The Rays',
    { song_title: 'Sun', artist: 'The Rays', spotify_url: 'https://s/1', isrc: 'X1' },
  ],
  [
    'location',
    { locationCaptionData: { ...school, poiCategory: 'School' } },
    'Hill School',
    { location_name: 'Hill School', location_coords: [51.5, -0.1], mk_poi_category: 'MKPOICategorySchool' },
  ],
  [
    'location',
    { locationCaptionData: { name: 'Pier', locationId: 'p1', sessionToken: 's1' } },
    'Pier',
    { location_name: 'Pier', location_id: 'p1', session_token: 's1' },
  ],
  [
    'weather',
    {
      weatherCaptionData: {
        text: '22°C',
        wkCondition: 'mostlyCloudy',
        isDaylight: true,
        cloudCover: 0.7,
        temperature: 71.6,
      },
    },
    '22°C',
    { temperature: 71.6, wk_condition: 'mostlyCloudy', is_daylight: true, cloud_cover: 0.7 },
  ],
])('a %s caption of %j', (type, states, text, payload) => {
  expect(local(type, states)).toMatchObject({ alt_text: text, data: { text } });
  // The payload is compared in full, so a field too many fails here, while the text above is
  // matched only in part.
  expect(local(type, states)?.data.payload).toEqual(payload);
});

test('the time is that of sending, to the millisecond', () => {
  // The clock is held still, so that `Date.now()` below gives the very moment that was formatted.
  // Its 250 ms end up as .25 in a payload that counts in seconds.
  jest.useFakeTimers({ now: new Date(2026, 5, 1, 9, 5, 7, 250) });
  const time = local('time')?.data;
  expect(time?.text).toMatch(/^09:05/);
  expect(time?.payload).toEqual({ date: Date.now() / 1000 });
  jest.useRealTimers();
});

test('a caption without content is not sent', () => {
  expect(local('standard')).toBeNull();
  // A comment alone doesn't make a review: a rating of 0 counts as none.
  expect(local('review', { reviewCaptionData: { rating: 0, ratingComment: 'no stars' } })).toBeNull();
  // The song has its title and artist, yet without a Spotify link it is left out.
  expect(local('music', { musicCaptionData: { ...song, spotify_url: undefined } })).toBeNull();
  expect(local('location', { locationCaptionData: { ...school, name: '' } })).toBeNull();
  expect(local('weather')).toBeNull();
});

test('a ready-made caption is sent as it stands, but a picture only this app holds is marked', () => {
  const caption = {
    type: 'static_content',
    text: 'Party',
    text_color: '#000000E6',
    max_lines: 1,
    background: { colors: ['#5EFFF5'], material_blur: 'regular' },
  };
  const withIcon = (icon: CaptionData['icon']) => readyMade({ ...caption, icon })?.data.icon;

  expect(readyMade(caption)).toEqual({
    overlay_id: 'caption:party',
    overlay_type: 'caption',
    alt_text: 'Party',
    data: caption,
  });
  expect(withIcon({ type: 'emoji', data: '🪩', source: 'local' })).toEqual({ type: 'emoji', data: '🪩' });
  expect(withIcon({ type: 'image', data: 'a.png', source: 'local' })?.source).toBe('local');
  // An image that doesn't say where it comes from counts as remote.
  expect(withIcon({ type: 'image', data: 'https://a.png' })?.source).toBe('remote');
});

test('an unknown source or kind is refused', () => {
  expect(() => local('mood')).toThrow('Exhaustive check failed for caption type mood');
  // The type is a valid one here, so it is the source that gets refused.
  expect(() =>
    formatOverlayForUpload({ overlayId: '1', source: 'moon', caption: { type: 'time' } }, { caption: '' }),
  ).toThrow('Exhaustive check failed: moon');
});
