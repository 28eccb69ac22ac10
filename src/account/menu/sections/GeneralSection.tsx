import { buildConfig } from '../../../core/buildConfig';
import { getBirthdayFeatureConfig } from '../../../core/remoteConfig/structuredValues';
import { betaFeaturesEnabled } from '../../../core/remoteConfig/values';
import { t } from '../../../i18n/t';
import { birthdaySheet } from '../../../profile/birthday/BirthdaySheet';
import { decodeMddToBirthday } from '../../../profile/birthday/birthdayMonthDay';
import { formatBirthdayDisplay } from '../../../profile/birthday/birthdayTexts';
import { editNameSheet } from '../../../profile/EditNameSheet';
import { useAuthState } from '../../../session/AuthProvider';
import { useCurrentUser } from '../../../session/CurrentUserProvider';
import { SettingsSection } from '../../../ui/settings/SettingsSection';
import { openSheet } from '../../../ui/sheets/openSheets';
import { changePhoneNumberSheet } from '../../phone/ChangePhoneNumberSheet';
import { getFullName } from '../getFullName';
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
      <SheetCell
        title={t('edit_name')}
        subtitle={getFullName(currentUser)}
        icon="ic_account_box"
        sheet={editNameSheet}
      />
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
      {getBirthdayFeatureConfig()?.profile_menu && <BirthdayCell />}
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

function BirthdayCell() {
  const { currentUser } = useCurrentUser();
  const birthday = decodeMddToBirthday(currentUser?.birthday?.encoded_mdd);
  return (
    <MenuCell
      title={t(birthday ? 'edit_birthday' : 'add_birthday')}
      subtitle={birthday ? formatBirthdayDisplay(birthday) : undefined}
      icon="ic_cake"
      onPress={() =>
        openSheet(birthdaySheet, { presentationSource: 'profile_menu', initialBirthday: birthday })
      }
    />
  );
}
