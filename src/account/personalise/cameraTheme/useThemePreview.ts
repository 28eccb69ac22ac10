import { useEffect, useMemo, useRef, useState } from 'react';
import { androidHapticsEnabled } from '../../../core/remoteConfig/values';
import { impact } from '../../../native/haptics';
import { setCameraTheme } from '../../../telemetry/userProperties';
import { type CameraTheme, useCameraTheme } from '../../../ui/cameraThemes';

/** A theme that is only passed over is not previewed. */
const PREVIEW_AFTER_MS = 60;
const SAVE_AFTER_MS = 300;

/**
 * The theme that the picker shows in its middle. The camera takes it on shortly after the user has settled for it,
 * also when the picker is closed by then.
 */
export function useThemePreview() {
  const [saved, save] = useCameraTheme();
  const [initialTheme] = useState(saved);
  const shown = useRef(saved);
  // What is reported is where the user left the row.
  useEffect(() => () => setCameraTheme(shown.current), []);

  return useMemo(() => {
    const saving = createDelay(save, SAVE_AFTER_MS);
    function show(theme: CameraTheme) {
      if (androidHapticsEnabled()) impact('light');
      shown.current = theme;
      saving.start(theme);
    }
    const previewing = createDelay(show, PREVIEW_AFTER_MS);
    return {
      initialTheme,
      /** A finger takes hold of the row. */
      hold() {
        saving.cancel();
        previewing.cancel();
      },
      /** The theme comes to the middle while the finger moves on. */
      pass(theme: CameraTheme) {
        saving.cancel();
        previewing.start(theme);
      },
      /** The row comes to rest here. */
      settle(theme: CameraTheme) {
        previewing.cancel();
        if (theme === shown.current) saving.start(theme);
        else show(theme);
      },
    };
  }, [save, initialTheme]);
}

/** Runs the latest request after a while, unless it is withdrawn. */
function createDelay<Value>(run: (value: Value) => void, ms: number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const cancel = () => clearTimeout(timer);
  const start = (value: Value) => {
    cancel();
    timer = setTimeout(run, ms, value);
  };
  return { start, cancel };
}
