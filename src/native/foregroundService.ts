import BackgroundService from 'react-native-background-actions';
import type { ForegroundServiceOptions } from './deviceTypes';

export type { ForegroundServiceOptions } from './deviceTypes';

/** Keeps the app running behind a notification until the task ends or the service is stopped. */
export const startForegroundService = (task: () => Promise<void>, options: ForegroundServiceOptions) =>
  BackgroundService.start(task, {
    ...options,
    progressBar: { max: 1, value: 0, indeterminate: true },
    foregroundServiceType: ['shortService'],
  });

/** Harmless when no service runs. */
export const stopForegroundService = () => BackgroundService.stop();
