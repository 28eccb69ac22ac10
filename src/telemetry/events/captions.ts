/*
 * Defines the events around captions: tapped overlays, picked songs, weather and locations. A tap
 * gathers its parameters from the parts the caption has, such as a link or a song, while absent
 * values are dropped by `event`.
 */
import { both, listed } from '../delivery';
import { event } from '../event';

interface CaptionSong {
  apple_music_url?: string | null;
  spotify_url?: string | null;
  preview_url?: string | null;
  song_title: string;
  artist: string;
  isrc?: string | null;
}

/**
 * `overlay_type` is fixed here and `captionType` tells the kind. Spreading a missing `musicData`
 * adds nothing, so the `oc:mus:` fields appear only for songs.
 */
export const logTappedOverlay = event(
  'tapped_overlay',
  both,
  (tapped: {
    overlayId: string;
    captionType: string;
    musicData?: CaptionSong | null;
    linkUrl?: string | null;
  }) => ({
    overlay_id: tapped.overlayId,
    overlay_type: 'caption',
    caption_type: tapped.captionType,
    'oc:link:url': tapped.linkUrl,
    ...(tapped.musicData && songParams(tapped.musicData)),
  }),
);

/**
 * With both addresses present 'apple_music' wins; with neither the provider is undefined and is
 * left out. The preview address itself is not sent, only whether there is one.
 */
function songParams(song: CaptionSong) {
  return {
    'oc:mus:provider': song.apple_music_url ? 'apple_music' : song.spotify_url ? 'spotify' : undefined,
    'oc:mus:has_preview_url': Boolean(song.preview_url),
    'oc:mus:song_title': song.song_title,
    'oc:mus:artist': song.artist,
    'oc:mus:isrc': song.isrc,
  };
}

/**
 * The short form 'apple' is used here, unlike the 'apple_music' of a tapped song.
 */
type MusicProvider = 'spotify' | 'apple';

export const logMusicCaptionPickSongTapped = event(
  'music_caption_pick_song_tapped',
  both,
  (provider: MusicProvider) => ({ provider }),
);
export const logMusicCaptionOpenedSong = event(
  'music_caption_opened_song',
  both,
  (provider: MusicProvider) => ({ provider, is_alternate_provider: false }),
);

/**
 * Missing readings are omitted, but a temperature of 0 or a false `is_daylight` is still sent.
 */
export const logWeatherFetched = event(
  'weather_fetched',
  listed,
  (weather: {
    success: boolean;
    condition?: string;
    temperature?: number;
    cloud_cover?: number;
    is_daylight?: boolean;
    symbol_name?: string;
  }) => weather,
);

export const logLocationAccessRequested = event(
  'location_access_requested',
  listed,
  (request: { accepted: boolean; prompted_from: 'location_picker' | 'add_weather' }) => request,
);
export const logLocationPickerOpened = event('location_picker_opened', listed);
export const logLocationPickerSelection = event(
  'location_picker_selection',
  listed,
  (selection: { category?: string | null; is_current_location: boolean }) => selection,
);
