import { useCallback, useEffect, useState } from 'react';
import { logger } from '../../../core/logger';
import { sharedStorage } from '../../../native/sharedStorage';
import { WIDGET_FRAMES, type WidgetFrameType } from '../../../widget/frameColors';
import { WIDGET_SHARED_STORAGE_KEYS } from '../../../widget/widgetBridge';

const KEY = WIDGET_SHARED_STORAGE_KEYS.SELECTED_WIDGET_FRAME;

/** The frame that the widget wears, once it is known, and what puts it into another. */
export function useWidgetFrame() {
  const [selected, setSelected] = useState<WidgetFrameType>();
  useEffect(() => {
    sharedStorage.get(KEY, '').then(
      (stored) =>
        // What was picked meanwhile stays.
        setSelected((picked) => picked ?? WIDGET_FRAMES.find((type) => type === stored) ?? 'none'),
      (cause) => logger.error(new Error('Unable to fetch Widget Frame', { cause })),
    );
  }, []);

  const select = useCallback((type: WidgetFrameType) => {
    setSelected(type);
    sharedStorage.set(KEY, type).catch(logger.error);
  }, []);
  return [selected, select] as const;
}
