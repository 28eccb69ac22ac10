import { getUserByUid } from '../core/paths';
import { getCurrentUser } from '../native/auth';
import type { CurrentUserProfile } from './currentUserProfile';

/** What the server holds now of the signed-in user, whatever this phone shows. */
export const readOwnProfile = async () =>
  (await getUserByUid<CurrentUserProfile>(getCurrentUser()?.uid ?? '', { source: 'server' })).data();
