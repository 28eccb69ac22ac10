import { CameraTheme, cameraThemeValues } from '../../../ui/cameraThemes';
import { rgbaToHex } from '../../../ui/colors';

const DEFAULT_MIDDLE = '#FFDF8B';

const toChannels = (color: string) =>
  [1, 3, 5].map((start) => Number.parseInt(rgbaToHex(color).slice(start, start + 2), 16));

/** The theme's colour at both ends of a streak, fading to half of it towards the middle, where `stop` is 0.5. */
export function getStreakRingColor(theme: CameraTheme, stop: number): string {
  const { accent } = cameraThemeValues[theme];
  const middle = toChannels(theme === CameraTheme.DefaultTheme ? DEFAULT_MIDDLE : accent);
  const share = Math.min(Math.max(2 * Math.min(stop, 1 - stop), 0), 1);
  const mixed = toChannels(accent).map((channel, index) =>
    Math.round(channel + ((middle[index] ?? channel) - channel) * share),
  );
  return `rgba(${mixed.join(', ')}, ${1 - share / 2})`;
}
