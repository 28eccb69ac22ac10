import type { CurrentUserProfile } from '../../session/currentUserProfile';

/** Empty until the user's record is known. */
export const getFullName = (user: CurrentUserProfile | undefined) =>
  user ? `${user.first_name} ${user.last_name}`.trim() : '';
