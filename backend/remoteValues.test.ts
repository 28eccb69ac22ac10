/*
 * Runs the app's own remote config client against a test backend, to see that the app can read
 * what the server sends and that the addresses in it answer.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { startTestBackend } from '../scripts/test/backend';
import { logger } from '../src/core/logger';
import { getRemoteConfigDefaults } from '../src/core/remoteConfig/defaults';
import * as structuredValues from '../src/core/remoteConfig/structuredValues';
import { getSignupSurvey } from '../src/login/remoteValues';
import { fetchAndActivate, reset, setDefaults } from '../src/native/remoteConfigClient';

const backend = startTestBackend();

const SRC = join(__dirname, '../src');
/**
 * Finds the files by name in the folders under `src`, so a new one is tested without being listed
 * here.
 */
const valuesOfRooms = readdirSync(SRC, { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('/remoteValues.ts'))
  .map((file) => require(join(SRC, file)) as Record<string, () => unknown>);

test('the app understands every value that switches its features on', async () => {
  const errors = jest.spyOn(logger, 'error').mockImplementation();
  await reset();
  await setDefaults(getRemoteConfigDefaults());
  await fetchAndActivate();
  // Every export of these modules is called without arguments, so each must be a getter that can
  // do without them.
  const getters = [structuredValues, ...valuesOfRooms].flatMap((values) => Object.values(values));
  const read = getters.map((getValue) => getValue());
  expect(errors.mock.calls).toEqual([]);
  expect(read.filter((value) => value !== null).length).toBeGreaterThan(80);
  expect(getSignupSurvey()).toHaveLength(1);
});

test('every address that the values lead to is there', async () => {
  const { url, remoteConfig } = backend();
  const addresses = JSON.stringify(remoteConfig.values()).match(new RegExp(`${url}/[\\w./-]+`, 'g')) ?? [];
  const missing = async (address: string) => ((await fetch(address)).ok ? [] : [address]);
  // With no addresses found, the next check would pass without having tested anything.
  expect(addresses.length).toBeGreaterThan(3);
  expect((await Promise.all(addresses.map(missing))).flat()).toEqual([]);
});
