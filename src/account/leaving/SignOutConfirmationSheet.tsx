/*
 * Asks for confirmation and then signs the user out, with the sheet's own isLeaving prop as the
 * only record of progress. Confirming opens the same sheet again with that prop set, which swaps
 * the buttons for a spinner and bars the ways of closing it. A failed sign-out closes the sheet
 * and explains itself in a dialog.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { captureException } from '../../native/sentry';
import { useAuthState } from '../../session/AuthProvider';
import { BottomInsetPlaceholder } from '../../ui/BottomInsetPlaceholder';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { useDialog } from '../../ui/dialog/Dialog';
import { BackdropOpacity } from '../../ui/sheets/backdropOpacity';
import { closeSheet, defineSheet, openSheet } from '../../ui/sheets/openSheets';
import { BrivetText } from '../../ui/text/BrivetText';
import { useBackButtonListener } from '../../ui/useBackButtonListener';

interface Props {
  /** The sign-out runs: nobody can close the sheet any more. */
  isLeaving?: boolean;
}

/** The sheet itself would let the press through to the page beneath, which would close. */
const blockBack = () => true;

function SignOutConfirmationSheet({ isLeaving = false }: Props) {
  const { signOut } = useAuthState();
  const { openDialog } = useDialog();
  // The second argument switches the listener off: with no sign-out running, a press of the back
  // key is left to the other listeners.
  useBackButtonListener(blockBack, !isLeaving);

  /** A success takes the sheet away, with all else that belongs to the user. */
  async function leave() {
    // Has to come before the wait, or the buttons would stay up during the sign-out and could be
    // pressed again.
    openSheet(signOutSheet, { isLeaving: true });
    try {
      await signOut();
    } catch (error) {
      captureException(error);
      // With the buttons gone and the back key blocked, this is what frees the user after a
      // failure. The next opening without props starts with the buttons again, as isLeaving
      // defaults to false.
      closeSheet(signOutSheet);
      openDialog({
        title: t('couldnt_sign_out'),
        message: t('make_sure_your_device_is_connected_to_the_internet_and_try_again'),
        buttons: [{ text: t('ok') }],
      });
    }
  }

  return (
    <View style={styles.sheet}>
      <BrivetText variant="title3" weight={700} textAlign="center" accessibilityRole="header">
        {t('are_you_sure_you_want_to_sign_out')}
      </BrivetText>
      {isLeaving ? (
        <ActivityIndicator size="large" color={colors.GOLD_PRIMARY} style={styles.actions} />
      ) : (
        <View style={styles.actions}>
          <HapticPressable style={styles.button} onPress={leave}>
            <BrivetText variant="body" weight={600} color="RED">
              {t('sign_out')}
            </BrivetText>
          </HapticPressable>
          <HapticPressable style={styles.button} onPress={() => closeSheet(signOutSheet)}>
            <BrivetText variant="body" weight={600} color="WHITE90">
              {t('cancel')}
            </BrivetText>
          </HapticPressable>
        </View>
      )}
      <BottomInsetPlaceholder />
    </View>
  );
}

/**
 * These options are worked out from the same props as the content, so opening with isLeaving: true
 * makes the sheet undismissable in the same step that shows the spinner.
 */
export const signOutSheet = defineSheet(SignOutConfirmationSheet, ({ isLeaving = false }: Props) => ({
  accessibilityLabel: t('sign_out'),
  dismissable: !isLeaving,
  backdropOpacity: BackdropOpacity.SEE_THROUGH,
}));

const styles = StyleSheet.create({
  sheet: { gap: 24, paddingTop: 12, paddingHorizontal: 24 },
  actions: { alignItems: 'center', gap: 20, marginBottom: 32 },
  button: { paddingVertical: 12, paddingHorizontal: 16 },
});
