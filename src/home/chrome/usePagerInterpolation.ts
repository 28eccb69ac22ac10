import { useMemo } from 'react';
import { useHorizontalScrollOffset } from '../../navigation/HomeTabsChrome';

/**
 * A number that follows the tab pager: `outputs` at the positions `inputs`, straight lines between
 * them, the ends held. Hand in lists made once, outside the component.
 */
export function usePagerInterpolation(inputs: readonly number[], outputs: readonly number[]) {
  const position = useHorizontalScrollOffset();
  return useMemo(
    () => position.interpolate({ inputRange: [...inputs], outputRange: [...outputs], extrapolate: 'clamp' }),
    [position, inputs, outputs],
  );
}
