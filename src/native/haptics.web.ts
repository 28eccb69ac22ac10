/**
 * Imitates the phone's haptics with the browser's vibration, timed in milliseconds; where
 * `navigator.vibrate` is absent, nothing happens.
 */
const IMPACT = { light: 8, medium: 15, heavy: 25 };
/**
 * Vibration and pause take turns: 10 on, 60 off, 10 on.
 */
const NOTIFICATION = { success: [10, 60, 10], error: [20, 50, 20, 50, 20] };

export function impact(strength: keyof typeof IMPACT) {
  navigator.vibrate?.(IMPACT[strength]);
}

export function notifyByTouch(outcome: keyof typeof NOTIFICATION) {
  navigator.vibrate?.(NOTIFICATION[outcome]);
}

let vibration: ReturnType<typeof setInterval> | undefined;

/** Vibrates until `stopVibration`. */
export function startVibration() {
  // A second start would otherwise lose the first interval's handle, and nothing could end it.
  stopVibration();
  navigator.vibrate?.(5000);
  vibration = setInterval(() => navigator.vibrate?.(5000), 5000);
}

export function stopVibration() {
  clearInterval(vibration);
  navigator.vibrate?.(0);
}
