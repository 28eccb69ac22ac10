/*
 * Covers the two outcomes of parseAuthConfig: a record that passes comes back with camel-case keys
 * and nothing added, and a record with a fault is replaced by the built-in one.
 */
import { getDefaultAuthConfig } from '../core/remoteConfig/builtInRecords';
import { parseAuthConfig } from './authConfig';

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
});

/**
 * Lacks one optional field and has a button value other than the built-in 'bifurcated', so each
 * result shows which record it came from.
 */
const { allow_skip_email_existing_user: _, ...required } = {
  ...getDefaultAuthConfig(),
  auth_button_config: 'set_up_your_brivet',
};

test('remote settings hold as they are; what they leave out stays out', () => {
  const config = parseAuthConfig(JSON.stringify({ ...required, prompt_email_existing_user_interval: 60 }));
  expect(config).toMatchObject({
    authButtonConfig: 'set_up_your_brivet',
    promptEmailExistingUserInterval: 60,
  });
  expect(config.allowSkipEmailExistingUser).toBeUndefined();
});

test.each([
  '',
  'null',
  '[]',
  JSON.stringify({ ...required, prompt_username_sign_in: null }),
  JSON.stringify({ ...required, prompt_email_existing_user_interval: '60' }),
  JSON.stringify({ ...required, sign_in_auth_type_config: 'pigeon' }),
])('with one fault the built-in settings hold as a whole: %s', (text) => {
  expect(parseAuthConfig(text)).toMatchObject({
    authButtonConfig: 'bifurcated',
    allowSkipEmailExistingUser: true,
  });
});
