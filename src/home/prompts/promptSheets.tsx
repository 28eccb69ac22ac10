/*
 * Defines two sheets, each as a component with a function that derives the sheet's options. The
 * username prompt opens the claim sheet above itself and goes away by itself once there is a
 * username. The feature sheet gets its config when it is opened, closes through its own handle,
 * and logs the dismissal from `onClosed`.
 */
import { useEffect } from 'react';
import { localizeString } from '../../core/localizedString';
import { t } from '../../i18n/t';
import { claimUsernameSheet } from '../../profile/username/ClaimUsernameSheet';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { logBeganClaimingUsername } from '../../telemetry/events/account';
import { logFeatureDiscoveryPopupDismissed } from '../../telemetry/events/app';
import { BackdropOpacity } from '../../ui/sheets/DynamicBottomSheetModal';
import {
  closeSheet,
  defineSheet,
  openSheet,
  useCloseSheet,
  useIsSheetOpen,
} from '../../ui/sheets/openSheets';
import { ClaimUsernamePrompt } from './ClaimUsernamePrompt';
import { FeatureDiscoveryBottomSheet } from './FeatureDiscoveryBottomSheet';
import type { FeatureDiscoveryPopupConfig } from './featureDiscoveryPopup';

// Nobody asked for these: they lie on top of what was open, and leave it as it was.

const claim = { location: 'sheet', from_notification: false } as const;

function UsernamePrompt() {
  const close = useCloseSheet();
  const { currentUser } = useCurrentUser();
  const isClaiming = useIsSheetOpen(claimUsernameSheet);
  const hasUsername = Boolean(currentUser?.username);
  useEffect(() => {
    // The username may arrive while the claim sheet is still open above this one. Closing waits
    // for that sheet to go, and the effect runs again when it does.
    if (hasUsername && !isClaiming) close();
  }, [hasUsername, isClaiming, close]);
  return (
    <ClaimUsernamePrompt
      presentClaimUsernameSheet={() => {
        logBeganClaimingUsername(claim);
        // The event and the sheet get the same `claim`, so both name the same origin.
        openSheet(claimUsernameSheet, claim);
      }}
    />
  );
}
export const usernamePromptSheet = defineSheet(UsernamePrompt, () => ({
  accessibilityLabel: t('claim_your_username_on_brivet'),
  stacked: true,
}));

/**
 * `featureDiscoverySheet` is declared further down. That works because the arrow reads it only
 * when the sheet is dismissed, long after the module has loaded.
 */
const FeatureDiscovery = ({ config }: { config: FeatureDiscoveryPopupConfig }) => (
  <FeatureDiscoveryBottomSheet config={config} dismissBottomSheet={() => closeSheet(featureDiscoverySheet)} />
);
/**
 * The label falls back from the campaign's title to that of the first feature, and an empty
 * `featureSet` is allowed.
 */
export const featureDiscoverySheet = defineSheet(
  FeatureDiscovery,
  ({ config: { campaign, title, featureSet } }) => ({
    accessibilityLabel: localizeString(title ?? featureSet[0]?.title ?? '') ?? undefined,
    stacked: true,
    backdropOpacity: BackdropOpacity.SEE_THROUGH,
    onClosed: () => logFeatureDiscoveryPopupDismissed({ campaign }),
  }),
);
