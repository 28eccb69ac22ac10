import { buildConfig } from '../../../core/buildConfig';
import { betaFeaturesEnabled } from '../../../core/remoteConfig/values';
import { t } from '../../../i18n/t';
import { useAuthState } from '../../../session/AuthProvider';
import { useCurrentUser } from '../../../session/CurrentUserProvider';
import { SettingsSection } from '../../../ui/settings/SettingsSection';
import { changePhoneNumberSheet } from '../laterSheets';
import { MenuCell } from '../MenuCell';
import { openAddress } from '../openAddress';
import { SheetCell } from '../SheetCell';

interface Props {
  openAddEmail: () => void;
}

export function GeneralSection({ openAddEmail }: Props) {
  const { authUser } = useAuthState();
  const { currentUser } = useCurrentUser();
  return (
    <SettingsSection title={t('general')}>
      {currentUser?.phone && (
        <SheetCell
          title={t('change_phone_number')}
          subtitle={currentUser.phone}
          icon="ic_call"
          item="changePhone"
          sheet={changePhoneNumberSheet}
        />
      )}
      {!authUser?.email && (
        <MenuCell title={t('add_email_address')} icon="ic_mail" item="addEmail" onPress={openAddEmail} />
      )}
      {betaFeaturesEnabled() && (
        <MenuCell
          title={t('try_new_features_early')}
          icon="ic_gift"
          item="tryBeta"
          onPress={() => openAddress(`${buildConfig.site.url}/secret`)}
        />
      )}
    </SettingsSection>
  );
}
