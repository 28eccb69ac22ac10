/*
 * Lists the rows about the app itself: its social pages, sharing, rating and legal texts. Social
 * pages and the store leave the app through openAddress, the legal texts go through WebPageCell,
 * and sharing first has an invite link made.
 */
import { buildConfig } from '../../../core/buildConfig';
import { logger } from '../../../core/logger';
import { t } from '../../../i18n/t';
import { shareText } from '../../../native/share';
import { getStoreUrl } from '../../../native/storeReview';
import { showToast } from '../../../native/toast';
import { generateInviteLink } from '../../../sharing/generateInviteLink';
import { logSharedInviteLink } from '../../../telemetry/events/invites';
import { SettingsSection } from '../../../ui/settings/SettingsSection';
import { useSubmission } from '../../../ui/useSubmission';
import { settingsInstagramURL, settingsTikTokURL, settingsTwitterURL } from '../../remoteValues';
import { MenuCell } from '../MenuCell';
import { openAddress } from '../openAddress';
import { WebPageCell } from '../WebPageCell';

/**
 * Handles its own failures, so the row needs no error state: whether the link can't be made or the
 * sharing fails, the user sees the same toast.
 */
async function shareBrivet() {
  try {
    const message = `${t('invite_message')} ${await generateInviteLink('Link')}`;
    // Comes after the link is made and before the share is awaited: a failed link isn't logged as
    // shared, but a share that fails afterwards is.
    logSharedInviteLink('Link', false);
    await shareText(message);
  } catch (cause) {
    logger.error(new Error('Error trying to share an invite link', { cause }));
    showToast(t('something_went_wrong'));
  }
}

export function AboutSection() {
  // The flag for a running submission is skipped, as the row shows no progress.
  const [, share] = useSubmission(shareBrivet);
  // The social and store addresses are read inside the press handlers, so a press uses the value
  // of that moment and not of the last render. For the rating row, the address from the build
  // configuration steps in when getStoreUrl gives null or undefined.
  return (
    <SettingsSection title={t('about')}>
      <MenuCell
        title={t('tiktok')}
        icon="ic_tiktok"
        item="tikTok"
        onPress={() => openAddress(settingsTikTokURL())}
      />
      <MenuCell
        title={t('instagram')}
        icon="ic_instagram"
        item="instagram"
        onPress={() => openAddress(settingsInstagramURL())}
      />
      <MenuCell
        title={t('x_twitter')}
        icon="ic_social_x"
        item="twitter"
        onPress={() => openAddress(settingsTwitterURL())}
      />
      <MenuCell title={t('share_brivet')} icon="ic_share" item="share" onPress={share} />
      <MenuCell
        title={t('rate_brivet')}
        icon="ic_reviews"
        item="review"
        onPress={() => openAddress(getStoreUrl() ?? buildConfig.android.playStoreUrl)}
      />
      <WebPageCell
        title={t('terms_of_service')}
        icon="ic_signature"
        item="termsOfService"
        uri={`${buildConfig.site.url}/terms`}
      />
      <WebPageCell
        title={t('privacy_policy')}
        icon="ic_shield_locked"
        item="privacyPolicy"
        uri={`${buildConfig.site.url}/privacy`}
      />
    </SettingsSection>
  );
}
