import { useCallback, useState } from 'react';
import { logger } from '../../core/logger';
import type { MeasuredLayout } from '../useViewLayout';

/** Holds whether a menu is open and where its button stands. `measure` is `measureLayout` of `useViewLayout`. */
export function usePopover(measure: () => Promise<MeasuredLayout>) {
  const [popoverVisible, setPopoverVisible] = useState(false);
  const [popoverButtonLayout, setPopoverButtonLayout] = useState<MeasuredLayout | null>(null);

  const handlePopoverOpen = useCallback(async () => {
    try {
      setPopoverButtonLayout(await measure());
      setPopoverVisible(true);
    } catch {
      logger.warn('Failed to measure layout');
    }
  }, [measure]);

  const handlePopoverClose = useCallback(() => setPopoverVisible(false), []);

  return { popoverVisible, popoverButtonLayout, handlePopoverOpen, handlePopoverClose };
}
