/*
 * Compares the running version with two patterns, read anew on each check, and asks for an update
 * through either the system's own flow or a dialog that leads to the store. The component draws
 * nothing; it exists for its hook.
 */
import { useCallback } from 'react';
import { buildConfig } from '../core/buildConfig';
import { logger } from '../core/logger';
import { useWhenActive } from '../core/useAppState';
import { t } from '../i18n/t';
import { canStartUpdate, startUpdate } from '../native/appUpdate';
import { getMaker, versionName } from '../native/device';
import { openURL } from '../native/links';
import { useDialog } from '../ui/dialog/Dialog';
import { forceUpgradeVersionPattern, recommendUpgradeVersionPattern } from './remoteValues';
import { getRequiredUpgrade } from './requiredUpgrade';

/**
 * Lives outside the component, so a recommendation is made once per run of the app even if the
 * component is mounted again. A forced upgrade ignores it.
 */
let hasRecommendedUpgrade = false;

const goToPlayStore = () => {
  const { playStoreUrl } = buildConfig.android;
  if (playStoreUrl) openURL(playStoreUrl).catch(logger.error);
};

/** Asks for an update, at the start and whenever people come back, if this version is too old. */
export function VersionWatcher() {
  const { openDialog } = useDialog();

  const askForUpgrade = useCallback(() => {
    const upgrade = getRequiredUpgrade(versionName, {
      force: forceUpgradeVersionPattern(),
      recommend: recommendUpgradeVersionPattern(),
    });
    if (!upgrade || (upgrade === 'recommend' && hasRecommendedUpgrade)) return;
    const isForced = upgrade === 'force';
    // Set before either way of asking, so both ways share the limit.
    if (!isForced) hasRecommendedUpgrade = true;

    // Phones of this maker have a store of their own, and the system's update does nothing there.
    if (canStartUpdate && getMaker().toLowerCase() !== 'samsung') {
      startUpdate(isForced ? 'immediate' : 'flexible').catch(logger.error);
      return;
    }
    const upgradeButton = { text: t('upgrade'), type: 'confirm', onPress: goToPlayStore } as const;
    // When forced, the only button leaves the dialog open and taps beside it do nothing, so it is
    // still there for people who return from the store without updating.
    openDialog({
      title: t('please_upgrade'),
      message: t('version_outdated'),
      buttons: isForced
        ? [{ ...upgradeButton, doesntDismissDialog: true }]
        : [{ text: t('cancel') }, upgradeButton],
      backgroundTapDoesntDismissDialog: isForced,
    });
  }, [openDialog]);
  useWhenActive(askForUpgrade);

  return null;
}
