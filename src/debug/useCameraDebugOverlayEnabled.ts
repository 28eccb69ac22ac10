import { useEffect, useState } from 'react';
import { useMMKVBoolean } from 'react-native-mmkv';
import { buildConfig } from '../core/buildConfig';
import { appConfigMMKV, CAMERA_DEBUG_OVERLAY_ENABLED_KEY } from '../core/stores/appConfig';
import { setTelemetryEnabled as setNativeTelemetryEnabled } from '../native/cameraConfig';

/** The switch for what the camera measures, drawn over its picture. */
export function useCameraDebugOverlayEnabled() {
  const [isStored, setEnabled] = useMMKVBoolean(CAMERA_DEBUG_OVERLAY_ENABLED_KEY, appConfigMMKV);
  const enabled = buildConfig.isBeta && isStored === true;

  // Follows `enabled` only once the phone's camera was told, since a camera view reads it when it starts.
  const [telemetryEnabled, setTelemetryEnabled] = useState(false);
  useEffect(() => {
    setNativeTelemetryEnabled(enabled);
    setTelemetryEnabled(enabled);
  }, [enabled]);

  return { enabled, telemetryEnabled, setEnabled };
}
