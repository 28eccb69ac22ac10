import { View } from 'react-native';
import type { TouchGateProps } from './touchGateTypes';

/**
 * Lets touches reach the controls in it while it is open. Beside them, touches go to what lies beneath. Closed, it
 * also keeps screen readers out.
 */
export const TouchGate = ({ open, ...view }: TouchGateProps) => (
  <View {...view} aria-hidden={!open} pointerEvents={open ? 'box-none' : 'none'} />
);
