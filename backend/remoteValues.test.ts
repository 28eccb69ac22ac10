import { startTestBackend } from '../scripts/test/backend';
import { logger } from '../src/core/logger';
import { getRemoteConfigDefaults } from '../src/core/remoteConfig/defaults';
import * as structuredValues from '../src/core/remoteConfig/structuredValues';
import { fetchAndActivate, reset, setDefaults } from '../src/native/remoteConfigClient';

startTestBackend();

test('the app understands every value that switches its features on', async () => {
  const errors = jest.spyOn(logger, 'error').mockImplementation();
  await reset();
  await setDefaults(getRemoteConfigDefaults());
  await fetchAndActivate();
  const read = Object.values(structuredValues).map((getValue) => getValue());
  expect(errors.mock.calls).toEqual([]);
  expect(read.filter((value) => value !== null).length).toBeGreaterThan(10);
  expect(structuredValues.getSignupSurvey()).toHaveLength(1);
});
