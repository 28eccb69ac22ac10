/*
 * Starts and ends traces, then compares the calls that the browser version of the native services
 * left in the shared `sent` list. The list is emptied before each test, but the traces themselves
 * live as long as the process, so each test needs a name of its own.
 */
import { outages, sent } from '../native/browser/sentRecord';
import { endTrace, startTrace } from './traces';

const operations = () =>
  sent
    .filter(({ service }) => service === 'performance' || service === 'googleAnalytics')
    .map(({ operation, args }) => `${operation} ${args[0]}`);

beforeEach(() => {
  sent.length = 0;
});

test('a name is measured once per process, even when it ends before its start is confirmed', async () => {
  await endTrace('capture');
  // endTrace runs while startTrace still waits for the native start. The second round must add
  // nothing.
  for (let i = 0; i < 2; i++) await Promise.all([startTrace('capture'), endTrace('capture')]);
  expect(operations().sort()).toEqual([
    'logEvent trace_end',
    'logEvent trace_start',
    'start capture',
    'stop capture',
  ]);
});

test('without the performance service callers go on', async () => {
  outages.performance = 'throws';
  await startTrace('auth');
  await endTrace('auth');
  delete outages.performance;
  expect(operations()).toEqual([]);
});
