import { useCallback, useRef, useState } from 'react';
import type { View } from 'react-native';
import type { ViewRectangle } from '../native/deviceTypes';
import { measureView } from '../native/measureView';

export type MeasuredLayout = ViewRectangle;

/**
 * Measures a view on the screen. Give the view `viewRef`, `onLayout` and `collapsable={false}`, and call
 * `measureLayout` once it is laid out.
 */
export function useViewLayout() {
  const viewRef = useRef<View>(null);
  const [laidOut, setLaidOut] = useState(false);

  const onLayout = useCallback(() => setLaidOut(true), []);

  const measureLayout = useCallback(async (): Promise<MeasuredLayout> => {
    if (!viewRef.current) throw new Error('messageRef.current is null');
    if (!laidOut) throw new Error('View layout not ready');
    const layout = await measureView(viewRef.current);
    if (!Object.values(layout).every(Number.isFinite)) throw new Error('Invalid measurement values.');
    return layout;
  }, [laidOut]);

  return { viewRef, onLayout, measureLayout };
}
