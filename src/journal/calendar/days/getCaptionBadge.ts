/*
 * Maps a caption to an emoji: by its type for music, by its overlay id for ready-made ones, by its
 * symbol's name for weather.
 */
import type { MomentOverlay } from '../../../captions/display/momentOverlay';

const WEATHER: Partial<Record<string, string>> = {
  'cloud.fill': '☁️',
  'cloud.bolt.fill': '🌩️',
  'cloud.bolt.rain.fill': '⛈️',
  'cloud.rain.fill': '🌧️',
  'cloud.sun.fill': '⛅',
  'moon.stars.fill': '🌙',
  'sun.max.fill': '☀️',
  'wind.fill': '💨',
};

const READY_MADE: Partial<Record<string, string>> = {
  'caption:ootd': '👗',
  'caption:party_time': '🎉',
};

/** The emoji by which the calendar recalls what a photo's caption told; most captions have none. */
export function getCaptionBadge({ overlay_id, data }: MomentOverlay): string | undefined {
  if (data.type === 'music') return '🎵';
  if (data.type === 'static_content') return READY_MADE[overlay_id];
  const isSymbol = data.type === 'weather' && data.icon?.type === 'sf_symbol';
  // A symbol missing from the table gives undefined, and so no badge.
  return isSymbol ? WEATHER[data.icon?.data ?? ''] : undefined;
}
