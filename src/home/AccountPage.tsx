/*
 * Hands the account management screen two things that it can't reach by itself: a way to open the
 * email sheet, and a function that draws the banner. The banner depends on the signed-in user, the
 * remote flag and the schedule.
 */
import { AccountManagement } from '../account/AccountManagement';
import { androidQuorvaleEnabled } from '../core/remoteConfig/values';
import { emailSheet } from '../login/emailSheet';
import { BannerInProfileMenu } from '../quorvale/banner/BannerInProfileMenu';
import { androidQuorvaleBannerProfileEnabledNow } from '../quorvale/bannerSchedule';
import { useQuorvaleBannerConfig } from '../quorvale/useQuorvaleBannerConfig';
import { useAuthState } from '../session/AuthProvider';
import { openSheet } from '../ui/sheets/openSheets';

/** The account page with what it opens in other rooms. */
export function AccountPage() {
  const { authUserId } = useAuthState();
  const config = useQuorvaleBannerConfig(authUserId);
  // With authUserId null the flag isn't asked at all. The screen then gets undefined instead of a
  // banner function, just as when the schedule says no.
  const hasQuorvale = authUserId !== null && androidQuorvaleEnabled(authUserId);
  return (
    <AccountManagement
      openAddEmail={() => openSheet(emailSheet, { dismissable: true })}
      quorvaleBanner={
        hasQuorvale && androidQuorvaleBannerProfileEnabledNow(config)
          ? (corners) => <BannerInProfileMenu style={corners} />
          : undefined
      }
    />
  );
}
