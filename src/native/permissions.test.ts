/*
 * Checks the browser's simulated permissions: how refusals add up, how photo permissions are
 * answered and what outlives a reload. The tests set the shared `phone` object directly and then
 * ask through the public functions, so it is reset before each test.
 */
import { phone, resetPhone } from './browser/phone';
import { getPermission, hasPhotoPermission, requestPermission, requestPhotoPermissions } from './permissions';

beforeEach(resetPhone);

test('a second refusal is for good, as on a phone', async () => {
  phone.userAllows = false;
  expect(await getPermission('contacts')).toMatchObject({ status: 'undetermined', canAskAgain: true });
  expect(await requestPermission('contacts')).toMatchObject({ status: 'denied', canAskAgain: true });
  expect(await requestPermission('contacts')).toMatchObject({ status: 'denied', canAskAgain: false });

  phone.userAllows = true;
  // Contacts are blocked by now, so the user's new willingness changes nothing there, while the
  // camera, not asked for until now, is granted.
  expect(await requestPermission('contacts')).toMatchObject({ granted: false });
  expect(await requestPermission('camera')).toMatchObject({ status: 'granted', granted: true });
});

test('photo permissions are answered one by one', async () => {
  phone.permissions.READ_MEDIA_IMAGES = 'blocked';
  expect(await requestPhotoPermissions(['READ_MEDIA_IMAGES', 'READ_MEDIA_VISUAL_USER_SELECTED'])).toEqual([
    'never_ask_again',
    'granted',
  ]);
  expect(await hasPhotoPermission('READ_MEDIA_VISUAL_USER_SELECTED')).toBe(true);
});

test('what is set on the phone is still set after a reload', async () => {
  phone.permissions.camera = 'denied';
  phone.model = 'Test phone';
  // Makes the import below evaluate the phone module afresh, so the values can't come from the
  // object already in memory.
  jest.resetModules();
  const { phone: reloaded } = await import('./browser/phone');
  expect(reloaded).toMatchObject({ model: 'Test phone', maker: 'Brivet' });
  expect(reloaded.permissions.camera).toBe('denied');
});
