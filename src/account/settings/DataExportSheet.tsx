/*
 * Sends a request for the user's data with an email address and deals with the two kinds of
 * answer. A pending archive is announced in a dialog, while a finished one is opened by its link
 * and the sheet closes. Failures on the way, from the token to the opening of the link, end in one
 * error dialog.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logger } from '../../core/logger';
import { serverFunction } from '../../core/serverFunction';
import { t } from '../../i18n/t';
import { openURL } from '../../native/links';
import { EmailInput } from '../../profile/credentials/EmailInput';
import { useAuthState } from '../../session/AuthProvider';
import { BrivetRecaptchaAction, getRecaptchaTokenUnlessAttested } from '../../session/attestation';
import { useDialog } from '../../ui/dialog/Dialog';
import { KeyboardOffset } from '../../ui/KeyboardOffset';
import { defineSheet, useCloseSheet } from '../../ui/sheets/openSheets';
import { SheetButton } from '../../ui/sheets/SheetButton';
import { BrivetText } from '../../ui/text/BrivetText';
import { useSubmission } from '../../ui/useSubmission';
import * as contract from '../contract';
import { androidDataExportRecaptchaEnabled } from '../remoteValues';

const requestUserDataExport = serverFunction('requestUserDataExport', contract.requestUserDataExport);

/**
 * Reads the remote switch at each submission, and answers undefined when it is off.
 */
const getAntiBotToken = async () =>
  androidDataExportRecaptchaEnabled()
    ? getRecaptchaTokenUnlessAttested(
        BrivetRecaptchaAction.REQUEST_USER_DATA_EXPORT,
        'data_export',
        'DataExportSheet',
      )
    : undefined;

/** Asks for a copy of all that the server keeps of the user. */
function DataExportSheet() {
  const { authUser } = useAuthState();
  const { openDialog } = useDialog();
  const close = useCloseSheet();
  // Begins with the account's address, or empty without one, and can be edited. A later change of
  // the account's address doesn't overwrite the text.
  const [text, setText] = useState(authUser?.email ?? '');
  // The trimmed text is what gets sent, and it also decides whether the button is enabled: a field
  // of spaces counts as empty.
  const email = text.trim();

  // Its OK button closes the sheet as well, after an error just as after the pending notice.
  const tell = (title: string, message: string) =>
    openDialog({ title, message, buttons: [{ text: t('ok'), onPress: close }] });

  const [isLoading, submit] = useSubmission(async () => {
    try {
      const recaptcha_token = await getAntiBotToken();
      // Without a token the key is left out altogether, instead of being sent as undefined or
      // empty.
      const archive = await requestUserDataExport({ email, ...(recaptcha_token && { recaptcha_token }) });
      // No link is opened in this case; the return also keeps the sheet open until the user
      // presses OK.
      if (archive.status === 'pending') {
        return tell(
          t('user_data_export_dialog_pending_title'),
          t('user_data_export_dialog_pending_message', { email }),
        );
      }
      // Comes before the closing, so that a link that can't be opened still leads to the error
      // dialog on this sheet.
      await openURL(archive.file_url);
      close();
    } catch (cause) {
      logger.error(new Error('Failed to get the archive', { cause }), 'DataExportSheet');
      tell(
        t('user_data_export_dialog_error_title'),
        t('make_sure_your_device_is_connected_to_the_internet_and_try_again'),
      );
    }
  });

  return (
    <View style={styles.sheet}>
      <View style={styles.fields}>
        <EmailInput value={text} onChangeText={setText} onSubmitEditing={email ? submit : undefined} />
        <BrivetText weight={500} fontSize={14} lineHeight={22} color="WHITE50">
          {t('request_explanation')}
        </BrivetText>
      </View>
      <SheetButton disabled={!email} loading={isLoading} onPress={submit}>
        {t('submit_request')}
      </SheetButton>
      <KeyboardOffset />
    </View>
  );
}

/**
 * The options are a function because `styles` is declared further down and can't be read while
 * this line runs.
 */
export const dataExportSheet = defineSheet(DataExportSheet, () => ({
  title: t('user_data_export_title'),
  titleSize: 'large',
  fullScreen: true,
  stacked: true,
  contentContainerStyle: styles.sheet,
}));

/**
 * Both styles grow, so the fields take up the free height and push the button to the bottom.
 */
const styles = StyleSheet.create({
  sheet: { flexGrow: 1 },
  fields: { flexGrow: 1, gap: 12, padding: 18 },
});
