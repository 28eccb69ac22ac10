/*
 * Turns the caption or other overlay of a sent photo into event parameters. sentCaptionParams adds
 * the general fields, and detailsOf adds prefixed fields that depend on the caption type. The
 * payload is untyped, so its shape is checked before most fields are read, and a payload that
 * lacks the deciding key adds nothing.
 */
import type { LocalCaptionType, RemoteCaptionType } from '../../core/captionTypes';

/** A caption as it was sent with a photo; only what its event tells. */
export interface SentCaption {
  overlay_id: string;
  overlay_type: string;
  data: {
    type: string;
    effect?: string | null;
    text?: string;
    icon?: { data: string } | null;
    payload?: unknown;
  };
}

export function sentCaptionParams({ overlay_id, overlay_type, data }: SentCaption) {
  // An overlay of another kind is only counted. contains_caption is left out, so the value a
  // caller has already set stays.
  if (overlay_type !== 'caption') return { contains_overlay: true };
  return {
    contains_overlay: true,
    contains_caption: true,
    overlay_id,
    overlay_type,
    caption_type: data.type,
    caption_effect: data.effect,
    ...detailsOf(data),
  };
}

function detailsOf({ type, text, icon, payload }: SentCaption['data']): Record<string, unknown> {
  // The cast lets the compiler check that the switch covers both unions. It proves nothing at
  // runtime, where an unlisted type ends in the throw below.
  const kind = type as LocalCaptionType | RemoteCaptionType;
  // Null becomes undefined here because typeof null is 'object', and the in operator would then
  // throw.
  const details = (payload ?? undefined) as Record<string, unknown> | undefined;
  // Asks whether the key is present, not whether it has a value: preview_url set to null still
  // counts.
  const has = (key: string) => typeof details === 'object' && key in details;

  switch (kind) {
    case 'standard':
      return { 'oc:std:caption_length': text?.length };
    case 'review':
      return has('rating') ? { 'oc:rev:rating': details?.rating, 'oc:rev:comment': details?.comment } : {};
    case 'static_content':
      return { 'oc:status:type': text };
    case 'time': {
      if (!details) return {};
      // The payload's date is in seconds while Date takes milliseconds. The hour is in the
      // device's time zone and keeps the minutes as a fraction: 13:30 gives 13.5.
      const time = new Date(Number(details.date) * 1000);
      return { 'oc:time:hour': time.getHours() + time.getMinutes() / 60 };
    }
    case 'streak': {
      // Takes the first run of digits, so '12 days, 3 to go' gives 12. Text without digits leaves
      // the length undefined rather than NaN.
      const length = text?.match(/\d+/)?.[0];
      return { 'oc:strk:length': length && Number(length) };
    }
    case 'music':
      return details
        ? {
            'oc:mus:provider': details.spotify_url ? 'spotify' : undefined,
            'oc:mus:has_preview_url': has('preview_url'),
            'oc:mus:song_title': details.song_title,
            'oc:mus:artist': details.artist,
            'oc:mus:isrc': details.isrc,
          }
        : {};
    case 'location': {
      // Without coordinates nothing is told about the place. With them, its name is sent only when
      // the category is a school or a university.
      if (!has('location_coords')) return {};
      const category = details?.mk_poi_category;
      const name = details?.location_name;
      return {
        'oc:loc:mk_category': category,
        'oc:loc:is_poi': Boolean(category),
        'oc:loc:mk_category:school': category === 'MKPOICategorySchool' ? name : undefined,
        'oc:loc:mk_category:university': category === 'MKPOICategoryUniversity' ? name : undefined,
      };
    }
    // The symbol comes from the caption's icon, the other values from the payload.
    case 'weather':
      return has('wk_condition')
        ? {
            'oc:wthr:wk_condition': details?.wk_condition,
            'oc:wthr:temp': details?.temperature,
            'oc:wthr:cloud_cover': details?.cloud_cover,
            'oc:wthr:is_daylight': details?.is_daylight,
            'oc:wthr:symbol_name': icon?.data,
          }
        : {};
    default:
      throw new Error(`Exhaustive check failed for caption type ${kind satisfies never}`);
  }
}
