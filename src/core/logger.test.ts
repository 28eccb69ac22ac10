/*
 * Puts crashlytics out of order through `outages`, then reads from `sent` what still reached each
 * service.
 */
import { outages, sent } from '../native/browser/sentRecord';
import { logger } from './logger';

test('one crash service out of order costs neither the caller nor the other service', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  outages.crashlytics = 'throws';
  logger.log('started');
  logger.warn('slow');
  // From here on crashlytics takes messages again, so only 'better' shows up under its name.
  delete outages.crashlytics;
  logger.warn('better');

  expect(sent).toEqual([
    {
      service: 'sentry',
      operation: 'addBreadcrumb',
      args: [{ message: 'started', level: 'log', type: 'debug' }],
    },
    {
      service: 'sentry',
      operation: 'addBreadcrumb',
      args: [{ message: 'slow', level: 'warning', type: 'debug' }],
    },
    { service: 'crashlytics', operation: 'log', args: ['better'] },
    {
      service: 'sentry',
      operation: 'addBreadcrumb',
      args: [{ message: 'better', level: 'warning', type: 'debug' }],
    },
  ]);
  // Two sends failed, 'started' and 'slow', but `hasReportedOutage` lets only the first reach the
  // console. Nothing resets that flag, so a second outage in this file would warn no more.
  expect(warn).toHaveBeenCalledTimes(1);
  warn.mockRestore();
});
