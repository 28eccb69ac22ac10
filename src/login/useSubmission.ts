import { useRef, useState } from 'react';

/**
 * Runs what a button submits, one at a time however fast it is tapped. A submission that answers true
 * has signed the user in: the page keeps loading, since the login is about to leave it.
 */
export function useSubmission(submit: () => Promise<unknown>) {
  const [isLoading, setLoading] = useState(false);
  const isRunning = useRef(false);

  async function run() {
    if (isRunning.current) return;
    isRunning.current = true;
    setLoading(true);
    let isSignedIn = false;
    try {
      isSignedIn = (await submit()) === true;
    } finally {
      if (!isSignedIn) {
        isRunning.current = false;
        setLoading(false);
      }
    }
  }
  return [isLoading, run] as const;
}
