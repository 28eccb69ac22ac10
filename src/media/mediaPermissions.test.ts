/*
 * Runs the permission check and request against a simulated phone at different API levels.
 */
import { phone, resetPhone } from '../native/browser/phone';
import { checkMediaPermissions, requestMediaPermissions } from './mediaPermissions';

// The simulated phone is shared, so a permission granted in one case would otherwise carry over to
// the next.
beforeEach(resetPhone);

test.each([
  [34, { READ_MEDIA_IMAGES: 'granted' }, 'full'],
  [34, { READ_MEDIA_VISUAL_USER_SELECTED: 'granted' }, 'partial'],
  [33, { READ_MEDIA_VISUAL_USER_SELECTED: 'granted' }, 'denied'],
  [33, { READ_MEDIA_IMAGES: 'granted' }, 'full'],
  [32, { READ_MEDIA_IMAGES: 'granted' }, 'denied'],
  [null, { READ_EXTERNAL_STORAGE: 'granted' }, 'full'],
])('at API level %s, %p gives %s access', async (apiLevel, permissions, level) => {
  phone.apiLevel = apiLevel;
  Object.assign(phone.permissions, permissions);
  expect(await checkMediaPermissions()).toBe(level);
});

test('who lets the app see only some photos has given those, also if the app may not ask again', async () => {
  phone.apiLevel = 34;
  expect(await requestMediaPermissions()).toEqual({ level: 'full', canAskAgain: true });
  // Blocking the full permission leaves the picked photos granted by the first request, hence
  // "partial" together with canAskAgain false.
  phone.permissions.READ_MEDIA_IMAGES = 'blocked';
  expect(await requestMediaPermissions()).toEqual({ level: 'partial', canAskAgain: false });
  expect(await checkMediaPermissions()).toBe('partial');
});
