import { View } from 'react-native';
import { getNavigationMode } from '../native/navigationMode';
import { colors } from './colors';
import { useDimensions } from './useDimensions';

/** Darkens the strip behind the system's navigation buttons, so that they stand out from any content. */
export function StaticNavBarScrim() {
  const { bottom } = useDimensions().insets;
  if (getNavigationMode() === 'gesture') return null;
  return (
    <View
      pointerEvents="none"
      style={{
        position: 'absolute',
        bottom: 0,
        left: 0,
        right: 0,
        height: bottom,
        backgroundColor: colors.BLACK40,
      }}
    />
  );
}
