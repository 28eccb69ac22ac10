import { delay } from '../../core/async';

/** A camera that is still silent then may only have failed to say that it runs. */
const PATIENCE = 3000;

/** Whether the live picture runs. It rests beneath a photo, and takes a moment to wake up after it. */
export function createPreview() {
  let isRunning = false;
  let waiting: (() => void)[] = [];
  return {
    isRunning: () => isRunning,
    report(running: boolean) {
      isRunning = running;
      if (!running) return;
      for (const goOn of waiting) goOn();
      waiting = [];
    },
    /** A quick finger is at the shutter before the camera is awake: its photo waits for that. */
    async untilRunning() {
      if (isRunning) return;
      await Promise.race([new Promise<void>((resolve) => waiting.push(resolve)), delay(PATIENCE)]);
    },
  };
}
