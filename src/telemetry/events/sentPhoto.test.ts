/*
 * Checks which parameters reach the 'sent_image' event for many kinds of photo, and which music
 * provider a tapped overlay reports. Each case overrides a few fields of one base photo, calls the
 * real logging function and reads the result back from the shared record of native calls. Expected
 * objects name only the parameters a case is about. The record is not cleared between cases, so
 * lookups take the latest matching event.
 */
import { MediaTypes } from '../../core/mediaTypes';
import { sent } from '../../native/browser/sentRecord';
import { logTappedOverlay } from './captions';
import { logSentPhoto, type SentPhotoEventInput } from './sentPhoto';

/**
 * A photo with neither media, overlay nor camera details, so a parameter from one of those can
 * only come from the case's own input.
 */
const photo: SentPhotoEventInput = {
  showPersonally: false,
  friendsCount: 3,
  totalFriendCount: 5,
  pickedFriends: true,
  destination: 'friends',
  group: null,
  sentToGroupOnly: false,
  caption: '',
  flashOn: false,
  backFacing: true,
};

/**
 * Searches from the end so that events left by earlier cases are passed over. If the event was not
 * sent, the result is undefined despite the cast.
 */
const paramsOf = (name: string) => {
  const event = sent.findLast(({ operation, args }) => operation === 'logEvent' && args[0] === name);
  return event?.args[1] as Record<string, unknown>;
};

/**
 * Reads the record straight after the call without awaiting, so the test relies on logEvent being
 * recorded before logSentPhoto returns.
 */
const sentParams = (input: Partial<SentPhotoEventInput>) => {
  logSentPhoto({ ...photo, ...input });
  return paramsOf('sent_image');
};

/**
 * data is spread last, so a case can replace the empty text, as the streak cases do.
 */
const captioned = (type: string, data: { text?: string; icon?: { data: string }; payload?: unknown }) => ({
  overlay: { overlay_id: 'caption:1', overlay_type: 'caption', data: { type, text: '', ...data } },
});

/**
 * With the limit at 10 seconds and a tolerance of 0.2, 10.2 is still not long and 10.3 is.
 */
const video = (duration: number) => ({
  mediaToUpload: { type: MediaTypes.capturedVideo, duration, fileSize: 9 },
  defaultMaximumDuration: 10,
});

/**
 * Has no address of a music service; the cases add one, since that decides the provider.
 */
const song = { song_title: 'Song', artist: 'Band', isrc: 'X1' };
/**
 * Has no category, so used alone it stands for a place that is not a point of interest.
 */
const place = { location_coords: [1, 2], location_name: 'Hill School' };

// The plain caption has length 8 because length counts UTF-16 units: three for 'Hi ', two for each
// emoji and one for the line break. In the filter case the first filter's width of 1920 wins over
// the second's 'max', while the photo settings come from the second, the only one that has them.
test.each<[string, Partial<SentPhotoEventInput>, Record<string, unknown>]>([
  ['without a caption', {}, { contains_caption: false, caption_length: undefined, group: undefined }],
  [
    'with a plain caption',
    { caption: 'Hi 💛\n🎉', captionLinesCount: 2 },
    {
      contains_caption: true,
      caption_length: 8,
      caption_is_multiline: true,
      caption_contains_emojis: 2,
      caption_contains_only_emojis: false,
    },
  ],
  [
    'from the library',
    { mediaToUpload: { type: 'cameraRollImage' }, zoom: 2 },
    { camera_roll: true, zoom: undefined },
  ],
  [
    'filmed up to the limit',
    video(10.2),
    { content_type: 'video', video_duration: 10.2, video_is_long: false },
  ],
  ['filmed beyond the limit', video(10.3), { video_file_size: 9, video_is_long: true }],
  [
    'by a camera with rounded values',
    { cameraDevice: { id: 'back', focalLength: 4.255, minZoom: 0, maxZoom: 7.456 } },
    { android_camera_focal_length: 4.26, android_camera_min_zoom: undefined, android_camera_max_zoom: 7.46 },
  ],
  [
    'with format filters, the first one deciding',
    {
      cameraFormatFilters: [
        { videoResolution: { width: 1920 } },
        { videoResolution: 'max', photoResolution: 'max', photoAspectRatio: 1 },
      ],
    },
    {
      android_format_filter_video_size: '1920x',
      android_format_filter_photo_size: 'max',
      android_format_filter_photo_ratio: 1,
    },
  ],
  ['with a review', captioned('review', { payload: { rating: 4, comment: 'ok' } }), { 'oc:rev:rating': 4 }],
  [
    'with a time',
    captioned('time', { payload: { date: new Date(2024, 0, 5, 13, 30).getTime() / 1000 } }),
    { 'oc:time:hour': 13.5 },
  ],
  ['with a streak', captioned('streak', { text: '12 days, 3 to go' }), { 'oc:strk:length': 12 }],
  ['with a streak of no length', captioned('streak', { text: 'soon' }), { 'oc:strk:length': undefined }],
  [
    'with a song of Spotify',
    captioned('music', { payload: { ...song, spotify_url: 'https://s', preview_url: null } }),
    { 'oc:mus:provider': 'spotify', 'oc:mus:has_preview_url': true, 'oc:mus:song_title': 'Song' },
  ],
  [
    'with a song of Apple Music',
    captioned('music', { payload: { ...song, apple_music_url: 'https://a' } }),
    { 'oc:mus:provider': undefined, 'oc:mus:has_preview_url': false },
  ],
  [
    'at a school',
    captioned('location', { payload: { ...place, mk_poi_category: 'MKPOICategorySchool' } }),
    {
      'oc:loc:is_poi': true,
      'oc:loc:mk_category:school': 'Hill School',
      'oc:loc:mk_category:university': undefined,
    },
  ],
  ['at no known place', captioned('location', { payload: place }), { 'oc:loc:is_poi': false }],
  [
    'with the weather',
    captioned('weather', { icon: { data: 'sun' }, payload: { wk_condition: 'clear', temperature: 21 } }),
    { contains_overlay: true, 'oc:wthr:temp': 21, 'oc:wthr:symbol_name': 'sun' },
  ],
])('a photo sent %s', (_case, input, expected) => {
  const params = sentParams(input);
  // Comparing pairs makes a failure show the parameter's name. An expected undefined is met by a
  // missing key as well as by one set to undefined.
  for (const [key, value] of Object.entries(expected)) expect([key, params[key]]).toEqual([key, value]);
});

// The first row has both addresses and shows that Apple Music takes precedence in this event.
test.each([
  [{ apple_music_url: 'https://a', spotify_url: 'https://s' }, 'apple_music'],
  [{ spotify_url: 'https://s' }, 'spotify'],
  [{}, undefined],
])('a tapped song of %j has the provider %s', (address, provider) => {
  logTappedOverlay({ overlayId: 'caption:1', captionType: 'music', musicData: { ...song, ...address } });
  expect(paramsOf('tapped_overlay')).toMatchObject({
    caption_type: 'music',
    'oc:mus:has_preview_url': false,
  });
  // Checked apart from the object match so that the row expecting undefined also passes when the
  // key is absent.
  expect(paramsOf('tapped_overlay')['oc:mus:provider']).toBe(provider);
});
