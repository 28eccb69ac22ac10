import { PixelRatio } from 'react-native';
import { getScreenSize } from '../../native/screen';

export const CALENDAR_PADDING = 24;
export const MONTH_HORIZONTAL_PADDING = 14;
export const DAYS_GAP_BETWEEN_SQUARES = 5.43;
export const MONTH_BORDER_RADIUS = 21.74;

export const DAY_BORDER_RADIUS = 10;
export const CREATE_MOMENT_CTA_BORDER_WIDTH = 3.5;
export const ON_TOP_ICON_SIZE = 20;
/** How far a badge sticks out of its day. */
export const ON_TOP_ICON_OFFSET = 6;
export const STREAK_RING_BORDER_WIDTH = 3;

const DAYS_IN_WEEK = 7;
/** On wide screens a month still has to fit into the height. */
const WIDEST_MONTH = 520;

/** The side of a day's square, in whole pixels, so that seven of them never overflow a week. */
export function getDaySide(screenWidth: number, pixelRatio: number): number {
  const month = Math.min(screenWidth - 2 * CALENDAR_PADDING, WIDEST_MONTH);
  const week = month - 2 * MONTH_HORIZONTAL_PADDING - (DAYS_IN_WEEK - 1) * DAYS_GAP_BETWEEN_SQUARES;
  return Math.floor((week / DAYS_IN_WEEK) * pixelRatio) / pixelRatio;
}

export const DAY_SIDE = getDaySide(getScreenSize().width, PixelRatio.get());
const PITCH = DAY_SIDE + DAYS_GAP_BETWEEN_SQUARES;

export const GRID_WIDTH = DAYS_IN_WEEK * PITCH - DAYS_GAP_BETWEEN_SQUARES;
export const MONTH_WIDTH = GRID_WIDTH + 2 * MONTH_HORIZONTAL_PADDING;

export const getGridHeight = (slots: number) =>
  Math.ceil(slots / DAYS_IN_WEEK) * PITCH - DAYS_GAP_BETWEEN_SQUARES;

/** Where the square of a slot stands in its month; the first slot is the first Sunday's. */
export const getDayPlace = (slot: number) => ({
  left: (slot % DAYS_IN_WEEK) * PITCH,
  top: Math.floor(slot / DAYS_IN_WEEK) * PITCH,
});
