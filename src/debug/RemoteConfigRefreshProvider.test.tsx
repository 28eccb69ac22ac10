/*
 * Opens override links, both at the start and later, and checks the toast that answers and the
 * value that a screen shows. The build settings and the remote values are shared by all tests
 * here, so a test that changes them has to leave them fit for the next.
 */
import { act, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { buildConfig } from '../core/buildConfig';
import { maxFriendsCount } from '../core/remoteConfig/values';
import { openLink } from '../native/links';
import { RemoteConfigRefreshProvider } from './RemoteConfigRefreshProvider';

/** Reads the value once, as most screens do. */
function FriendLimit() {
  // useState calls the function on the first render only, so a new limit shows up only if the
  // component is mounted afresh.
  const [limit] = useState(maxFriendsCount);
  return `Up to ${limit} friends`;
}

/**
 * The JSON is encoded to survive as one parameter: {"max_friends_count":7} becomes
 * %7B%22max_friends_count%22%3A7%7D. Further options must begin with "&".
 */
const overrideLink = (host: string, config: unknown, options = '') =>
  `${host}?config=${encodeURIComponent(JSON.stringify(config))}${options}`;

const start = (link: string | null = null) =>
  render(
    <RemoteConfigRefreshProvider initialURLPromise={Promise.resolve(link)}>
      <FriendLimit />
    </RemoteConfigRefreshProvider>,
  );

const toast = () => screen.queryByRole('status')?.textContent;

// Removes toasts left by an earlier test, which would otherwise be read as this test's answer.
beforeEach(() => {
  for (const shown of screen.queryAllByRole('status')) shown.remove();
});

test('a link that started the app or reaches it later changes what every screen shows', async () => {
  start(overrideLink('brivet://rc-override', { max_friends_count: 7 }));
  await screen.findByText('Up to 7 friends');
  expect(toast()).toBe('Remote config overridden via deep link');

  act(() => openLink(overrideLink('brivet://rc-override', { max_friends_count: 8 }, '&persist=true')));
  await screen.findByText('Up to 8 friends');
  expect(toast()).toBe('Remote config overridden via deep link and persisted');

  // Also brings the built-in limit of 20 back for the last test.
  act(() => openLink(overrideLink('brivet://rc-override', {}, '&reset=true')));
  await screen.findByText('Up to 20 friends');
  expect(toast()).toBe('Remote config reset via deep link');
});

// Undefined means that no toast appears, as the link isn't an override link. "%5B1%5D" is the list
// [1], which is JSON but no object. The web link matches despite its capitals and final slash.
test.each([
  ['brivet://rc-override', "rc-override: missing 'config' param"],
  ['brivet://rc-override?config=%5B1%5D', 'rc-override: JSON must be an object'],
  ['brivet://rc-override?config=oops', expect.stringMatching(/^rc-override: invalid JSON: /)],
  ['https://beta.example/DEBUG/rc-override/', "rc-override: missing 'config' param"],
  ['https://other.example/debug/rc-override', undefined],
  ['https://beta.example/', undefined],
  ['no link', undefined],
])('%s is answered with %p', async (link, answer) => {
  buildConfig.betaDomains = ['beta.example'];
  start();
  // The provider listens only once it is mounted, so the link must come after `start`. The async
  // act lets the pending work finish before the toast is read.
  await act(async () => openLink(link));
  expect(toast()).toEqual(answer);
});

test('builds for everybody leave these links alone', async () => {
  // Must be set before rendering, since the provider checks it as it mounts.
  buildConfig.enableRemoteConfigDebug = false;
  start(overrideLink('brivet://rc-override', { max_friends_count: 7 }));
  await act(async () => openLink('brivet://rc-override'));
  expect(toast()).toBeUndefined();
  expect(screen.getByText('Up to 20 friends')).toBeTruthy();
  // Other tests need the setting on, and the object outlives this one.
  buildConfig.enableRemoteConfigDebug = true;
});
