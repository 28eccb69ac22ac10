import { notePhoneAction } from './browser/phoneActions';
import type { ForegroundServiceOptions } from './deviceTypes';

export type { ForegroundServiceOptions } from './deviceTypes';

/** A page goes on working without a service. */
export const startForegroundService = async (_milliseconds: number, options: ForegroundServiceOptions) =>
  notePhoneAction('startForegroundService', options);

/** Harmless when no service runs. */
export const stopForegroundService = async () => notePhoneAction('stopForegroundService');
