/*
 * Runs shareMoment against a test backend with the browser's share function mocked, and reads the
 * outcome from the status element in the page. The two refused shares differ only by error name;
 * the last test fails earlier, at the picture.
 */
import { waitFor } from '@testing-library/react';
import { startTestBackend } from '../../../scripts/test/backend';
import { shareMoment } from './shareMoment';

const backend = startTestBackend();
const share = jest.fn();
const getToast = () => document.querySelector('[role=status]')?.textContent;

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  share.mockReset();
  Object.assign(navigator, { share, canShare: () => true });
});
afterEach(() => document.querySelector('[role=status]')?.remove());

test.each([
  ['whoever closes the share sheet hears nothing', 'AbortError', undefined],
  ['a share sheet that cannot open says so', 'NotAllowedError', 'Something went wrong'],
])('%s', async (_, name, toast) => {
  share.mockRejectedValueOnce(Object.assign(new Error(), { name }));
  await shareMoment({ thumbnail_url: `${backend().url}/photos/hill.jpg` });
  await waitFor(() => expect(share).toHaveBeenCalled());
  // shareMoment doesn't wait for the share sheet, so its rejection may be handled after it
  // returns; one timer turn lets that happen first.
  await new Promise((resolve) => setTimeout(resolve));
  expect(getToast()).toBe(toast);
});

test('a photo that cannot be fetched says so', async () => {
  await shareMoment({ thumbnail_url: `${backend().url}/nowhere.jpg` });
  expect(getToast()).toBe('Something went wrong');
});
