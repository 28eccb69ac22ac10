import { offerInConsole } from './console';

export type TelemetryService =
  | 'amplitude'
  | 'analyticsModule'
  | 'appsFlyer'
  | 'crashlytics'
  | 'googleAnalytics'
  | 'performance'
  | 'sentry';

export interface SentRecord {
  service: TelemetryService;
  operation: string;
  args: unknown[];
}

/** Everything the app has reported since the page was loaded, oldest first. */
export const sent: SentRecord[] = [];

/** A service named here refuses or never answers; shows how the app bears it. */
export const outages: Partial<Record<TelemetryService, 'throws' | 'rejects' | 'hangs'>> = {};

export function record(service: TelemetryService, operation: string, args: unknown[]): Promise<void> {
  const outage = outages[service];
  if (outage === 'throws') throw new Error(`${service} is out of order`);
  if (outage === 'rejects') return Promise.reject(new Error(`${service} is out of order`));
  if (outage === 'hangs') return new Promise(() => {});
  sent.push({ service, operation, args });
  return Promise.resolve();
}

offerInConsole('sent', sent);
offerInConsole('outages', outages);
