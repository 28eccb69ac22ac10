/*
 * Turns the moments into the pages of the feed, with the friend card and ads among them. Who is
 * signed in, the gate and the remote values decide whether ads show; the cards themselves live in
 * a ref that grows with the number of moments.
 */
import { useMemo, useRef } from 'react';
import { useFeatureGates } from '../../core/featureGates';
import { androidHistoryAdsTestAd } from '../../core/remoteConfig/structuredValues';
import { canLoadAds } from '../../native/adView';
import type { AuthUser } from '../../native/authTypes';
import { useAuthState } from '../../session/AuthProvider';
import { androidHistoryAdsEnabled } from '../remoteValues';
import { extendAdCards, isUserEligibleForAds, placeCards } from './feedCards';
import type { AdCardItem, MomentItem } from './historyItems';

/** The moments, alone and as the pages of the feed with the cards among them. */
export function useFeedItems(moments: readonly MomentItem[], showsFriendCard: boolean) {
  const { authUser } = useAuthState();
  const removesAds = useFeatureGates().isFeatureEnabled('remove_ads');
  // Remote values are no dependencies here, so a change in them counts only once the user or the
  // gate changes too.
  const showsAds = useMemo(() => areAdsShown(authUser, removesAds), [authUser, removesAds]);
  const ads = useRef<readonly AdCardItem[]>([]);
  return useMemo(() => {
    // Running this again for the same count adds nothing, as `extendAdCards` skips positions that
    // are taken. If ads are switched off, the ref keeps its cards for when they return.
    if (showsAds) ads.current = extendAdCards(ads.current, moments.length);
    const cards = { showsFriendCard, ads: showsAds ? ads.current : [] };
    return { moments, historyItems: placeCards(moments, cards) };
  }, [moments, showsFriendCard, showsAds]);
}

function areAdsShown(user: AuthUser | null, removesAds: boolean) {
  if (!user) return false;
  // The test ad needs only a signed-in user and passes over the gate and the sign-up date.
  if (androidHistoryAdsTestAd()) return true;
  return canLoadAds && androidHistoryAdsEnabled() && !removesAds && isUserEligibleForAds(user);
}
