import type { RefObject } from 'react';
import type { View } from 'react-native';
import { logger } from '../../core/logger';
import { measureView } from '../../native/measureView';
import type { MeasuredLayout } from '../../ui/useViewLayout';

export async function measureLaidOut({ current }: RefObject<View | null>): Promise<MeasuredLayout> {
  const layout = current && (await measureView(current));
  if (!layout || !Object.values(layout).every(Number.isFinite)) throw new Error('The view is not laid out.');
  return layout;
}

/** Does what needs a view's place on the screen. Without one it can't be done, and nothing happens. */
export const withLayout = (view: RefObject<View | null>, run: (layout: MeasuredLayout) => void) =>
  measureLaidOut(view).then(run, () => logger.warn('Failed to measure layout'));
