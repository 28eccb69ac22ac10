import { androidQuorvaleEnabled } from '../../core/remoteConfig/values';
import { hasDailyReminders } from '../../native/dailyReminderModule';
import { androidNotificationPreferences } from '../remoteValues';

/** In the order of their rows, each with its text. */
const NOTIFICATIONS = [
  { key: 'new_moments', title: 'new_moments' },
  { key: 'memory_moments', title: 'memories' },
  { key: 'quorvale_prompt', title: 'quorvale_prompt', isQuorvale: true },
  { key: 'new_quorvale_posts', title: 'new_quorvale_posts', isQuorvale: true },
  { key: 'daily_reminder', title: 'daily_reminder' },
] as const;

/** The kinds of notification that the user can switch off. */
export function getOfferedNotifications(uid: string) {
  const isOffered = androidNotificationPreferences();
  return NOTIFICATIONS.filter(
    (kind) =>
      isOffered[kind.key] &&
      (kind.key !== 'daily_reminder' || hasDailyReminders) &&
      (!('isQuorvale' in kind) || androidQuorvaleEnabled(uid)),
  );
}
