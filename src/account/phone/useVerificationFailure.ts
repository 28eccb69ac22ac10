/*
 * Turns a failure into a dialog with a single OK button. A `PhoneVerificationError` supplies its
 * own title and message; for another failure the step that failed selects them.
 */
import { useCallback } from 'react';
import { t } from '../../i18n/t';
import { getCredentialMessage, PhoneVerificationError } from '../../profile/credentials/signInErrors';
import { useDialog } from '../../ui/dialog/Dialog';

/**
 * These are functions, so the texts are looked up when a failure is shown. Only `check` looks at
 * the failure itself, with the advice about the code as its fallback.
 */
const EXPLANATIONS = {
  send: () => ({ title: t('couldnt_send_code'), message: t('connectivity_cell_reception') }),
  check: (failure: unknown) => ({
    title: t('couldnt_verify_number'),
    message: getCredentialMessage(failure, 'make_sure_you_entered_the_verification_code_correctly'),
  }),
};

/** Tells what went wrong while a code was sent or checked, in the words of whoever knows best. */
export function useVerificationFailure() {
  const { openDialog } = useDialog();
  // Stays the same function as long as `openDialog` does.
  return useCallback(
    (step: keyof typeof EXPLANATIONS, failure: unknown) => {
      const isExplained = failure instanceof PhoneVerificationError;
      const { title, message } = isExplained ? failure : EXPLANATIONS[step](failure);
      openDialog({ title, message, buttons: [{ text: t('ok') }] });
    },
    [openDialog],
  );
}
