import { DateTime } from 'luxon';
import { canMakeRewinds } from '../native/rewindModule';
import { androidWidgetRewindEvent, androidWidgetRewindMonthlySchedule } from './remoteValues';
import { pickActiveRewindEvent } from './rewind/rewindSchedule';

/** The film of a month that is on offer, or null. */
export const getActiveRewindEvent = (atMillis = Date.now()) =>
  canMakeRewinds
    ? pickActiveRewindEvent(
        { event: androidWidgetRewindEvent(), schedule: androidWidgetRewindMonthlySchedule() },
        DateTime.fromMillis(atMillis),
      )
    : null;
