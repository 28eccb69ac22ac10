import { DateTime } from 'luxon';
import { useEffect, useState } from 'react';
import { toDayKey } from './dateKeys';

/** A system date follows the phone to other time zones, and so could never be seen to differ. */
const getNow = () => DateTime.now().setZone(DateTime.now().zoneName ?? 'system');

/** The current time, renewed within a minute after the day or the time zone has changed. */
export function useToday(): DateTime {
  const [today, setToday] = useState(getNow);
  useEffect(() => {
    const timer = setInterval(() => {
      const now = getNow();
      setToday((held) => (toDayKey(held) === toDayKey(now) && held.zoneName === now.zoneName ? held : now));
    }, 60_000);
    return () => clearInterval(timer);
  }, []);
  return today;
}
