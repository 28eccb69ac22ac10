/*
 * Reports in three independent effects: the client data once somebody is signed in, the user
 * properties when the user or the username settings change, and the streak on mount. The history
 * report stands apart and is called with a user's id; a stored date keeps it to one event a day.
 */
import { DateTime } from 'luxon';
import { useEffect } from 'react';
import { getLastOpenedHistoryTodayDate, setLastOpenedHistoryTodayDate } from '../core/legacyStore';
import { logger } from '../core/logger';
import { getStreakConfig } from '../core/remoteConfig/structuredValues';
import { androidHistoryFriendCardEnabled } from '../core/remoteConfig/values';
import { useAuthState } from '../session/AuthProvider';
import { useCurrentUser } from '../session/CurrentUserProvider';
import { reportClientData } from '../session/reportClientData';
import { useAuthConfig } from '../session/useAuthConfig';
import { logOpenedHistoryToday } from '../telemetry/events/moments';
import {
  setHasUsername,
  setHistoryFriendCardEnabled,
  setStreakUserProperties,
  setUsernamesEnabled,
} from '../telemetry/userProperties';
import { getStreak, getStreakDisplayCount, type StreakRecord } from '../widget/streak';

/** Tells the server and the analytics about the user of this phone. */
export function useHomeReports() {
  const { authUserId } = useAuthState();
  const { currentUser } = useCurrentUser();
  const { promptUsernameSignUp, promptUsernameSignIn, promptUsernameExistingUserInterval } = useAuthConfig();
  // Any one of the three settings is enough. The last is an interval, and 0 or none counts as off.
  const usernamesEnabled = Boolean(
    promptUsernameSignUp || promptUsernameSignIn || promptUsernameExistingUserInterval,
  );

  useEffect(() => {
    if (authUserId) reportClientData();
  }, [authUserId]);

  useEffect(() => {
    // A user who hasn't loaded yet would otherwise be reported as one without a username.
    if (!currentUser) return;
    setHasUsername(Boolean(currentUser.username));
    setUsernamesEnabled(usernamesEnabled);
    setHistoryFriendCardEnabled(androidHistoryFriendCardEnabled());
  }, [currentUser, usernamesEnabled]);

  useEffect(() => {
    // Read on mount only, so a config that changes later has no effect until the next mount.
    if (!getStreakConfig().enableStreakRecord) return;
    getStreak()
      .then((streak) => streak && setStreakUserProperties(withoutLostStreak(streak)))
      .catch(logger.error);
  }, []);
}

/** A streak whose last photo is older than yesterday is lost, and the phone may not have heard of it yet. */
const withoutLostStreak = (streak: StreakRecord): StreakRecord => ({
  ...streak,
  count: getStreakDisplayCount(streak, DateTime.now()),
});

export async function reportHistoryOfToday(uid: string) {
  // If the stored value is no valid date, Luxon gives an invalid DateTime, which shares a day with
  // nothing, so the opening is logged.
  const last = DateTime.fromJSDate(await getLastOpenedHistoryTodayDate(uid));
  // Calendar days count, not 24 hours: 23:59 and 00:01 are two days.
  if (last.hasSame(DateTime.now(), 'day')) return;
  logOpenedHistoryToday();
  await setLastOpenedHistoryTodayDate(uid, new Date());
}
