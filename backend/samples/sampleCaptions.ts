/*
 * Gathers example overlays of several kinds: weather, review, location and some from the built-in
 * catalogue. The hand-made ones pass through caption, which gives them a common shape. The
 * sampleYear module picks from the list by remainder, so its order and length decide which day
 * gets which overlay.
 */
import { defaultOverlayCatalogue } from '../../src/core/remoteConfig/builtInCaptions';

interface Look {
  text: string;
  colors?: string[];
  symbol?: string;
  payload: object;
}

/**
 * Without a symbol the spread adds nothing, so the icon key is absent and not merely undefined.
 */
const caption = (type: string, { text, colors = [], symbol, payload }: Look) => ({
  overlay_id: `caption:${type}`,
  overlay_type: 'caption',
  alt_text: text,
  data: {
    type,
    text,
    text_color: '#FFFFFFE6',
    max_lines: 1,
    background: { colors, material_blur: 'regular' },
    ...(symbol && { icon: { type: 'sf_symbol', data: symbol } }),
    payload,
  },
});

/**
 * The label stays in Celsius while the payload carries Fahrenheit: 24 becomes 24 * 1.8 + 32 =
 * 75.2.
 */
const weather = (degrees: number, wk_condition: string, symbol: string, cloud_cover: number) =>
  caption('weather', {
    text: `${degrees}°C`,
    symbol,
    payload: { temperature: degrees * 1.8 + 32, wk_condition, is_daylight: true, cloud_cover },
  });

/**
 * Catalogue items whose caption has no text yield an empty array, which flatMap drops. Of the
 * rest, only those with party_time or ootd in their id remain.
 */
const readyMade = defaultOverlayCatalogue
  .flatMap(({ items }) => items)
  .flatMap(({ overlay_id, caption }) =>
    'text' in caption ? [{ overlay_id, overlay_type: 'caption', alt_text: caption.text, data: caption }] : [],
  )
  .filter(({ overlay_id }) => /party_time|ootd/.test(overlay_id));

/** What people tell with a photo besides plain words. */
export const sampleCaptions = [
  weather(24, 'clear', 'sun.max.fill', 0),
  caption('review', {
    text: '★4.5 - best of the street',
    payload: { rating: 4.5, comment: 'best of the street' },
  }),
  ...readyMade,
  weather(11, 'rain', 'cloud.rain.fill', 0.9),
  caption('location', {
    text: 'Vondelpark',
    payload: {
      location_name: 'Vondelpark',
      location_coords: [52.358, 4.8686],
      mk_poi_category: 'MKPOICategoryPark',
    },
  }),
];
