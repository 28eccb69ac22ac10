/*
 * Checks how event and schedule JSON is read: which dates and months are accepted, and what an
 * empty schedule becomes. Each event test changes a few fields of one valid record.
 */
import { RewindEventJsonCodec, RewindScheduleJsonCodec } from './rewindRecords';

describe('rewind', () => {
  // One date is a number and the other is text, so this record covers both forms. The 0 also shows
  // that a falsy date is not taken for a missing one.
  const event = { uid: 'summer', start_at: 0, end_at: '2026-09-01T00:00:00Z', playback_config: {} };
  const readEvent = (changes: object) =>
    RewindEventJsonCodec.safeParse(JSON.stringify({ ...event, ...changes }));

  test('takes dates as milliseconds or as ISO text', () => {
    const { data } = readEvent({});
    expect(data?.startAt.toMillis()).toBe(0);
    // `Date.UTC` counts months from 0, so 8 is September.
    expect(data?.endAt.toMillis()).toBe(Date.UTC(2026, 8, 1));
    expect(readEvent({ end_at: 'soon' }).success).toBe(false);
  });

  test('replaces the monthly one only of a real month', () => {
    expect(readEvent({ override_monthly_schedule: '2026-01' }).success).toBe(true);
    expect(readEvent({ override_monthly_schedule: '2026-13' }).success).toBe(false);
  });

  test('opens a day around the turn of the month unless told otherwise', () => {
    expect(RewindScheduleJsonCodec.parse('{}')).toEqual({
      opensHoursBeforeMonthTurn: 24,
      closesHoursAfterMonthTurn: 24,
      timeZone: 'current',
      eventIdTemplate: 'rewind_monthly_#month#_#year#',
      isPrefetchEnabled: false,
      playbackConfig: { playsCountdown: false, rankMoments: false },
    });
  });
});
