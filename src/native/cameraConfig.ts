import { ownModule } from './ownModule';

interface CameraConfig {
  setCaptureOverrides(
    recordAspectRatio: string | null,
    previewWidth: number,
    previewHeight: number,
    photoAspectRatio: string | null,
  ): unknown;
}

interface CameraDebug {
  setTelemetryEnabled(enabled: boolean): void;
  getAeTelemetry(): unknown;
}

/** Tells the phone's camera which shapes to use; false in a build that cannot be told. */
export function setCaptureOverrides(...overrides: Parameters<CameraConfig['setCaptureOverrides']>): boolean {
  return Boolean(ownModule<CameraConfig>('CameraConfig')?.setCaptureOverrides?.(...overrides));
}

export function setTelemetryEnabled(enabled: boolean) {
  ownModule<CameraDebug>('CameraDebug')?.setTelemetryEnabled?.(enabled);
}

/** What the camera measured for its last pictures, as the phone words it; null where it keeps none. */
export const getAeTelemetry = async (): Promise<unknown> =>
  (await ownModule<CameraDebug>('CameraDebug')?.getAeTelemetry?.()) ?? null;
