/*
 * Invites a user who has no username yet to claim one: a press logs the start of the claim and
 * opens the sheet for it.
 */
import { StyleSheet, type ViewStyle } from 'react-native';
import { t } from '../../../i18n/t';
import { claimUsernameSheet } from '../../../profile/username/ClaimUsernameSheet';
import { logBeganClaimingUsername } from '../../../telemetry/events/account';
import { BrivetVectorDrawable } from '../../../ui/icons/VectorDrawable';
import { Banner } from '../../../ui/settings/Banner';
import { openSheet } from '../../../ui/sheets/openSheets';

/**
 * Shared by the event and the sheet, so that both name the same origin. The const assertion keeps
 * the location a literal type instead of a plain string.
 */
const claim = { location: 'profile_banner', from_notification: false } as const;

export const ClaimUsernameBanner = ({ corners }: { corners: ViewStyle }) => (
  <Banner
    icon={<BrivetVectorDrawable resourceName="ic_alternate_email" style={styles.icon} />}
    title={t('claim_your_username_cta')}
    style={corners}
    onPress={() => {
      logBeganClaimingUsername(claim);
      openSheet(claimUsernameSheet, claim);
    }}
  />
);

const styles = StyleSheet.create({ icon: { width: 28, height: 28 } });
