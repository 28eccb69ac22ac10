import { DateTime } from 'luxon';
import { androidWidgetRewindEvent, androidWidgetRewindMonthlySchedule } from './remoteValues';
import { pickActiveRewindEvent } from './rewind/rewindSchedule';

/** The film of a month that is on offer, or null. */
export const getActiveRewindEvent = (atMillis = Date.now()) =>
  pickActiveRewindEvent(
    { event: androidWidgetRewindEvent(), schedule: androidWidgetRewindMonthlySchedule() },
    DateTime.fromMillis(atMillis),
  );
