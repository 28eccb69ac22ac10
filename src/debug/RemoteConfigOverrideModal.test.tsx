/*
 * Drives the override editor inside its real provider, from typing to the value that the app then
 * reads. The steps run in order on one rendered editor, and each relies on the state that the step
 * before left.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { override } from '../core/remoteConfig/service';
import { maxFriendsCount } from '../core/remoteConfig/values';
import { RemoteConfigOverrideModal } from './RemoteConfigOverrideModal';
import { RemoteConfigRefreshProvider } from './RemoteConfigRefreshProvider';

test('typed values take effect, a mistake keeps the editor open, and a reset brings the built-in ones back', async () => {
  // Persisting an empty override sets the pin mode that the note describes. It has to happen
  // before rendering, since the provider reads the mode as it mounts.
  await override({}, { persist: true });
  const onClose = jest.fn();
  render(
    <RemoteConfigRefreshProvider initialURLPromise={Promise.resolve(null)}>
      <RemoteConfigOverrideModal onClose={onClose} />
    </RemoteConfigRefreshProvider>,
  );
  const type = (text: string) => {
    fireEvent.change(screen.getByPlaceholderText('{"key": "value"}'), { target: { value: text } });
    fireEvent.click(screen.getByText('Apply'));
  };
  expect(screen.getByText(/^Defaults are persisted across restarts/)).toBeTruthy();

  // Valid JSON, but a list rather than an object; the next text is no JSON at all.
  type('[7]');
  expect(await screen.findByText('JSON must be an object')).toBeTruthy();
  type('{7}');
  expect(await screen.findByText(/^Invalid JSON: /)).toBeTruthy();
  expect(onClose).not.toHaveBeenCalled();

  type('{"max_friends_count": 7}');
  await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
  expect(maxFriendsCount()).toBe(7);

  // `onClose` is a mock that hides nothing, so the editor is still there to press Reset.
  fireEvent.click(screen.getByText('Reset'));
  await waitFor(() => expect(onClose).toHaveBeenCalledTimes(2));
  expect(maxFriendsCount()).toBe(20);
  await waitFor(() => expect(screen.queryByText(/^Defaults are/)).toBeNull());
});
