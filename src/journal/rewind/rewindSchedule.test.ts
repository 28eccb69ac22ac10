/*
 * Checks which film is on offer at a given instant, from a schedule, from an event made by hand,
 * or from both. The helpers build their records through the real codecs, so defaults apply as they
 * would for JSON from elsewhere.
 */
import { DateTime } from 'luxon';
import { RewindEventJsonCodec, RewindScheduleJsonCodec } from './rewindRecords';
import { getTimeRange, pickActiveRewindEvent } from './rewindSchedule';

const schedule = (fields = {}) => RewindScheduleJsonCodec.decode(JSON.stringify(fields));
/**
 * Stands in for the film of January, but runs until 10 March, well past the scheduled window.
 */
const handMade = (fields = {}) =>
  RewindEventJsonCodec.decode(
    JSON.stringify({
      uid: 'special',
      override_monthly_schedule: '2025-01',
      start_at: '2025-01-30',
      end_at: '2025-03-10',
      playback_config: {},
      ...fields,
    }),
  );
const uidAt = (date: string, offers: Partial<Parameters<typeof pickActiveRewindEvent>[0]>) =>
  pickActiveRewindEvent({ event: null, schedule: null, ...offers }, DateTime.fromISO(date))?.uid;

// With 24 hours on each side, the window around 1 February runs from 31 January 00:00 to 2
// February 00:00, both ends included. The film is named after the month before the turn, so 1
// January 2025 still belongs to December 2024.
test.each([
  ['opens a day before the month turns', '2025-01-31T00:00', 'rewind_monthly_january_2025'],
  ['is closed a moment earlier', '2025-01-30T23:59:59.999', undefined],
  ['closes a day after', '2025-02-02T00:00', 'rewind_monthly_january_2025'],
  ['is closed a moment later', '2025-02-02T00:00:00.001', undefined],
  ['turns the year', '2025-01-01T08:00', 'rewind_monthly_december_2024'],
  ['ends a February of 28 days', '2025-02-28T12:00', 'rewind_monthly_february_2025'],
])('the film of a month %s', (_, date, uid) => {
  expect(uidAt(date, { schedule: schedule() })).toBe(uid);
});

test('a film made by hand replaces that of its month, and is there on its own days besides', () => {
  const offers = { event: handMade(), schedule: schedule() };
  expect(uidAt('2025-02-01', offers)).toBe('special');
  expect(uidAt('2025-02-15', offers)).toBe('special');
  // The window around 1 March is open and its month is February, not the January that was
  // replaced, so the scheduled film goes first.
  expect(uidAt('2025-02-28T12:00', offers)).toBe('rewind_monthly_february_2025');
  expect(uidAt('2025-03-12', offers)).toBeUndefined();
  // The replaced film does not come back when the one made by hand is over: on 1 February neither
  // is on offer.
  expect(
    uidAt('2025-02-01', { event: handMade({ end_at: '2025-01-31' }), schedule: schedule() }),
  ).toBeUndefined();
  // An event that names no month is not offered here at all, even on its own days.
  expect(uidAt('2025-02-01', { event: handMade({ override_monthly_schedule: undefined }) })).toBeUndefined();
  // An unknown zone yields no scheduled film, which leaves the one made by hand.
  expect(uidAt('2025-02-15', { event: handMade(), schedule: schedule({ time_zone: 'Atlantis' }) })).toBe(
    'special',
  );
});

test('an id that would break analytics is replaced, and the film shows the whole month', () => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  const event = pickActiveRewindEvent(
    { event: null, schedule: schedule({ event_id_template: 'Our #month#' }) },
    DateTime.fromISO('2025-03-01'),
  );
  // `Our february` has a capital and a space, so the default template takes over.
  expect(event?.uid).toBe('rewind_monthly_february_2025');
  expect(error).toHaveBeenCalled();
  error.mockRestore();
  const range = event && getTimeRange(event);
  // The range ends at the turn itself, the first instant of March.
  expect([range?.startDate.toISODate(), range?.endDate.toISODate()]).toEqual(['2025-02-01', '2025-03-01']);
  expect(event?.widgetConfig?.title).toBe('February Rewind');
});
