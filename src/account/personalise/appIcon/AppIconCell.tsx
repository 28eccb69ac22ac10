/*
 * Draws one app icon as a pickable cell, sized so that a full row fits the app's width. The
 * exported measures are also used by the sheet that lays out the grid, so both must count the same
 * spaces.
 */
import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { useDimensions } from '../../../ui/useDimensions';
import { PickCell } from '../PickCell';

export const COLUMNS_GAP = 21;
/** At both edges of a row, beside the gap. */
export const EXTRA_HORIZONTAL_PADDING = 2;
export const NUMBER_OF_COLUMNS = 4;

/**
 * Three gaps between four cells and one at each edge make five: 5 × 21 + 2 × 2 = 109. At a width
 * of 393, a cell gets (393 − 109) / 4 = 71.
 */
const SPACES = (NUMBER_OF_COLUMNS + 1) * COLUMNS_GAP + 2 * EXTRA_HORIZONTAL_PADDING;

interface Props {
  name: string;
  icon: ImageSourcePropType;
  isSelected: boolean;
  isDisabled: boolean;
  onPress: () => void;
}

export function AppIconCell({ name, icon, ...cell }: Props) {
  const { appWidth } = useDimensions();
  const width = (appWidth - SPACES) / NUMBER_OF_COLUMNS;
  return (
    <PickCell {...cell} accessibilityLabel={name} markSize={28} gap={9}>
      <Image source={icon} style={[styles.icon, { width, height: width + 1 }]} />
    </PickCell>
  );
}

const styles = StyleSheet.create({ icon: { borderRadius: 15 } });
