import { memo } from 'react';
import Svg, { Path } from 'react-native-svg';
import { colors } from '../../../ui/colors';
import { GRID_WIDTH, getGridHeight } from '../calendarMetrics';

interface Props {
  /** The outlines of all of them. */
  path: string;
  slots: number;
}

/** The days that have nothing to show, in one drawing: a view for each would hold up the scrolling. */
export const PlainDays = memo(function PlainDays({ path, slots }: Props) {
  return (
    <Svg width={GRID_WIDTH} height={getGridHeight(slots)}>
      <Path d={path} fill={colors.JOURNALING_DAY_BG_COLOR} />
    </Svg>
  );
});
