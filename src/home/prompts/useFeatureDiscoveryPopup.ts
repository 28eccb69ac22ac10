import { DateTime } from 'luxon';
import { useCallback, useState } from 'react';
import { useFeatureGates } from '../../core/featureGates';
import type { FeatureDiscoveryPopupConfig } from '../../core/remoteConfig/schemas';
import { getFeatureDiscoveryPopupConfig } from '../../core/remoteConfig/structuredValues';
import { cache } from '../../core/stores/cache';
import { useFriends } from '../../friends/FriendsProvider';
import { preloadImages } from '../../native/CachedImage';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import {
  logFeatureDiscoveryPopupDismissed,
  logFeatureDiscoveryPopupViewed,
} from '../../telemetry/events/app';
import { isEligibleForFeatureDiscoveryPopup } from './isEligibleForFeatureDiscoveryPopup';

/** Holds the sheet that introduces a feature. Each campaign shows once. */
export function useFeatureDiscoveryPopup() {
  const { currentUser } = useCurrentUser();
  const { friendsCount } = useFriends();
  const { getFeatureStatus } = useFeatureGates();
  const [featureDiscoveryConfig, setConfig] = useState<FeatureDiscoveryPopupConfig | null>(null);
  const [featureDiscoverySheetOpen, setOpen] = useState(false);

  /** Opens the sheet if there is something to introduce, and tells whether it did. */
  const presentFeatureDiscoveryPrompt = useCallback((): boolean => {
    const config = currentUser?.uid ? getFeatureDiscoveryPopupConfig() : null;
    if (!currentUser?.uid || !config) return false;
    const { campaign } = config;
    const isEligible = isEligibleForFeatureDiscoveryPopup(config, {
      hasViewedCampaign: cache.getFeatureDiscoveryPopupViewed(campaign) ?? false,
      hasSentBrivet: cache.getHasSentBrivet(currentUser.uid) ?? false,
      hasReceivedBrivet: cache.getHasReceivedBrivet(currentUser.uid) ?? false,
      sessionCount: cache.getSessionCount(currentUser.uid),
      friendsCount,
      iconPickerFeatureStatus: getFeatureStatus('app_icon_picker'),
      now: DateTime.now(),
    });
    if (!isEligible) return false;

    preloadImages(config.featureSet.slice(0, 1).map(({ imageUrl }) => imageUrl));
    cache.setFeatureDiscoveryPopupViewed(campaign);
    setConfig(config);
    setOpen(true);
    logFeatureDiscoveryPopupViewed({ campaign });
    return true;
  }, [currentUser, friendsCount, getFeatureStatus]);

  // The campaign stays until the sheet has gone, so that it doesn't leave empty.
  const closeFeatureDiscoverySheet = useCallback(() => setOpen(false), []);
  const featureDiscoverySheetModalOnDismiss = useCallback(() => {
    if (featureDiscoveryConfig) {
      logFeatureDiscoveryPopupDismissed({ campaign: featureDiscoveryConfig.campaign });
    }
    setOpen(false);
    setConfig(null);
  }, [featureDiscoveryConfig]);

  return {
    featureDiscoveryConfig,
    featureDiscoverySheetOpen,
    presentFeatureDiscoveryPrompt,
    closeFeatureDiscoverySheet,
    featureDiscoverySheetModalOnDismiss,
  };
}
