/*
 * Builds the rows for the user's own details: notifications, name, phone, email, birthday and the
 * linked music service. Which rows appear depends on the session, on remote config and on the
 * music provider, and is worked out anew on every render. Rows with a plain sheet hand it to
 * `SheetCell`; the others act through `onPress`. The birthday and music cells call their own
 * hooks, so the section passes them nothing.
 */
import { useMusicCaptionContext } from '../../../captions/editors/music/MusicCaptionProvider';
import { buildConfig } from '../../../core/buildConfig';
import { getBirthdayFeatureConfig } from '../../../core/remoteConfig/structuredValues';
import { capitalizeWords } from '../../../core/text';
import { t } from '../../../i18n/t';
import { birthdaySheet } from '../../../profile/birthday/BirthdaySheet';
import { decodeMddToBirthday } from '../../../profile/birthday/birthdayMonthDay';
import { formatBirthdayDisplay } from '../../../profile/birthday/birthdayTexts';
import { editNameSheet } from '../../../profile/EditNameSheet';
import { useAuthState } from '../../../session/AuthProvider';
import { useCurrentUser } from '../../../session/CurrentUserProvider';
import { useDialog } from '../../../ui/dialog/Dialog';
import { SettingsSection } from '../../../ui/settings/SettingsSection';
import { openSheet } from '../../../ui/sheets/openSheets';
import { changeEmailSheet } from '../../email/ChangeEmailSheet';
import { changePhoneNumberSheet } from '../../phone/ChangePhoneNumberSheet';
import { betaFeaturesEnabled } from '../../remoteValues';
import { notificationPreferencesSheet } from '../../settings/NotificationPreferencesSheet';
import { getOfferedNotifications } from '../../settings/offeredNotifications';
import { getFullName } from '../getFullName';
import { MenuCell } from '../MenuCell';
import { openAddress } from '../openAddress';
import { SheetCell } from '../SheetCell';

/**
 * The parent supplies the way to add an email address; the section merely calls it from the row
 * that stands in for a missing one.
 */
interface Props {
  openAddEmail: () => void;
}

/**
 * Email comes from the auth user, while name, phone and birthday come from the current user.
 * Without a current user the notification and phone rows drop out, yet an email row still shows:
 * change when there is an address, add when there is none. The offered notifications are looked up
 * by uid, which is why the user is checked first, and an empty list leaves no row that would open
 * on nothing.
 */
export function GeneralSection({ openAddEmail }: Props) {
  const { authUser } = useAuthState();
  const { currentUser } = useCurrentUser();
  return (
    <SettingsSection title={t('general')}>
      {currentUser && getOfferedNotifications(currentUser.uid).length > 0 && (
        <SheetCell
          title={t('notifications')}
          icon="ic_notifications"
          item="notifications"
          sheet={notificationPreferencesSheet}
        />
      )}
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
      {authUser?.email ? (
        <SheetCell
          title={t('change_email_address')}
          subtitle={authUser.email}
          icon="ic_mail"
          item="changeEmail"
          sheet={changeEmailSheet}
        />
      ) : (
        <MenuCell title={t('add_email_address')} icon="ic_mail" item="addEmail" onPress={openAddEmail} />
      )}
      {getBirthdayFeatureConfig()?.profile_menu && <BirthdayCell />}
      <MusicServiceCell />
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

/**
 * One decoded value drives the title, the subtitle and the sheet's starting value, so the three
 * can't disagree. A missing user or birthday reaches the decoder as undefined; a falsy result
 * gives the "add" title and no subtitle, and the sheet opens with that same result.
 */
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

/** The way back to the choice of the service from which songs for photos come. */
function MusicServiceCell() {
  // Both hooks must stay above the early return, because React needs the same hooks in the same
  // order on every render. Any provider but Spotify, or none, renders nothing. Once the context
  // reports the null that the confirm button sets, this return also takes the cell away.
  const { currentMusicProvider, setCurrentMusicProvider } = useMusicCaptionContext();
  const { openDialog } = useDialog();
  if (currentMusicProvider !== 'spotify') return null;
  // Unlinking waits for the confirm button; cancel has no handler and so leaves the provider as it
  // is.
  const ask = () =>
    openDialog({
      title: t('disconnect_spotify_question'),
      message: t('you_will_able_to_add_another_music_provider_again'),
      backgroundTapDoesntDismissDialog: true,
      buttons: [
        { text: t('cancel') },
        { text: t('confirm'), type: 'destructive', onPress: () => setCurrentMusicProvider(null) },
      ],
    });
  // The provider's key doubles as its shown name, so `spotify` is capitalised and put after the
  // translated verb.
  return (
    <MenuCell
      title={`${t('unlink')} ${capitalizeWords(currentMusicProvider)}`}
      icon="ic_music_off"
      onPress={ask}
    />
  );
}
