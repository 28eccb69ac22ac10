/*
 * Gathers what the months share into one memoized record, turning the holidays, the user's
 * birthday and the streak into forms that can be looked up by day.
 */
import type { DateTime } from 'luxon';
import { useMemo, useState } from 'react';
import { getStreakConfig } from '../../core/remoteConfig/structuredValues';
import { decodeMddToBirthday } from '../../profile/birthday/birthdayMonthDay';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { useStreak, useStreakLoading } from '../../widget/StreakProvider';
import { getHolidays } from '../remoteValues';
import { buildStreakVisualization } from './days/buildStreakVisualization';
import { buildHolidayMaps } from './days/holidayMaps';
import type { CalendarRenderInputs } from './listCalendarDays';

/** The same record until something in it changes, so that the months aren't drawn again. */
export function useCalendarRenderInputs(today: DateTime): CalendarRenderInputs {
  // Built once per mount; later changes to the holidays are not picked up until the next one.
  const [holidayMaps] = useState(() => buildHolidayMaps(getHolidays()));
  const { currentUser } = useCurrentUser();
  const encodedBirthday = currentUser?.birthday?.encoded_mdd;
  const streak = useStreak();
  const loadingStreak = useStreakLoading();
  // `today` is compared by identity, so the caller has to pass the same `DateTime` until the day
  // changes. The minimum count is not a dependency and is read again only when one of these
  // changes.
  return useMemo(
    () => ({
      holidayMaps,
      birthday: decodeMddToBirthday(encodedBirthday),
      streakVisualizationByDay: buildStreakVisualization({
        streak,
        now: today,
        minimumVisualizationCount: getStreakConfig().calendarMinimumStreakVisualizationCount,
      }),
      loadingStreak,
    }),
    [holidayMaps, encodedBirthday, streak, today, loadingStreak],
  );
}
