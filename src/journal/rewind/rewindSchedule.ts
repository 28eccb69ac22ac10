import { DateTime, type DateTimeMaybeValid } from 'luxon';
import { logger } from '../../core/logger';
import { capitalize } from '../../core/text';
import { t } from '../../i18n/t';
import { DEFAULT_REWIND_EVENT_ID_TEMPLATE, type RewindEvent, type RewindSchedule } from './rewindRecords';

interface Offers {
  /** One made by hand. It takes the place of the scheduled one of the month that it names. */
  event: RewindEvent | null;
  schedule: RewindSchedule | null;
}

/** The rewind on offer at an instant, or null. */
export function pickActiveRewindEvent(
  { event, schedule }: Offers,
  now: DateTimeMaybeValid,
): RewindEvent | null {
  const handMade = event?.overrideMonthlySchedule ? event : null;
  const scheduled = schedule && getScheduledEvent(schedule, now);
  const isReplaced = scheduled && handMade?.overrideMonthlySchedule === scheduled.month;
  const offered = scheduled && !isReplaced ? scheduled.event : handMade;
  return offered && isRewindEventActive(offered, now) ? offered : null;
}

export const isRewindEventActive = ({ startAt, endAt, bannerEndAt }: RewindEvent, now: DateTimeMaybeValid) =>
  now >= startAt && now <= (bannerEndAt ?? endAt);

/** The offer around the turn of the month that is near, with the month that has ended or ends there. */
function getScheduledEvent(schedule: RewindSchedule, now: DateTimeMaybeValid) {
  const local = schedule.timeZone === 'current' ? now : now.setZone(schedule.timeZone);
  // A zone that doesn't exist.
  if (!local.isValid) return null;
  const thisMonth = local.startOf('month');
  const windows = [-1, 0, 1].map((months) => {
    const turn = thisMonth.plus({ months });
    return {
      turn,
      startAt: turn.minus({ hours: schedule.opensHoursBeforeMonthTurn }),
      endAt: turn.plus({ hours: schedule.closesHoursAfterMonthTurn }),
    };
  });
  const open = windows.find(({ startAt, endAt }) => local >= startAt && local <= endAt);
  if (!open) return null;
  const { turn, startAt, endAt } = open;
  const month = turn.minus({ months: 1 });
  const uid = renderEventId(schedule.eventIdTemplate, month);
  const event: RewindEvent = {
    uid,
    startAt,
    endAt,
    isPrefetchEnabled: schedule.isPrefetchEnabled,
    fetchMode: 'full',
    playbackConfig: {
      ...schedule.playbackConfig,
      absoluteStartDate: month,
      absoluteEndDate: turn,
      campaign: uid,
    },
    // In the phone's own language, as dates are.
    widgetConfig: {
      title: t('rewind_title_month', { month: capitalize(month.toLocaleString({ month: 'long' })) }),
    },
  };
  return { month: month.toFormat('yyyy-MM'), event };
}

function renderEventId(template: string, month: DateTime): string {
  const id = template
    .replaceAll('#month#', month.setLocale('en').toFormat('LLLL').toLowerCase())
    .replaceAll('#month_number#', String(month.month))
    .replaceAll('#year#', String(month.year));
  if (/^[a-z0-9_-]+$/.test(id)) return id;
  logger.error(new Error(`widget_rewind_monthly_schedule event_id_template rendered "${id}"`));
  return renderEventId(DEFAULT_REWIND_EVENT_ID_TEMPLATE, month);
}

/** The time whose photos a rewind shows. */
export function getTimeRange({ startAt, endAt, playbackConfig }: RewindEvent) {
  const { absoluteStartDate, absoluteEndDate, relativeDuration } = playbackConfig;
  if (absoluteStartDate && absoluteEndDate) {
    return { startDate: absoluteStartDate, endDate: absoluteEndDate };
  }
  if (!relativeDuration) return { startDate: startAt, endDate: endAt };
  const now = DateTime.now();
  return { startDate: now.minus({ seconds: relativeDuration }), endDate: now };
}
