/*
 * Builds the privacy rows: blocked accounts, which everyone gets, and the data choices, which
 * depend on the username.
 */
import { t } from '../../../i18n/t';
import { useCurrentUser } from '../../../session/CurrentUserProvider';
import { SettingsSection } from '../../../ui/settings/SettingsSection';
import { hasPrivacyChoices, privacyAndDataSheet } from '../../settings/PrivacyAndDataSheet';
import { unblockUsersSheet } from '../../settings/UnblockUsersSheet';
import { SheetCell } from '../SheetCell';

export function PrivacySection() {
  // Without a current user the username is undefined, and `hasPrivacyChoices` is still asked, so
  // its answer to undefined decides whether the second row shows.
  const { currentUser } = useCurrentUser();
  return (
    <SettingsSection title={t('privacy_settings')}>
      <SheetCell
        title={t('blocked_accounts')}
        icon="ic_block"
        item="unblockUsers"
        sheet={unblockUsersSheet}
      />
      {hasPrivacyChoices(currentUser?.username) && (
        <SheetCell
          title={t('privacy_and_data')}
          icon="ic_privacy"
          item="privacySettings"
          sheet={privacyAndDataSheet}
        />
      )}
    </SettingsSection>
  );
}
