/*
 * Checks that safeParseUser logs nothing until the remote value is switched on, and what it logs
 * afterwards.
 */
import { override } from '../core/remoteConfig/service';
import { safeParseUser } from './checkUsers';

const ada = { uid: 'ada', first_name: 'Ada', last_name: 'Okafor' };

test('odd records are reported only while the server wants to know', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  safeParseUser({ uid: 'ada' }, 'cache');
  expect(log).not.toHaveBeenCalled();

  await override({ android_user_schema_log_enabled: true });
  safeParseUser({ uid: 'ada' }, 'cache');
  // Only the badge is reported for this record: the schema reads an unknown badge as none, so it
  // raises no error itself.
  safeParseUser({ ...ada, badge: 'crown' }, 'cache');
  expect(log.mock.calls.map(([error]) => error.message)).toEqual([
    'Invalid cache user response',
    'Invalid value for \'badge\': "crown"',
  ]);
  log.mockRestore();
});
