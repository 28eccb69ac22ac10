import { useEffect, useState } from 'react';

const SHOW_AFTER = 180;
const HIDE_AFTER = 60;

/** Whether loading goes on for long enough to speak of it: what is there in a blink needs no announcement. */
export function useLastingLoad(isLoading: boolean): boolean {
  const [lasts, setLasts] = useState(false);
  useEffect(() => {
    if (isLoading === lasts) return;
    const timer = setTimeout(setLasts, isLoading ? SHOW_AFTER : HIDE_AFTER, isLoading);
    return () => clearTimeout(timer);
  }, [isLoading, lasts]);
  return lasts;
}
