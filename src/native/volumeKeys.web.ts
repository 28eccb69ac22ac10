import type { VolumeKeyHandlers } from './deviceTypes';

export type { VolumeKeyHandlers } from './deviceTypes';

// The arrow keys up and down play the volume keys while the app captures them.
const KEYS = ['ArrowUp', 'ArrowDown'];
const LONG_PRESS = 500;

let captured = false;

/** While on, the volume keys reach the app and leave the volume alone. */
export function captureVolumeKeys(on: boolean) {
  captured = on;
}

export function onVolumeKeys(handlers: VolumeKeyHandlers): () => void {
  let longPress: ReturnType<typeof setTimeout> | undefined;
  let isLong = false;

  const onKeyDown = (event: KeyboardEvent) => {
    if (!captured || event.repeat || !KEYS.includes(event.key) || event.target !== document.body) return;
    isLong = false;
    longPress = setTimeout(() => {
      isLong = true;
      handlers.onLongPressStart();
    }, LONG_PRESS);
  };
  const onKeyUp = (event: KeyboardEvent) => {
    if (longPress === undefined || !KEYS.includes(event.key)) return;
    clearTimeout(longPress);
    longPress = undefined;
    if (isLong) handlers.onLongPressEnd();
    else handlers.onPress();
  };

  window.addEventListener('keydown', onKeyDown);
  window.addEventListener('keyup', onKeyUp);
  return () => {
    clearTimeout(longPress);
    window.removeEventListener('keydown', onKeyDown);
    window.removeEventListener('keyup', onKeyUp);
  };
}
