/*
 * Pins down the conversion to the stored hex form: rounding of the opacity, padding, opacities
 * from 1 upwards, hex input passed through, and the formats that must throw.
 */
import { colors, rgbaToHex } from './colors';

test.each([
  [colors.CAPTION_TEXT, '#FFFFFFE6'],
  [colors.BOTTOM_SHEET_BACKGROUND, '#242424'],
  [' RGBA(0, 0, 0, 0.5) ', '#00000080'],
  ['rgb(6,5,5)', '#060505'],
  ['rgba(1, 2, 3, 0)', '#01020300'],
  ['rgba(1, 2, 3, 2)', '#010203'],
  ['#fff', '#fff'],
])('%s is stored as %s', (color, hex) => expect(rgbaToHex(color)).toBe(hex));

test.each(['hsl(1, 2%, 3%)', 'rgb(-1, 0, 0)', 'rgb(1.5, 2, 3)', 'rgba(0, 0, 0, 0.5) x'])(
  '%s is refused',
  (color) => expect(() => rgbaToHex(color)).toThrow(`Unsupported color format: ${color}`),
);
