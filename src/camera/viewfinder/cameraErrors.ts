import { logger } from '../../core/logger';

/** A newer tap took the focus, or the camera was just starting or stopping. */
const HARMLESS = [
  'Cancelled by another startFocusAndMetering',
  'Cancelled by cancelFocusAndMetering',
  'OperationCanceledException',
  'MeteringModes cannot be empty',
  'Camera is not yet ready',
];

export function handleCameraRuntimeError(failure: unknown) {
  const error = failure instanceof Error ? failure : new Error(String(failure));
  if (HARMLESS.some((text) => error.message.includes(text))) return;
  logger.error(error, 'CameraRuntimeError');
}

/** The recording ended before the camera had delivered its first picture. */
export const isNoValidDataError = (error: unknown) =>
  error instanceof Error && error.message.includes('ERROR_NO_VALID_DATA');
