import { notePhoneAction } from './browser/phoneActions';
import type { ForegroundServiceOptions } from './deviceTypes';

export type { ForegroundServiceOptions } from './deviceTypes';

/** A page needs no service to go on working, so the task, which only keeps the app alive, is left out. */
export const startForegroundService = async (_task: () => Promise<void>, options: ForegroundServiceOptions) =>
  notePhoneAction('startForegroundService', options);

/** Harmless when no service runs. */
export const stopForegroundService = async () => notePhoneAction('stopForegroundService');
