import type { CaptionData } from '../momentOverlay';

export interface MusicCaptionData {
  artist: string;
  song_title: string;
  /** The cover. */
  icon_url: string;
  spotify_url?: string;
  /** Given only where there is no `spotify_url`. */
  apple_music_url?: string;
  /** A few seconds to listen to. */
  preview_url?: string;
  isrc?: string;
}

/** The song of a received caption; null when it lacks what a song needs. */
export function captionDataToMusicCaptionData({ payload = {}, icon }: CaptionData): MusicCaptionData | null {
  const text = (key: string) => {
    const value = payload[key];
    return typeof value === 'string' && value !== '' ? value : undefined;
  };
  const [artist, song_title, icon_url] = [text('artist'), text('song_title'), icon?.data];
  const [spotify_url, apple_music_url] = [text('spotify_url'), text('apple_music_url')];
  const [preview_url, isrc] = [text('preview_url'), text('isrc')];
  if (!artist || !song_title || !icon_url) return null;
  if (!spotify_url && !apple_music_url) return null;
  return {
    artist,
    song_title,
    icon_url,
    ...(spotify_url ? { spotify_url } : { apple_music_url }),
    ...(preview_url && { preview_url }),
    ...(isrc && { isrc }),
  };
}
