import { deleteAvatar, uploadAvatar } from '../../media/storedAvatar';
import { getCurrentUser } from '../../native/auth';
import { changeProfileInfo } from '../changeProfileInfo';

/** The stored object's own name. Its whole path stands, escaped, in the address's last segment. */
export function getFilenameFromUri(uri: string): string | undefined {
  const segment = new URL(uri).pathname.split('/').at(-1) ?? '';
  return decodeURIComponent(segment).split('/').at(-1) || undefined;
}

/** The next user's profile is not to change for somebody who has signed out meanwhile. */
async function saveAddress(uid: string, profile_picture_url: string | null) {
  if (getCurrentUser()?.uid !== uid) throw new Error('The picture belongs to somebody who has signed out.');
  await changeProfileInfo({ profile_picture_url });
}

/** Puts the picture in place of the present one, if there is any. That one stays until the profile has the new one. */
export async function uploadProfilePicture(uid: string, uri: string, presentUrl?: string | null) {
  await saveAddress(uid, await uploadAvatar(uid, 'profile_pic_', uri));

  const presentName = presentUrl && getFilenameFromUri(presentUrl);
  // Nobody sees the old one any more, so nobody waits until it is gone.
  if (presentName) deleteAvatar(uid, presentName).catch(() => {});
}

export async function deleteProfilePicture(uid: string, presentUrl: string) {
  const presentName = getFilenameFromUri(presentUrl);
  if (!presentName) throw new Error('Delete profile picture: Empty object when parsing uri');
  try {
    await deleteAvatar(uid, presentName);
  } catch (error) {
    // An earlier attempt got as far as this.
    const isGone = error instanceof Error && 'code' in error && error.code === 'storage/object-not-found';
    if (!isGone) throw error;
  }
  await saveAddress(uid, null);
}
