import { onlineManager } from '@tanstack/react-query';
import { useCallback, useEffect, useState } from 'react';

const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 60 * 60_000;

/**
 * For a picture or video from the network: `attempt` changes when one that failed is to be loaded again. That is as
 * soon as the network is back, and else less and less often.
 */
export function useLoadAttempts(uri = '') {
  const [attempt, setAttempt] = useState(0);
  const [failed, setFailed] = useState({ uri, times: 0 });
  const failures = failed.uri === uri && uri.startsWith('http') ? failed.times : 0;

  useEffect(() => {
    if (failures === 0) return;
    const retry = () => setAttempt((last) => last + 1);
    const timer = setTimeout(retry, Math.min(FIRST_PAUSE_MS * 2 ** (failures - 1), LONGEST_PAUSE_MS));
    const stopListening = onlineManager.subscribe((isOnline) => isOnline && retry());
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [failures]);

  const noteFailure = useCallback(
    () => setFailed((last) => ({ uri, times: last.uri === uri ? last.times + 1 : 1 })),
    [uri],
  );
  const noteSuccess = useCallback(
    () => setFailed((last) => (last.times > 0 ? { uri, times: 0 } : last)),
    [uri],
  );
  return { attempt, noteFailure, noteSuccess };
}
