/*
 * Builds the rows with which a user leaves the app. Sign-out opens its own sheet, while deletion
 * starts by asking for a reason through the hook, which also reports when the deletion is running.
 * From then on a dimmed layer with a spinner is drawn until the hook says otherwise.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { colors } from '../../../ui/colors';
import { Overlay } from '../../../ui/Overlay';
import { SettingsSection } from '../../../ui/settings/SettingsSection';
import { signOutSheet } from '../../leaving/SignOutConfirmationSheet';
import { useAccountDeletion } from '../../leaving/useAccountDeletion';
import { MenuCell } from '../MenuCell';
import { SheetCell } from '../SheetCell';

/** Nobody can leave a running deletion: its overlay goes with the signed-in app. */
const stay = () => {};

/**
 * Keeps no state of its own: the row and the overlay share one call of the hook, so they follow
 * the same deletion.
 */
export function LeavingSection() {
  const { isDeleting, askForReason } = useAccountDeletion();
  return (
    <SettingsSection title={t('danger_zone')}>
      <MenuCell
        title={t('delete_account')}
        icon="ic_delete"
        item="deleteAccount"
        isDangerous
        onPress={askForReason}
      />
      <SheetCell title={t('sign_out')} icon="ic_waving_hand" item="signOut" sheet={signOutSheet} />
      {isDeleting && (
        <Overlay onClose={stay}>
          <View style={styles.overlay}>
            <ActivityIndicator size="large" color={colors.WHITE} />
          </View>
        </Overlay>
      )}
    </SettingsSection>
  );
}

const styles = StyleSheet.create({
  overlay: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.BLACK60 },
});
