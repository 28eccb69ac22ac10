import { useRef, useState } from 'react';

/**
 * Runs what a button submits, one at a time however fast it is tapped. A submission that answers true
 * leads away from the button, which keeps loading until then.
 */
export function useSubmission<Args extends unknown[]>(submit: (...args: Args) => Promise<unknown>) {
  const [isLoading, setLoading] = useState(false);
  const isRunning = useRef(false);

  async function run(...args: Args) {
    if (isRunning.current) return;
    isRunning.current = true;
    setLoading(true);
    let leadsAway = false;
    try {
      leadsAway = (await submit(...args)) === true;
    } finally {
      if (!leadsAway) {
        isRunning.current = false;
        setLoading(false);
      }
    }
  }
  return [isLoading, run] as const;
}
