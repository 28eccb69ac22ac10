import { DateTime } from 'luxon';
import { useEffect, useState } from 'react';

/** The time, for ages such as "5m": whoever shows one draws again each minute. */
export function useNow(): DateTime {
  const [now, setNow] = useState(() => DateTime.now());
  useEffect(() => {
    const timer = setInterval(() => setNow(DateTime.now()), 60_000);
    return () => clearInterval(timer);
  }, []);
  return now;
}
