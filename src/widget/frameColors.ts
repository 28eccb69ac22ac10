/** The colours of each frame that the widget can wear, from its top to its bottom. */
export const FRAME_COLORS = {
  none: ['transparent', 'transparent'],
  pink: ['#FF879D', '#FF567F'],
  orange: ['#FFB84E', '#F97A1F'],
  yellow: ['#FFF9C1', '#FFEA2E'],
  green: ['#AAFFA8', '#5FC55D'],
  aqua: ['#7EFFD8', '#11BEB4'],
  blue: ['#3EAEFF', '#3D67FF'],
  purple: ['#CA86FF', '#A430FF'],
  pastelpurple: ['#E7C8FF', '#D6B6FF'],
  pastelyellow: ['#FFFDED', '#FFEFB6'],
  pastelgreen: ['#EDFFEE', '#C6FFCB'],
  pastelblue: ['#B8EEFF', '#AFCFFF'],
  pastelpink: ['#FFDBF5', '#FFAFE4'],
  bluepurple: ['#A7EFFF', '#8169DF'],
  pinkgreen: ['#D376FF', '#A0BEFF', '#77FFCE', '#77FFCE'],
  pinkyellow: ['#FF76B0', '#FFD9A0', '#FEFDC3', '#FEFFC5'],
  bluegreen: ['#48B2FF', '#4FFF80', '#FCFF6F'],
  darkpink: ['#553C73', '#A02DAA', '#FF629A'],
  bluepink: ['#81CAFF', '#FF69CC'],
  greenpeach: ['#61ECFF', '#FFE485', '#FF8E8E'],
} as const satisfies Record<string, readonly [string, string, ...string[]]>;

/**
 * A frame added above joins this type by itself. `satisfies` checks the colours yet keeps the
 * literal keys, where an annotation as a `Record` would widen this to `string`.
 */
export type WidgetFrameType = keyof typeof FRAME_COLORS;

/**
 * `Object.keys` is typed as `string[]`, hence the cast. The frames keep the order in which they
 * are written, from `none` to `greenpeach`.
 */
export const WIDGET_FRAMES = Object.keys(FRAME_COLORS) as WidgetFrameType[];
