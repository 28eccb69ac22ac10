/*
 * Checks the home banner's weekly window against fixed moments in the first days of June 2024.
 * Windows are written as short sentences that weekly turns into a config, and at turns a day and a
 * time into a moment in Paris, so no test depends on the clock or the zone of the machine.
 */
import { DateTime } from 'luxon';
import { androidQuorvaleBannerHomeEnabledNow, type QuorvaleBannerConfig } from './bannerSchedule';

type Schedule = NonNullable<QuorvaleBannerConfig['recurring_schedule']>;

/** "friday 18:00 - sunday 20:00" */
function weekly(window: string, time_zone = 'current'): QuorvaleBannerConfig {
  // Splitting at spaces gives five parts, and the dash in the middle is skipped. A part without a
  // colon has no minute and stays a word, while 18:00 becomes hour 18 and minute 0.
  const [start_day, start_time, , end_day, end_time] = window.split(' ').map((part) => {
    const [hour, minute] = part.split(':').map(Number);
    return minute === undefined ? part : { hour, minute };
  });
  const recurring_schedule = { start_day, start_time, end_day, end_time, time_zone } as Schedule;
  return { display_mode: 'active', recurring_schedule, profile_always: false };
}

// 2 June 2024 is a Sunday.
const at = (day: string, time: string, zone = 'Europe/Paris') => {
  // Sunday has index 0 and becomes the 2nd, Friday has 5 and becomes the 7th, Saturday the 8th.
  // The date stays a single digit, which the 0 in front of it needs.
  const date =
    ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'].indexOf(day) + 2;
  return DateTime.fromISO(`2024-06-0${date}T${time}`, { zone });
};

// Both ends belong to the window to the millisecond: 20:00 is open, 20:00:00.001 is not. Hence a
// window until 23:59 is closed at 23:59:30. A window that starts and ends on the same day with the
// hours reversed doesn't run round the week but stays closed.
test.each([
  ['friday 18:00 - sunday 20:00', 'friday', '17:59:59.999', false],
  ['friday 18:00 - sunday 20:00', 'friday', '18:00', true],
  ['friday 18:00 - sunday 20:00', 'saturday', '03:00', true],
  ['friday 18:00 - sunday 20:00', 'sunday', '20:00', true],
  ['friday 18:00 - sunday 20:00', 'sunday', '20:00:00.001', false],
  ['friday 18:00 - sunday 20:00', 'monday', '12:00', false],
  ['saturday 22:00 - monday 06:00', 'saturday', '21:59', false],
  ['saturday 22:00 - monday 06:00', 'sunday', '12:00', true],
  ['saturday 22:00 - monday 06:00', 'monday', '06:00', true],
  ['saturday 22:00 - monday 06:00', 'wednesday', '12:00', false],
  ['monday 08:00 - wednesday 08:00', 'tuesday', '23:00', true],
  ['monday 08:00 - wednesday 08:00', 'sunday', '23:00', false],
  ['tuesday 00:00 - tuesday 23:59', 'tuesday', '23:59:30', false],
  ['wednesday 20:00 - wednesday 08:00', 'wednesday', '21:00', false],
])('a window %s on %s at %s is open: %s', (window, day, time, open) => {
  expect(androidQuorvaleBannerHomeEnabledNow(weekly(window), at(day, time))).toBe(open);
});

// 00:30 on Sunday in Paris is 22:30 on Saturday in UTC, so the day has to be taken after the
// change of zone. A zone that doesn't exist gives an invalid time, which counts as closed.
test.each([
  ['current', false],
  ['UTC', true],
  ['Nowhere/Land', false],
])('early on Sunday in Paris, a window on Saturday in the zone %s is open: %s', (zone, open) => {
  const saturday = weekly('saturday 00:00 - saturday 23:59', zone);
  expect(androidQuorvaleBannerHomeEnabledNow(saturday, at('sunday', '00:30'))).toBe(open);
});
