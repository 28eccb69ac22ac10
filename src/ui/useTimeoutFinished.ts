import { useCallback, useEffect, useRef, useState } from 'react';

interface Options {
  /** In milliseconds. */
  timeout: number;
  /** Starts the countdown by itself, and again whenever the timeout changes. */
  autoStart?: boolean;
}

/** A flag that turns true once the time has passed. `startTimeout` counts anew but leaves a raised flag up. */
export function useTimeoutFinished({ timeout, autoStart = false }: Options) {
  const [timeoutFinished, setTimeoutFinished] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const startTimeout = useCallback(() => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setTimeoutFinished(true), timeout);
  }, [timeout]);

  useEffect(() => {
    if (autoStart) startTimeout();
    else setTimeoutFinished(false);
    return () => clearTimeout(timer.current);
  }, [autoStart, startTimeout]);

  return { timeoutFinished, startTimeout };
}
