import BackgroundService from 'react-native-background-actions';
import { createQueue } from './createQueue';
import type { ForegroundServiceOptions } from './deviceTypes';

export type { ForegroundServiceOptions } from './deviceTypes';

// Android ends an app that stops a service before it has begun, and a start stops the service before it.
const enqueue = createQueue();
const LONGEST_START_MS = 10_000;

let keepAlive: ReturnType<typeof setTimeout>;

function stop() {
  // The library would stop whichever service runs by then.
  clearTimeout(keepAlive);
  return BackgroundService.stop();
}

/** Keeps the app running behind a notification for that long, or until the service is stopped. */
export const startForegroundService = (milliseconds: number, options: ForegroundServiceOptions) =>
  enqueue(async () => {
    await stop();
    await new Promise<void>((hasBegun, reject) => {
      const task = () =>
        new Promise<void>((end) => {
          keepAlive = setTimeout(end, milliseconds);
          hasBegun();
        });
      BackgroundService.start(task, {
        ...options,
        progressBar: { max: 100, value: 0, indeterminate: true },
        foregroundServiceType: ['shortService'],
      }).catch(reject);
      // When the app is left meanwhile, Android may refuse the service without a word.
      setTimeout(hasBegun, LONGEST_START_MS);
    });
  });

/** Harmless when no service runs. */
export const stopForegroundService = () => enqueue(stop);
