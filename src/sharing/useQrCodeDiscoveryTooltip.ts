/*
 * Decides whether a hint at the QR code shows in one of two places, and records its dismissal. It
 * shows only if both remote switches are on, the account is old enough, this place's hint wasn't
 * dismissed and no code link was ever generated. Dismissals are kept per place, but the generated
 * link is one shared preference, so opening the QR code sheet can hide both hints.
 */
import { DateTime } from 'luxon';
import { useMemo, useState, useSyncExternalStore } from 'react';
import { parseIsoDate } from '../core/dates';
import { androidQrCodeConfig } from '../core/remoteConfig/structuredValues';
import { userPreferences } from '../core/stores/userPreferences';
import { useAuthState } from '../session/AuthProvider';
import { logQrCodeDiscoveryTooltipTapped } from '../telemetry/events/invites';
import { androidQrCodeDiscoveryTooltipsEnabled } from './remoteValues';

export type QrCodeTooltipLocation = 'home_profile' | 'profile_qr_code';

/**
 * The functions are called as members of these entries, not of userPreferences, so they must not
 * rely on `this` being the store.
 */
const dismissal = {
  home_profile: {
    get: userPreferences.getDismissedHomeQrCodeDiscoveryTooltip,
    set: userPreferences.setDismissedHomeQrCodeDiscoveryTooltip,
  },
  profile_qr_code: {
    get: userPreferences.getDismissedProfileQrCodeDiscoveryTooltip,
    set: userPreferences.setDismissedProfileQrCodeDiscoveryTooltip,
  },
};

/**
 * It stands outside the hook to keep one identity; a new function at each render would make React
 * subscribe again.
 */
function subscribe(onChange: () => void) {
  const subscription = userPreferences.addHasGeneratedQrCodeLinkListener(onChange);
  return () => subscription.remove();
}

/** New people have enough to discover on their first day. */
function isAccountOldEnough(creationTime: string | undefined) {
  // A missing or unreadable time counts as too new. Twelve hours give 0.5 days and no hint, 36
  // hours give 1.5 and pass.
  const created = creationTime ? parseIsoDate(creationTime) : null;
  return created?.isValid ? DateTime.now().diff(created, 'days').days >= 1 : false;
}

/** Whether to point at somebody's QR code, until they tap there or have shared it. */
export function useQrCodeDiscoveryTooltip(location: QrCodeTooltipLocation) {
  const { authUser } = useAuthState();
  // Read once on mounting, so a later change of the remote values doesn't make a hint appear or
  // vanish on an open screen.
  const [isEnabled] = useState(
    () => androidQrCodeConfig().profileEnabled && androidQrCodeDiscoveryTooltipsEnabled(),
  );
  const [isDismissed, setDismissed] = useState(() => dismissal[location].get() ?? false);
  const hasSharedCode = useSyncExternalStore(subscribe, userPreferences.getHasGeneratedQrCodeLink);

  return useMemo(() => {
    const isVisible =
      isEnabled && !isDismissed && !hasSharedCode && isAccountOldEnough(authUser?.creationTime);
    const dismiss = () => {
      // A tap while no hint shows is neither logged nor stored, so the hint can still appear
      // later.
      if (!isVisible) return;
      logQrCodeDiscoveryTooltipTapped(location);
      dismissal[location].set();
      setDismissed(true);
    };
    return { isEnabled, isVisible, dismiss };
  }, [location, isEnabled, isDismissed, hasSharedCode, authUser?.creationTime]);
}
