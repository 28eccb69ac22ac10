import { useEffect, useRef } from 'react';
import { logger } from '../core/logger';
import { dailyReminderConfig } from '../core/remoteConfig/structuredValues';
import { removeAllReminders } from '../native/dailyReminderModule';
import { useCurrentUser } from './CurrentUserProvider';
import type { CurrentUserProfile } from './currentUserProfile';
import {
  scheduleDailyReminders,
  scheduleOrRemoveRemindersOnStartup,
  wantsDailyReminders,
} from './dailyReminders';

interface Seen {
  uid: string;
  wanted: boolean;
}

async function followPreference(currentUser: CurrentUserProfile, last: Seen | undefined) {
  const config = dailyReminderConfig();
  if (!wantsDailyReminders(currentUser)) await removeAllReminders();
  else if (last?.uid === currentUser.uid) await scheduleDailyReminders({ currentUser, config });
  else await scheduleOrRemoveRemindersOnStartup(currentUser, config);
}

/** Schedules the first reminders of a user, and follows their preference from then on. */
export function DailyReminderWatcher() {
  const { currentUser } = useCurrentUser();
  const lastSeen = useRef<Seen>(undefined);

  useEffect(() => {
    if (!currentUser) {
      // A sign-out removes the reminders, so the next user starts anew, and so does the same one.
      lastSeen.current = undefined;
      return;
    }
    const last = lastSeen.current;
    const seen = { uid: currentUser.uid, wanted: wantsDailyReminders(currentUser) };
    if (last && last.uid === seen.uid && last.wanted === seen.wanted) return;
    lastSeen.current = seen;
    followPreference(currentUser, last).catch(logger.error);
  }, [currentUser]);

  return null;
}
