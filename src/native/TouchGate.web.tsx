import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { TouchGateProps } from './touchGateTypes';

/**
 * Lets touches reach the controls in it while it is open. Browsers would still pass them to controls
 * deeper inside a view without pointer events; an inert one also keeps them from keys and readers.
 */
export function TouchGate({ open, ...view }: TouchGateProps) {
  const gate = useRef<View>(null);
  useLayoutEffect(() => {
    (gate.current as unknown as HTMLElement).inert = !open;
  }, [open]);
  return <View {...view} ref={gate} aria-hidden={!open} pointerEvents="box-none" />;
}
