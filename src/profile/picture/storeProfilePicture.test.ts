/*
 * Runs the storing and deleting of a profile picture against a test backend, checking both the
 * address in the profile and whether the picture can be fetched. The steps build on each other: a
 * first upload, one whose profile change fails, a replacement and a deletion.
 */
import { READY_PASSWORD } from '../../../backend/readyPeople';
import { startTestBackend } from '../../../scripts/test/backend';
import { override } from '../../core/remoteConfig/service';
import { signInWithEmailAndPassword } from '../../native/auth';
import { saveCanvas } from '../../native/images';
import { deleteProfilePicture, uploadProfilePicture } from './storeProfilePicture';

const backend = startTestBackend();
const getAddress = () =>
  backend().documents.get<{ profile_picture_url: string | null }>('users/ada')?.profile_picture_url;
const getStatus = async (address = '') => (await fetch(address)).status;

test('a profile picture takes the place of the one before, and goes for good', async () => {
  await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
  const { uri } = await saveCanvas(new OffscreenCanvas(600, 600), 'png');

  // The setting decides the file type, which shows in the address: '.jpg' here, '.webp' further
  // down.
  await override({ android_upload_use_webp_thumbnail: false });
  await uploadProfilePicture('ada', uri, getAddress());
  const former = getAddress() ?? '';
  expect([await getStatus(former), former.includes('.jpg')]).toEqual([200, true]);

  // Friends see the former one for as long as the profile names it.
  const mend = backend().outages.start('changeProfileInfo', { fails: true });
  await expect(uploadProfilePicture('ada', uri, former)).rejects.toThrow();
  expect([await getStatus(former), getAddress()]).toEqual([200, former]);
  mend();

  await override({ android_upload_use_webp_thumbnail: true });
  await uploadProfilePicture('ada', uri, former);
  const present = getAddress() ?? '';
  expect([await getStatus(present), present.includes('.webp')]).toEqual([200, true]);
  // The upload doesn't wait for the former picture's deletion, so this polls until the picture is
  // gone.
  while ((await getStatus(former)) === 200);

  // An attempt that broke off half-way has left the record behind.
  await deleteProfilePicture('ada', present);
  // Names the deleted picture in the profile again. The second deletion finds no stored object and
  // must still clear the address.
  backend().documents.update('users/ada', { profile_picture_url: present });
  await deleteProfilePicture('ada', present);
  expect(getAddress()).toBeNull();
});
