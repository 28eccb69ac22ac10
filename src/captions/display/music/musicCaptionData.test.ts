/*
 * Covers the reading of a song from a caption and the check on addresses. The two are separate:
 * the reader accepts any non-empty string as an address, which is why 'spotify' will do here, and
 * `isValidMusicUrl` judges it later.
 */
import { isValidMusicUrl } from './isValidMusicUrl';
import { captionDataToMusicCaptionData } from './musicCaptionData';

const song = { artist: 'A', song_title: 'S', spotify_url: 'spotify' };
const read = (payload: object, cover = 'cover') =>
  captionDataToMusicCaptionData({
    type: 'music',
    payload: payload as Record<string, unknown>,
    icon: { type: 'image', data: cover },
  });

test('a song is shown only with all that belongs to it', () => {
  expect(read(song)).toEqual({ ...song, icon_url: 'cover' });
  // With both services given only Spotify's address is kept, and empty optional texts vanish.
  expect(read({ ...song, apple_music_url: 'apple', preview_url: '', isrc: '' })).toEqual({
    ...song,
    icon_url: 'cover',
  });
  expect(read({ ...song, spotify_url: '', apple_music_url: 'apple' })).toMatchObject({
    apple_music_url: 'apple',
  });
  expect(read(song, '')).toBeNull();
  // Each case spoils one required field: empty, not a string, or null with no Apple address to
  // stand in.
  for (const missing of [{ artist: '' }, { song_title: 7 }, { spotify_url: null }]) {
    expect(read({ ...song, ...missing })).toBeNull();
  }
  expect(captionDataToMusicCaptionData({ type: 'music' })).toBeNull();
});

test('a caption can only lead to a music service', () => {
  // The refused ones include plain http, a name that merely ends in "spotify.com" without a dot
  // before it, and one that merely begins with it.
  const isOpened = [
    'https://open.spotify.com/track/1',
    'https://spotify.com',
    'https://music.apple.com/album/1',
    'http://open.spotify.com/track/1',
    'https://notspotify.com/track/1',
    'https://spotify.com.example/track/1',
    'javascript:alert(1)',
    'spotify',
  ].map(isValidMusicUrl);
  expect(isOpened).toEqual([true, true, true, false, false, false, false, false]);
});
