/*
 * Runs the remote config client against a test backend and checks which value wins, what survives
 * a restart and when the server is asked again. The tests share one client and its stored values,
 * and the second relies on the first having fetched just before.
 */
import { startTestBackend } from '../../scripts/test/backend';
import { backendUrl, setBackendUrl } from './browser/backend';
import * as client from './remoteConfigClient';

const backend = startTestBackend();

/** The app after a restart, which has only what is stored on the phone. */
function restart(): typeof client {
  let restarted = client;
  jest.isolateModules(() => {
    restarted = require('./remoteConfigClient');
    // The isolated modules include their own copy of the backend module, which doesn't know the
    // address set outside.
    require('./browser/backend').setBackendUrl(backendUrl());
  });
  return restarted;
}

test('values of the server win over defaults and outlive restarts, also without a network', async () => {
  await client.reset();
  await client.setDefaults({ max_friends_count: 20, greeting: 'hello', android_haptics_enabled: false });
  backend().remoteConfig.set('max_friends_count', 7);
  expect(client.getNumber('max_friends_count')).toBe(20);
  await client.fetchAndActivate();
  expect(client.getValue('max_friends_count').getSource()).toBe('remote');

  const address = backendUrl();
  setBackendUrl('http://localhost:1');
  const offline = restart();
  // With no minimum age the stored answer can't satisfy the call, so it has to try the network and
  // fail.
  await offline.setConfigSettings({ minimumFetchIntervalMillis: 0 });
  await expect(offline.fetchAndActivate()).rejects.toThrow();
  expect(offline.getNumber('max_friends_count')).toBe(7);
  // The default was false, so true must be the stored value of the server. The restarted client
  // was given no defaults either, so those below were kept too.
  expect(offline.getBoolean('android_haptics_enabled')).toBe(true);
  expect(offline.getValue('greeting').getSource()).toBe('default');
  expect([offline.getString('nothing'), offline.getValue('nothing').getSource()]).toEqual(['', 'static']);
  setBackendUrl(address);
});

test('asks the server only when the last answer is old enough', async () => {
  backend().remoteConfig.set('max_friends_count', 8);
  await client.setConfigSettings({ minimumFetchIntervalMillis: 60_000 });
  // The fetch of the first test is less than a minute old, so the new 8 isn't picked up yet.
  expect(await client.fetchAndActivate()).toBe(false);
  await client.setConfigSettings({ minimumFetchIntervalMillis: 0 });
  expect(await client.fetchAndActivate()).toBe(true);
  expect(client.getNumber('max_friends_count')).toBe(8);
});
