/*
 * Checks which addresses name a picture file of group g1, encoded or plain; the dot after the id
 * is what keeps group_photo_g10.webp from passing for one of g1's.
 */
import { getGroupPhotoName } from './getGroupPhotoName';

test.each([
  ['https://files.test/o/users%2Fada%2Fpublic%2Fgroup_photo_g1.webp?alt=media', 'group_photo_g1.webp'],
  ['https://files.test/users/ben/public/group_photo_g1.4f0c.jpg', 'group_photo_g1.4f0c.jpg'],
  ['https://files.test/o/users%2Fada%2Fpublic%2Fprofile_pic.webp', undefined],
  ['https://files.test/o/users%2Fada%2Fpublic%2Fgroup_photo_g10.webp', undefined],
  ['https://files.test/%', undefined],
  ['no address', undefined],
])('the picture at %s is the file %s', (address, name) => {
  expect(getGroupPhotoName(address, 'g1')).toBe(name);
});
