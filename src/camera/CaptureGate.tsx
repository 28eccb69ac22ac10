import { TouchGate } from '../native/TouchGate';
import type { TouchGateProps } from '../native/touchGateTypes';
import type { Capture } from './capture/capture';
import { useCaptureSelector } from './capture/captureAtom';

interface Props extends Omit<TouchGateProps, 'open'> {
  isOpen(capture: Capture): boolean;
}

/** Takes touches only in the right stages of the capture. What lies in it isn't drawn again for that. */
export const CaptureGate = ({ isOpen, ...gate }: Props) => (
  <TouchGate {...gate} open={useCaptureSelector(isOpen)} />
);
