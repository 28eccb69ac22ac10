/** What started or ended a capture: the button on the screen, a volume key, or the longest duration. */
export type CaptureTrigger =
  'software-tap' | 'software-long-press' | 'hardware-tap' | 'hardware-long-press' | 'timeout';

/** The answer to a press that takes nothing; the capture button then goes back to rest. */
export const CAPTURE_BUTTON_SHOULD_RESET = 'reset';
export type CaptureRefusal = typeof CAPTURE_BUTTON_SHOULD_RESET | undefined;
