/*
 * Gathers what the eligibility check needs from the remote config, the cache, the friends and the
 * feature gates, and opens the sheet if the check passes. The campaign is marked as viewed in the
 * same call, so the next call finds the mark and returns false.
 */
import { DateTime } from 'luxon';
import { useCallback } from 'react';
import { useFeatureGates } from '../../core/featureGates';
import { cache } from '../../core/stores/cache';
import { useFriends } from '../../friends/FriendsProvider';
import { preloadImages } from '../../native/CachedImage';
import { canChangeIcon } from '../../native/changeIcon';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { logFeatureDiscoveryPopupViewed } from '../../telemetry/events/app';
import { openSheet } from '../../ui/sheets/openSheets';
import { getFeatureDiscoveryPopupConfig } from '../remoteValues';
import { isEligibleForFeatureDiscoveryPopup } from './isEligibleForFeatureDiscoveryPopup';
import { featureDiscoverySheet } from './promptSheets';

/** Introduces a feature in a sheet, each campaign once. The function tells whether there was anything to introduce. */
export function useFeatureDiscoveryPopup() {
  const { currentUser } = useCurrentUser();
  const { friendsCount } = useFriends();
  const { getFeatureStatus } = useFeatureGates();

  // The function changes with the user, the number of friends or the gates. An effect that depends
  // on it then runs again, which gives a campaign another chance once those values have loaded.
  return useCallback((): boolean => {
    // The config is read at the time of the call, not of the render, and only for a signed-in
    // user.
    const config = currentUser?.uid ? getFeatureDiscoveryPopupConfig() : null;
    if (!currentUser?.uid || !config) return false;
    const { campaign } = config;
    // The viewed mark is looked up by campaign, the other cached values by user. A mark or flag
    // that was never set counts as false.
    const isEligible = isEligibleForFeatureDiscoveryPopup(config, {
      hasViewedCampaign: cache.getFeatureDiscoveryPopupViewed(campaign) ?? false,
      hasSentBrivet: cache.getHasSentBrivet(currentUser.uid) ?? false,
      hasReceivedBrivet: cache.getHasReceivedBrivet(currentUser.uid) ?? false,
      sessionCount: cache.getSessionCount(currentUser.uid),
      friendsCount,
      iconPickerFeatureStatus: canChangeIcon ? getFeatureStatus('app_icon_picker') : 'disabled',
      now: DateTime.now(),
    });
    if (!isEligible) return false;

    // Only the first feature's image is fetched ahead. `slice` gives an empty list for an empty
    // set, where an index would give undefined.
    preloadImages(config.featureSet.slice(0, 1).map(({ imageUrl }) => imageUrl));
    cache.setFeatureDiscoveryPopupViewed(campaign);
    openSheet(featureDiscoverySheet, { config });
    logFeatureDiscoveryPopupViewed({ campaign });
    return true;
  }, [currentUser, friendsCount, getFeatureStatus]);
}
