import { DateTime } from 'luxon';
import { LocalCaptionType, RemoteConfigOverlayItemSource } from '../../core/captionTypes';
import type { OverlayItemsSection, RemoteConfigOverlayItem } from './overlayCatalogue';

/** The captions that can be made on this phone. */
export const getSupportedLocalCaptionTypes = () => new Set<string>(Object.values(LocalCaptionType));

interface SwitchedOn {
  enabledKinds: readonly unknown[];
  canSendMusic: boolean;
  isStreakKnown: boolean;
}

/** The catalogue with only what is offered at this moment; a section may be left empty. */
export function getOfferedOverlays(
  catalogue: OverlayItemsSection[],
  { enabledKinds, canSendMusic, isStreakKnown }: SwitchedOn,
  now: Date,
): OverlayItemsSection[] {
  const supported = getSupportedLocalCaptionTypes();
  const isOffered = (item: RemoteConfigOverlayItem) => {
    const { type } = item.caption;
    if (!enabledKinds.includes(type)) return false;
    if (type === LocalCaptionType.MUSIC && !canSendMusic) return false;
    if (type === LocalCaptionType.STREAK && !isStreakKnown) return false;
    return item.source === RemoteConfigOverlayItemSource.LOCAL ? supported.has(type) : isDue(item, now);
  };
  return catalogue.map(({ section, items }) => ({ section, items: items.filter(isOffered) }));
}

const toTime = (text: string) => DateTime.fromISO(text).toMillis();

function isDue(item: RemoteConfigOverlayItem, now: Date) {
  const { source, startDate, endDate, startAt, endAt, dailyStartHour, dailyEndHour } = item;
  if (source !== RemoteConfigOverlayItemSource.REMOTE || startDate || endDate) return false;
  // Without a zone, a time is that of the phone. One that can't be read compares as false.
  const time = now.getTime();
  if (startAt && endAt && !(toTime(startAt) <= time && time <= toTime(endAt))) return false;
  if (!dailyStartHour || !dailyEndHour) return true;
  const hour = now.getHours() + now.getMinutes() / 60;
  return dailyStartHour <= hour && hour <= dailyEndHour;
}
