/** Every colour the app draws. A name that ends in two digits is its base colour at that opacity in per cent. */
export const colors = {
  BACKGROUND: 'rgba(6, 5, 5, 1)',
  BACKGROUND_50: 'rgba(6, 5, 5, 0.5)',
  MODAL_BACKGROUND: 'rgba(23, 23, 23, 1)',
  BOTTOM_SHEET_BACKGROUND: 'rgb(36, 36, 36)',
  BOTTOM_SHEET_SURFACE: 'rgba(43, 43, 43, 1)',
  CAPTION_TEXT: 'rgba(255, 255, 255, 0.9)',
  CAPTION_ULTRA_THIN_BG: 'rgba(51, 51, 51, 0.4)',
  CAPTION_REGULAR_BG: 'rgba(51, 51, 51, 0.8)',
  BLACK: 'rgba(0, 0, 0, 1)',
  BLACK90: 'rgba(0, 0, 0, 0.9)',
  BLACK80: 'rgba(0, 0, 0, 0.8)',
  BLACK60: 'rgba(0, 0, 0, 0.6)',
  BLACK40: 'rgba(0, 0, 0, 0.4)',
  BLACK35: 'rgba(0, 0, 0, 0.35)',
  BLACK30: 'rgba(0, 0, 0, 0.3)',
  BLACK20: 'rgba(0, 0, 0, 0.2)',
  DISABLED: 'rgba(36, 35, 38, 1)',
  LIGHT_GRAY: 'rgba(128, 128, 128, 1)',
  DARK_GRAY: 'rgba(51, 51, 51, 1)',
  WHITE: 'rgba(255, 255, 255, 1)',
  WHITE90: 'rgba(255, 255, 255, 0.9)',
  WHITE80: 'rgba(255, 255, 255, 0.8)',
  WHITE70: 'rgba(255, 255, 255, 0.7)',
  WHITE64: 'rgba(255, 255, 255, 0.64)',
  WHITE60: 'rgba(255, 255, 255, 0.6)',
  WHITE50: 'rgba(255, 255, 255, 0.5)',
  WHITE40: 'rgba(255, 255, 255, 0.4)',
  WHITE30: 'rgba(255, 255, 255, 0.3)',
  WHITE20: 'rgba(255, 255, 255, 0.2)',
  WHITE15: 'rgba(255, 255, 255, 0.15)',
  WHITE12: 'rgba(255, 255, 255, 0.12)',
  WHITE10: 'rgba(255, 255, 255, 0.1)',
  WHITE09: 'rgba(255, 255, 255, 0.09)',
  WHITE08: 'rgba(255, 255, 255, 0.08)',
  WHITE05: 'rgba(255, 255, 255, 0.05)',
  WHITE04: 'rgba(255, 255, 255, 0.04)',
  YELLOW: 'rgba(255, 183, 3, 1)',
  YELLOW20: 'rgba(255, 183, 3, 0.2)',
  RED: 'rgba(255, 67, 67, 1)',
  GOLD_PRIMARY: 'rgba(255, 184, 0, 1)',
  GOLD_PRIMARY20: 'rgba(255, 184, 0, 0.2)',
  BRIVET_SECONDARY: 'rgba(26, 18, 0, 1)',
  AVATAR_PLACEHOLDER_BG: 'rgba(56, 55, 55, 1)',
  JOURNALING_DAY_BG_COLOR: 'rgba(37, 37, 37, 1)',
  JOURNALING_DAY_BRIVET_BG_COLOR: 'rgba(61, 48, 10, 1)',
  JOURNALING_DAY_BRIVET_BORDER_COLOR: 'rgba(250, 184, 0, 1)',
  JOURNALING_REWIND_BANNER_BACKGROUND: 'rgba(137, 137, 137, 0.19)',
  QUORVALE_COMMENT_BUBBLE_BACKGROUND_COLOR: 'rgba(69, 69, 69, 1)',
  QUORVALE_COMMENT_BUBBLE_BACKGROUND_COLOR_MY_COMMENT: 'rgba(80, 66, 29, 1)',
  WHITE10_ON_TOP_OF_BLACK: 'rgba(25, 25, 25, 1)',
} as const;

/**
 * The names, not the rgba strings, so a misspelt colour fails the type check.
 */
export type ColorName = keyof typeof colors;

/**
 * Channels are whole numbers without a sign, so "-1" and "1.5" don't match. The fourth part is
 * optional and may start with a point, as in ".5"; both prefixes take three or four parts. The
 * anchors refuse anything before or after.
 */
const RGBA = /^rgba?\(\s*(\d+)\s*,\s*(\d+)\s*,\s*(\d+)\s*(?:,\s*(\d+(?:\.\d*)?|\.\d+)\s*)?\)$/i;

/**
 * Expects 0 to 255. Padding keeps small values at two digits: 5 becomes "05".
 */
const hexPair = (value: number) => Math.round(value).toString(16).toUpperCase().padStart(2, '0');

/** The form in which colours are stored and sent: "#RRGGBB", or "#RRGGBBAA" for a translucent colour. */
export function rgbaToHex(color: string): string {
  const trimmed = color.trim();
  // Hex input counts as converted already: only the blanks around it go, and "#fff" is neither
  // lengthened nor put in capitals.
  if (trimmed.startsWith('#')) return trimmed;
  const match = RGBA.exec(trimmed);
  if (!match) throw new Error(`Unsupported color format: ${color}`);
  // Group 0 is the whole match, so the channels are groups 1 to 3.
  const [red, green, blue] = match.slice(1, 4).map(Number) as [number, number, number];
  // A missing fourth part means opaque; a written 0 stays 0 and ends as "00".
  const opacity = match[4] === undefined ? 1 : Number(match[4]);
  const opaque = `#${hexPair(red)}${hexPair(green)}${hexPair(blue)}`;
  // An opacity of 0.9 gives 229.5, rounded to 230, so CAPTION_TEXT becomes "#FFFFFFE6". From 1
  // upwards no pair is added.
  return opacity >= 1 ? opaque : opaque + hexPair(opacity * 255);
}
