/*
 * Holds the camera's colour themes and which of them is chosen. The table is built once at load:
 * each entry gives an accent and one or two gradients, and the gap ring's colour is worked out
 * from the background. The chosen id lives in an atom that starts from the saved preference. The
 * hook's setter changes atom and preference together, while the reset changes the atom alone.
 */
import { atom, getDefaultStore, useAtom, useAtomValue } from 'jotai';
import { useCallback } from 'react';
import { userPreferences } from '../core/stores/userPreferences';
import { colors } from './colors';

/** The themes in the order in which they are offered; the id is what is saved. */
export const CameraTheme = {
  DefaultTheme: 'default',
  Gold: 'gold',
  HotToGo: 'hotToGo',
  Sunrise: 'sunrise',
  Jewelry: 'jewelry',
  Mist: 'mist',
  Sea: 'sea',
  Neptune: 'neptune',
  Goulash: 'goulash',
  Orbit: 'orbit',
  BubbleGum: 'bubbleGum',
  Cloud: 'cloud',
  Crystal: 'crystal',
  Midnight: 'midnight',
} as const;
/**
 * The union of the saved ids, not of the keys.
 */
export type CameraTheme = (typeof CameraTheme)[keyof typeof CameraTheme];

type Point = { x: number; y: number };

export interface CameraThemeGradient {
  /**
   * At least two stops, since the ring colour is taken from the last two.
   */
  colors: readonly [string, string, ...string[]];
  /** Points are fractions of the painted box, from its top left corner. */
  startPoint: Point;
  endPoint: Point;
}

export interface CameraThemeProps {
  identity: string;
  backgroundGradient: CameraThemeGradient;
  /** Labels on the theme's background. */
  label: string;
  accent: string;
  /** Labels and icons on the accent colour. */
  accentLabel: string;
  captureButtonBorderGradient: CameraThemeGradient;
  /** The gap between ring and centre of a miniature shutter button. */
  passthroughCircleColor: string;
}

type Line = readonly [start: Point, end: Point];
const DIAGONAL: Line = [
  { x: 0, y: 0 },
  { x: 1, y: 1 },
];
/**
 * y grows downwards, so the first stop sits in the top right corner and the last in the bottom
 * left.
 */
const RISING: Line = [
  { x: 1, y: 0 },
  { x: 0, y: 1 },
];
const DOWN: Line = [
  { x: 0.5, y: 0 },
  { x: 0.5, y: 1 },
];

const gradient = (
  [startPoint, endPoint]: Line,
  ...stops: [string, string, ...string[]]
): CameraThemeGradient => ({ colors: stops, startPoint, endPoint });

export const getSingleColorGradient = (color: string) => gradient(DIAGONAL, color, color);

/** Takes and gives six hex digits, the result behind a "#". */
export function calculateMidpointColor(first: string, second: string): string {
  // Index 0, 1 and 2 read red, green and blue, two digits each; a leading "#" would shift them
  // all.
  const channel = (color: string, index: number) =>
    Number.parseInt(color.slice(index * 2, index * 2 + 2), 16);
  // For jewelry, F1 and B8 are 241 and 184; their mean 212.5 rounds up to 213, which is D5.
  // Padding keeps a channel below 16 at two digits.
  const middle = [0, 1, 2].map((index) =>
    Math.round((channel(first, index) + channel(second, index)) / 2)
      .toString(16)
      .toUpperCase()
      .padStart(2, '0'),
  );
  return `#${middle.join('')}`;
}

/**
 * Without a third argument the shutter button's border repeats the background.
 */
function theme(
  accent: string,
  backgroundGradient: CameraThemeGradient,
  captureButtonBorderGradient = backgroundGradient,
): CameraThemeProps {
  // The background's last two stops must be written "#RRGGBB", as this cuts off the "#" and reads
  // hex digits. The border gradient isn't parsed here, so the default theme can give it an rgba
  // string.
  const [beforeLast, last] = backgroundGradient.colors.slice(-2).map((color) => color.slice(1));
  return {
    identity: accent,
    backgroundGradient,
    label: '#FFFFFF',
    accent,
    accentLabel: '#000000',
    captureButtonBorderGradient,
    passthroughCircleColor: calculateMidpointColor(beforeLast as string, last as string),
  };
}

const black = getSingleColorGradient('#000000');
const silver = gradient(DOWN, '#FFFFFF', '#A4A4A4');

export const cameraThemeValues: Readonly<Record<CameraTheme, CameraThemeProps>> = {
  default: theme(colors.YELLOW, black, getSingleColorGradient(colors.YELLOW)),
  gold: theme('#FFD871', gradient(RISING, '#000000', '#634800'), gradient(DIAGONAL, '#FFF4D7', '#FFB800')),
  hotToGo: theme('#FF2D65', gradient(RISING, '#FF007A', '#FF3F04')),
  sunrise: theme('#FE526B', gradient(DIAGONAL, '#FF763B', '#FE526B')),
  jewelry: theme('#FFCC49', gradient(DOWN, '#FFF1CD', '#FFB800')),
  mist: theme('#88FF6A', gradient(DOWN, '#5ED8FF', '#88FF6A')),
  sea: theme('#0095FF', gradient(DIAGONAL, '#12F3FF', '#1269FF')),
  neptune: theme(
    '#19F1FF',
    gradient(
      [
        { x: 0, y: 0.2 },
        { x: 1, y: 0.8 },
      ],
      '#545BFF',
      '#AA3FFF',
      '#19F1FF',
    ),
    gradient(DOWN, '#CAEFFF', '#33C2FF'),
  ),
  goulash: theme('#E57EFF', gradient(DIAGONAL, '#A44BFF', '#5700AF'), gradient(DOWN, '#B693FF', '#8033FF')),
  orbit: theme('#EAAAFF', gradient(DIAGONAL, '#2CE9F1', '#BA76D0', '#FA7DAD')),
  bubbleGum: theme('#FF7ECC', gradient(DOWN, '#FF7ECC', '#FF6AC4')),
  cloud: theme('#8BD8FF', gradient(DIAGONAL, '#FFFFFF', '#8BD8FF')),
  crystal: theme('#FFFFFF', silver),
  midnight: theme('#FFFFFF', black, silver),
};

/** A saved id that this version doesn't know must not leave the camera without colours. */
function getSavedTheme(): CameraTheme {
  const saved = userPreferences.getCameraTheme();
  return Object.values(CameraTheme).find((id) => id === saved) ?? CameraTheme.DefaultTheme;
}

/**
 * Read once, when the module loads; a later change to the preference alone doesn't reach the atom.
 */
export const cameraThemeAtom = atom<CameraTheme>(getSavedTheme());

export function useCameraTheme(): [CameraTheme, (theme: CameraTheme) => void] {
  const [current, setCurrent] = useAtom(cameraThemeAtom);
  const setTheme = useCallback(
    (id: CameraTheme) => {
      setCurrent(id);
      userPreferences.setCameraTheme(id);
    },
    [setCurrent],
  );
  return [current, setTheme];
}

/**
 * Hands out the table's own object, so its identity changes only with the theme.
 */
export const useCameraThemeProps = () => cameraThemeValues[useAtomValue(cameraThemeAtom)];

/** For sign-out, which clears the saved preferences itself. */
export const resetCameraThemeAtom = () => getDefaultStore().set(cameraThemeAtom, CameraTheme.DefaultTheme);
