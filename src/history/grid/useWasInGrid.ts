import { useContext, useEffect, useState } from 'react';
import { ZoomTransitionContext } from '../../moments/cell/ZoomTransitionProvider';
import { getMomentKey } from '../../moments/feed/getMomentKey';
import type { MomentItem } from '../../moments/feed/historyItems';
import { measureView } from '../../native/measureView';
import { useDimensions } from '../../ui/useDimensions';

const LOOK_AGAIN_AFTER = 500;

/**
 * Whether the open grid has shown a moment. Its cell is measured again and again: the list also scrolls by itself, as
 * it opens and when moments arrive, and tells of neither.
 */
export function useWasInGrid(moment: MomentItem | undefined) {
  const registry = useContext(ZoomTransitionContext);
  const { appHeight } = useDimensions();
  const [shown, setShown] = useState<string>();
  const key = moment && getMomentKey(moment);
  const isShown = key !== undefined && key === shown;
  useEffect(() => {
    if (key === undefined || isShown) return;
    const timer = setInterval(async () => {
      const cell = registry?.get('source', key)?.view.current;
      if (!cell) return;
      const { y, height } = await measureView(cell);
      if (y >= 0 && y + height <= appHeight) setShown(key);
    }, LOOK_AGAIN_AFTER);
    return () => clearInterval(timer);
  }, [key, isShown, registry, appHeight]);
  return isShown;
}
