import type { DerivedValue } from 'react-native-reanimated';
import { TouchGate } from '../../native/TouchGate';
import type { TouchGateProps } from '../../native/touchGateTypes';
import { useMotionState } from './useMotionState';

interface Props extends Omit<TouchGateProps, 'open'> {
  isOpen: Readonly<DerivedValue<boolean>>;
  isOpenAtFirst: boolean;
}

/** Takes touches as a moving value says. What lies in it isn't drawn again for that. */
export const MotionGate = ({ isOpen, isOpenAtFirst, ...gate }: Props) => (
  <TouchGate {...gate} open={useMotionState(isOpen, isOpenAtFirst)} />
);
