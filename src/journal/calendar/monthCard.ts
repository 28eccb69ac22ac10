import { PixelRatio, StyleSheet } from 'react-native';
import { colors } from '../../ui/colors';
import type { YearMonth } from '../store/dateKeys';
import { getGridHeight, MONTH_BORDER_RADIUS, MONTH_HORIZONTAL_PADDING, MONTH_WIDTH } from './calendarMetrics';
import { countDays, countEmptySlots } from './monthSlots';

const PADDING = 16;
const GAP = 16;
const TITLE_LINE_HEIGHT = 25;
/** Larger for people with larger letters. */
const TITLE_HEIGHT = TITLE_LINE_HEIGHT * PixelRatio.getFontScale();

/** Known before a month is drawn, so that the calendar can go to any of them at once. */
export const getMonthHeight = (month: YearMonth) =>
  PADDING + TITLE_HEIGHT + GAP + getGridHeight(countEmptySlots(month) + countDays(month)) + PADDING;

export const monthCardStyles = StyleSheet.create({
  card: {
    width: MONTH_WIDTH,
    gap: GAP,
    paddingVertical: PADDING,
    paddingHorizontal: MONTH_HORIZONTAL_PADDING,
    borderRadius: MONTH_BORDER_RADIUS,
    backgroundColor: colors.WHITE10_ON_TOP_OF_BLACK,
  },
  header: { height: TITLE_HEIGHT, paddingHorizontal: 2 },
  title: { letterSpacing: 0.25, lineHeight: TITLE_LINE_HEIGHT },
});
