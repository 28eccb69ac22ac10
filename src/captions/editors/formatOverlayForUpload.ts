/*
 * Turns a carousel item and what the editors hold into the overlay to send. A remote item is
 * copied field by field and ignores the editors' states. A local one gets its content by type,
 * which is then laid over common defaults; null content means there is nothing to send. The
 * previews in `OverlayItem` use the same path, so a change here also changes what people see
 * before they send.
 */
import {
  LocalCaptionType,
  OverlayIconType,
  RemoteConfigOverlayItemSource as Source,
} from '../../core/captionTypes';
import { colors, rgbaToHex } from '../../ui/colors';
import { MULTILINE_MAX_LINES } from '../captionLimits';
import type { RemoteConfigOverlayItem } from '../catalogue/overlayCatalogue';
import type { CaptionData, CaptionIcon, MomentOverlay } from '../display/momentOverlay';
import {
  getStreakCaptionBackgroundColors,
  STREAK_CAPTION_FOREGROUND_COLOR,
} from '../display/streakCaptionStyle';
import { getWeatherIcon } from '../display/weather/weatherLooks';
import type { CaptionStates, LocationCaptionData } from './captionStates';
import { getTimeCaptionString } from './getTimeCaptionString';

/** The caption to send for what the carousel shows, or null while that caption is empty. */
export function formatOverlayForUpload(
  { overlayId, source, caption }: RemoteConfigOverlayItem,
  states: CaptionStates,
): MomentOverlay | null {
  const data = source === Source.REMOTE ? copyReadyMade(caption) : makeCaption(source, caption.type, states);
  // The text doubles as the alt text, so the two can't differ.
  return data && { overlay_id: overlayId, overlay_type: 'caption', alt_text: data.text, data };
}

/**
 * Passes on the named fields only: anything else on the item, such as a payload or an effect,
 * stays behind.
 */
function copyReadyMade({ type, text, text_color, max_lines, background, icon }: CaptionData): CaptionData {
  return { type, text, text_color, max_lines, background, ...(icon && { icon: copyIcon(icon) }) };
}

function copyIcon({ type, data, source }: CaptionIcon): CaptionIcon {
  if (type !== OverlayIconType.IMAGE) return { type, data };
  // Only 'local' is kept as it is. Any other source, or none, becomes 'remote'.
  return { type, data, source: source === 'local' ? 'local' : 'remote' };
}

/**
 * Throws on a source that is neither remote nor local, before it looks at the type.
 */
function makeCaption(source: string, type: string, states: CaptionStates): CaptionData | null {
  if (source !== Source.LOCAL) throw new Error(`Exhaustive check failed: ${source}`);
  const content = getContent(type as LocalCaptionType, states);
  if (!content) return null;
  // Colours and blur move into `background`. What remains is spread last below, so a type's own
  // `text_color` or `max_lines` beats the default: a standard caption gets `MULTILINE_MAX_LINES`
  // instead of 1.
  const { colors: background = [], blur, ...caption } = content;
  return {
    type,
    text_color: rgbaToHex(colors.CAPTION_TEXT),
    max_lines: 1,
    background: { colors: background, ...(blur && { material_blur: blur }) },
    ...caption,
  };
}

/**
 * What one type contributes. Fields that are left out fall back to the defaults in `makeCaption`,
 * or are not sent.
 */
interface Content extends Pick<CaptionData, 'text_color' | 'max_lines' | 'icon' | 'payload' | 'effect'> {
  text: string;
  colors?: string[];
  /** What readers fill a background without colours with. */
  blur?: 'regular' | 'ultra_thin';
}

/**
 * Null stands for a caption that is still empty. Time and streak never give null, as they need
 * nothing from the editors.
 */
function getContent(type: LocalCaptionType, states: CaptionStates): Content | null {
  switch (type) {
    case LocalCaptionType.TIME: {
      // Read once, so that the text and the payload tell the same moment. The payload is in
      // seconds and keeps the milliseconds as a fraction.
      const now = new Date();
      return {
        text: getTimeCaptionString(now),
        blur: 'regular',
        icon: { type: OverlayIconType.SF_SYMBOL, data: 'clock.fill', color: rgbaToHex(colors.WHITE80) },
        payload: { date: now.getTime() / 1000 },
      };
    }
    case LocalCaptionType.STANDARD:
      return states.caption
        ? { text: states.caption, blur: 'ultra_thin', max_lines: MULTILINE_MAX_LINES }
        : null;
    case LocalCaptionType.REVIEW: {
      // Without review data the rating is 0, which the next line takes for an empty caption,
      // whatever the comment.
      const { rating, ratingComment: comment } = states.reviewCaptionData ?? { rating: 0, ratingComment: '' };
      if (!rating) return null;
      // A rating of 3 with the comment "fine" reads "★3 - fine"; without a comment it is just
      // "★3".
      const text = comment ? `★${rating} - ${comment}` : `★${rating}`;
      return { text, blur: 'regular', payload: { rating, comment } };
    }
    case LocalCaptionType.MUSIC: {
      // The link decides whether there is a song to send; title and artist alone are not enough.
      if (!states.musicCaptionData?.spotify_url) return null;
      const { artist, song_title, icon_url, spotify_url, preview_url, isrc } = states.musicCaptionData;
      return {
        text: `${song_title} ${artist}`,
        blur: 'ultra_thin',
        icon: { type: OverlayIconType.IMAGE, data: icon_url, source: 'url' },
        payload: {
          artist,
          song_title,
          spotify_url,
          ...(preview_url && { preview_url }),
          ...(isrc && { isrc }),
        },
      };
    }
    case LocalCaptionType.LOCATION: {
      const place = states.locationCaptionData;
      // A place without a name counts as empty, even when it has coordinates.
      return place?.name ? { text: place.name, blur: 'regular', payload: getPlacePayload(place) } : null;
    }
    case LocalCaptionType.WEATHER: {
      const weather = states.weatherCaptionData;
      if (!weather) return null;
      // Weather without a matching symbol is still sent, only without an icon.
      const symbol = getWeatherIcon(weather)?.symbol;
      return {
        text: weather.text,
        colors: [...(weather.backgroundColors ?? [])],
        blur: 'regular',
        ...(symbol && { icon: { type: OverlayIconType.SF_SYMBOL, data: symbol } }),
        ...(weather.effect && { effect: weather.effect }),
        payload: {
          temperature: weather.temperature,
          wk_condition: weather.wkCondition,
          is_daylight: weather.isDaylight,
          cloud_cover: weather.cloudCover,
        },
      };
    }
    case LocalCaptionType.STREAK:
      // An unknown count is shown as 0.
      return {
        text: String(states.streakCaptionData?.count ?? 0),
        colors: getStreakCaptionBackgroundColors(),
        text_color: STREAK_CAPTION_FOREGROUND_COLOR,
        icon: {
          type: OverlayIconType.SF_SYMBOL,
          data: 'flame.fill',
          color: STREAK_CAPTION_FOREGROUND_COLOR,
        },
      };
    default:
      // `satisfies never` makes a new caption type without a case fail to compile. The throw is
      // for strings that got in through the cast in `makeCaption`.
      throw new Error(`Exhaustive check failed for caption type ${type satisfies never}`);
  }
}

function getPlacePayload(place: LocationCaptionData) {
  const location_name = place.name;
  // The presence of `locationId` tells the two shapes of a place apart.
  if ('locationId' in place) {
    return { location_name, location_id: place.locationId, session_token: place.sessionToken };
  }
  // Latitude goes first. A category gets its prefix here: "School" is sent as
  // "MKPOICategorySchool".
  return {
    location_name,
    location_coords: [place.latitude, place.longitude],
    ...(place.poiCategory && { mk_poi_category: `MKPOICategory${place.poiCategory}` }),
  };
}
