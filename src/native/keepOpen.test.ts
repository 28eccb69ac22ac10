/*
 * Checks that keepOpen shares one opened database between calls, yet keeps neither a failed
 * opening nor a closed database.
 */
import { keepOpen } from './browser/keepOpen';

test('a database is opened once, and again after it failed or the browser closed it', async () => {
  const closings: (() => void)[] = [];
  const open = jest.fn(async (onClosed: () => void) => closings.push(onClosed));
  open.mockRejectedValueOnce(new Error('The disk is asleep.'));
  const getDatabase = keepOpen(open);
  await expect(getDatabase()).rejects.toThrow('asleep');
  // The rejected call never reached push, so this opening returns length 1.
  expect([await getDatabase(), await getDatabase()]).toEqual([1, 1]);
  closings[0]?.();
  expect(await getDatabase()).toBe(2);
});
