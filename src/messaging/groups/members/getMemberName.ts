import { t } from '../../../i18n/t';
import type { User } from '../../../people/users';

/** What somebody in a group is called; their profile may still be on its way. */
export const getMemberName = (user: User | undefined, uid: string, authUserId: string | null) =>
  uid === authUserId ? t('group_system_you') : (user?.first_name ?? t('group_system_member'));
