/*
 * Holds the current remote config override for the screens below and applies new ones, whether
 * from the editor or from a link. Each one goes to the config service first; then the state is
 * updated and, with debugging on, the children are mounted afresh so that values read only once
 * are read again. Links are handled only with debugging on: the one that started the app and those
 * that arrive while the provider is mounted.
 */
import {
  createContext,
  Fragment,
  type PropsWithChildren,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useState,
} from 'react';
import { logger } from '../core/logger';
import { getRemoteConfigPinMode, isRemoteConfigDebugEnabled, override } from '../core/remoteConfig/service';
import { onLink } from '../native/links';
import { showToast } from '../native/toast';
import {
  describeAppliedOverride,
  type OverrideOptions,
  type PinMode,
  parseOverrideFromUrl,
  type RemoteValues,
} from './override';

interface RemoteConfigRefresh {
  /** The last override of this run. */
  currentOverride: RemoteValues | null;
  remoteConfigPinMode: PinMode;
  /** Applies the values and mounts everything below the provider afresh, so that it reads them. */
  applyOverride(values: RemoteValues, options?: OverrideOptions): Promise<void>;
}

const RemoteConfigRefreshContext = createContext<RemoteConfigRefresh>({
  currentOverride: null,
  remoteConfigPinMode: null,
  // Outside a provider this resolves without applying anything.
  applyOverride: async () => {},
});

export const useRemoteConfigRefresh = () => useContext(RemoteConfigRefreshContext);

interface Props extends PropsWithChildren {
  /** The link that started the app. */
  initialURLPromise: Promise<string | null>;
}

export function RemoteConfigRefreshProvider({ children, initialURLPromise }: Props) {
  const [currentOverride, setCurrentOverride] = useState<RemoteValues | null>(null);
  const [remoteConfigPinMode, setPinMode] = useState(getRemoteConfigPinMode);
  const [mountCount, setMountCount] = useState(0);

  // Needs no dependencies, so it stays the same function and never makes the link effect below run
  // again.
  const applyOverride = useCallback(async (values: RemoteValues, options?: OverrideOptions) => {
    // Has to finish before the count goes up, or the new screens would read the old values. If it
    // rejects, the state stays as it was and the caller gets the error.
    await override(values, options);
    setCurrentOverride(values);
    setPinMode(getRemoteConfigPinMode());
    if (isRemoteConfigDebugEnabled()) setMountCount((count) => count + 1);
  }, []);

  useEffect(() => {
    if (!isRemoteConfigDebugEnabled()) return;
    // The starting link may resolve after unmounting, and a promise can't be cancelled, so this
    // flag makes the late answer do nothing.
    let isMounted = true;

    async function handleOverrideUrl(url: string) {
      const link = parseOverrideFromUrl(url);
      // Not an override link, so it is passed over without a toast.
      if (!link) return;
      if ('error' in link) {
        showToast(link.error, 'long');
        return;
      }
      try {
        await applyOverride(link.values, link.options);
        // Asks the service again, as the mode may have changed with the override just applied.
        showToast(describeAppliedOverride(link.options, getRemoteConfigPinMode()));
      } catch (error) {
        logger.error(new Error('Failed to apply rc-override from Intent', { cause: error }));
        showToast('rc-override: failed to apply', 'long');
      }
    }

    initialURLPromise.then((url) => {
      if (isMounted && url) handleOverrideUrl(url);
    });
    const stopListening = onLink(handleOverrideUrl);
    return () => {
      isMounted = false;
      stopListening();
    };
  }, [applyOverride, initialURLPromise]);

  // Keeps the same object until one of its parts changes, so that readers of the context aren't
  // drawn again without need.
  const value = useMemo(
    () => ({ currentOverride, remoteConfigPinMode, applyOverride }),
    [currentOverride, remoteConfigPinMode, applyOverride],
  );

  // A new key makes React discard the children with all their state and mount them from scratch.
  // The provider's own state lies above the key and survives.
  return (
    <RemoteConfigRefreshContext value={value}>
      <Fragment key={mountCount}>{children}</Fragment>
    </RemoteConfigRefreshContext>
  );
}
