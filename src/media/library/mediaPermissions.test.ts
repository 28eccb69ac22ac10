/*
 * Checks the access levels for the photo library against a simulated phone whose user refuses what
 * is asked.
 */
import { phone, type SimulatedPermission } from '../../native/browser/phone';
import { checkMediaPermissions, requestMediaPermissions } from './mediaPermissions';

function setPhone(apiLevel: number | null, images: SimulatedPermission, picked: SimulatedPermission) {
  phone.apiLevel = apiLevel;
  phone.userAllows = false;
  phone.permissions.READ_MEDIA_IMAGES = images;
  phone.permissions.READ_MEDIA_VISUAL_USER_SELECTED = picked;
  // Set to the opposite of the newer permission, so that asking for the wrong one at an API level
  // changes the result: with level null and images denied, this one is granted and gives "full".
  phone.permissions.READ_EXTERNAL_STORAGE = images === 'granted' ? 'denied' : 'granted';
}

test.each([
  [34, 'granted', 'denied', 'full'],
  [34, 'undetermined', 'granted', 'partial'],
  [34, 'undetermined', 'undetermined', 'denied'],
  [33, 'denied', 'granted', 'denied'],
  [null, 'denied', 'denied', 'full'],
] as const)('level %s, all photos %s, picked ones %s: %s', async (apiLevel, images, picked, level) => {
  setPhone(apiLevel, images, picked);
  expect(await checkMediaPermissions()).toBe(level);
});

test('after two refusals there is no third question', async () => {
  // Level 33 asks for one permission only, so each request is one refusal.
  setPhone(33, 'undetermined', 'undetermined');
  expect(await requestMediaPermissions()).toEqual({ level: 'denied', canAskAgain: true });
  expect(await requestMediaPermissions()).toEqual({ level: 'denied', canAskAgain: false });
});
