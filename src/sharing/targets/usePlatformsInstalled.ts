import { useCallback, useState } from 'react';
import type { InviteLinkPlatform } from '../../core/inviteLinkPlatform';
import { useWhenActive } from '../../core/useAppState';
import { isAppInstalled } from '../../native/socialApps';
import appPackages from './appPackages.json';

/** "Messages" and "Link" are there on every phone. */
const PACKAGES: Partial<Record<InviteLinkPlatform, string>> = appPackages;

/** Which apps the phone has; asked anew whenever people come back to this one. Until it is known, all of them. */
export function usePlatformsInstalled() {
  const [missing, setMissing] = useState<ReadonlySet<string>>();
  useWhenActive(
    useCallback(() => {
      findMissingApps().then(setMissing, () => {
        // What was known before still holds.
      });
    }, []),
  );
  const isInstalled = (platform: InviteLinkPlatform) => !missing?.has(PACKAGES[platform] ?? '');
  return { isInstalled, isLoading: missing === undefined };
}

async function findMissingApps() {
  const packages = [...new Set(Object.values(PACKAGES))];
  const areInstalled = await Promise.all(packages.map(isAppInstalled));
  return new Set(packages.filter((_, index) => !areInstalled[index]));
}
