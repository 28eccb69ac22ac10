/*
 * Hands the feature gates of remote configuration to components through a context. The provider
 * reads them once when it mounts and again after the fetch, and `useFeatureGates` gives access to
 * them.
 */
import { createContext, type PropsWithChildren, useContext, useEffect, useMemo, useState } from 'react';
import { fetchRemoteConfigPromise } from './remoteConfig/service';
import { getFeatureGates } from './remoteConfig/structuredValues';

type FeatureStatus = 'enabled' | 'disabled';

interface FeatureGates {
  getFeatureStatus(name: string): FeatureStatus;
  isFeatureEnabled(name: string): boolean;
}

const FeatureGatesContext = createContext<FeatureGates | null>(null);

/** Holds the gates still while the app runs: they change once, when the start's fetch has settled. */
export function FeatureGatesProvider({ children }: PropsWithChildren) {
  // Passed as a function, so React calls it for the first drawing only.
  const [statuses, setStatuses] = useState(getFeatureGates);

  useEffect(() => {
    // The promise can't be cancelled, so this flag keeps a late answer from an unmounted provider.
    let isMounted = true;
    fetchRemoteConfigPromise.then(() => {
      if (isMounted) setStatuses(getFeatureGates());
    });
    return () => {
      isMounted = false;
    };
  }, []);

  const gates = useMemo<FeatureGates>(() => {
    // A name without a status, or with one other than "enabled", counts as disabled.
    const isFeatureEnabled = (name: string) => statuses[name] === 'enabled';
    return {
      isFeatureEnabled,
      getFeatureStatus: (name) => (isFeatureEnabled(name) ? 'enabled' : 'disabled'),
    };
  }, [statuses]);

  return <FeatureGatesContext value={gates}>{children}</FeatureGatesContext>;
}

export function useFeatureGates() {
  const gates = useContext(FeatureGatesContext);
  if (!gates) throw new Error('FeatureGatesContext not found');
  return gates;
}
