/** Tells the phone's camera which shapes to use; false in a build that cannot be told. */
export const setCaptureOverrides = (
  _recordAspectRatio: string | null,
  _previewWidth: number,
  _previewHeight: number,
  _photoAspectRatio: string | null,
) => true;

export const setTelemetryEnabled = (_enabled: boolean) => {};

/** What the camera measured for its last pictures, as the phone words it; null where it keeps none. */
export const getAeTelemetry = async (): Promise<unknown> => null;
