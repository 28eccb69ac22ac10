/*
 * Evaluates the app's configuration under chosen environment variables and checks the `extra`
 * settings that result. The cases cover the flags of each flavor and the address of the site.
 */
import type { ExpoConfig } from 'expo/config';
import type { BuildConfig } from './buildConfig';

const { env } = process;
afterEach(() => {
  process.env = env;
});

function build(settings: Record<string, string>): BuildConfig {
  // A setting that a case leaves out keeps the value it has where the tests run.
  process.env = { ...env, ...settings };
  let config: ExpoConfig | undefined;
  // Loads `app.config` into a module registry of its own; otherwise a second build would get the
  // result cached from the first.
  jest.isolateModules(() => {
    config = require('../../app.config').default;
  });
  return config?.extra as BuildConfig;
}

const withoutSite = { BRIVET_GOOGLE_SERVICES: './google-services.json' };
const hosted = { ...withoutSite, BRIVET_SITE_URL: 'https://brivet.example/' };
const forEverybody = { isBeta: false, debugMenuEnabled: false, enableRemoteConfigDebug: false };
const forTesters = { ...forEverybody, isBeta: true };
const forDevelopers = { isBeta: true, debugMenuEnabled: true, enableRemoteConfigDebug: true };

test.each([
  [{}, { appFlavor: 'local', ...forDevelopers, analyticsPiiSalt: 'local' }],
  [hosted, { appFlavor: 'release', ...forEverybody, analyticsPiiSalt: '' }],
  [
    { ...hosted, BRIVET_FLAVOR: 'openbeta' },
    { appFlavor: 'openbeta', ...forTesters, analyticsPiiSalt: '' },
  ],
])('a build with the settings %j', (settings, expected) => {
  expect(build(settings)).toMatchObject(expected);
});

test('a build for phones needs the address on which those lie that are given as paths', () => {
  expect(() => build(withoutSite)).toThrow('BRIVET_SITE_URL');
  // The setting ends in a slash and the result doesn't, so a path such as "/terms" can be put
  // straight behind it.
  expect(build(hosted).site.url).toBe('https://brivet.example');
});
