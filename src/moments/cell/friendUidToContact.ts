import { t } from '../../i18n/t';
import { getCurrentUser } from '../../native/auth';
import type { PhoneContact } from '../../people/contacts/phoneContact';

export interface SenderDisplay {
  firstName: string;
  profilePictureUrl?: string | null;
  celebrity?: boolean | null;
}

interface FilterEntry {
  uid: string | number;
  first_name?: string | null;
  phone?: string | null;
  profile_picture_url?: string | null;
  celebrity?: boolean | null;
}

/** How to name who sent a moment: as the user's own address book has it, where it has. */
export function friendUidToContact(
  friends: readonly FilterEntry[] | undefined,
  contacts: readonly PhoneContact[] | undefined,
  uid: string,
): SenderDisplay {
  const user = getCurrentUser();
  if (!user) return { firstName: t('unavailable') };
  if (uid === user.uid) return { firstName: t('you') };
  if (!friends || !contacts) return { firstName: t('loading') };
  const friend = friends.find((entry) => entry.uid === uid);
  if (!friend) return { firstName: t('unavailable') };
  const contact = friend.phone ? contacts.find(({ number }) => number === friend.phone) : undefined;
  return {
    firstName: contact?.firstName || friend.first_name || t('unavailable'),
    profilePictureUrl: friend.profile_picture_url,
    celebrity: friend.celebrity,
  };
}
