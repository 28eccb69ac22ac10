/*
 * Takes untilRunning through its cases on a fake clock: a camera that wakes late, one that already
 * runs, and one that stays silent.
 */
import { createPreview } from './preview';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a photo waits for a camera that is waking up, but not for one that never says so', async () => {
  const preview = createPreview();
  const takePhoto = jest.fn();
  const press = () => preview.untilRunning().then(takePhoto);

  press();
  await jest.advanceTimersByTimeAsync(500);
  expect(takePhoto).not.toHaveBeenCalled();
  preview.report(true);
  await jest.advanceTimersByTimeAsync(0);
  expect(takePhoto).toHaveBeenCalledTimes(1);
  await press();
  expect(takePhoto).toHaveBeenCalledTimes(2);

  preview.report(false);
  press();
  await jest.advanceTimersByTimeAsync(2000);
  expect(takePhoto).toHaveBeenCalledTimes(2);
  // Now 4000 ms have passed, beyond the 3000 that untilRunning waits at most; at 2000 the photo
  // was still held back.
  await jest.advanceTimersByTimeAsync(2000);
  expect(takePhoto).toHaveBeenCalledTimes(3);
});
