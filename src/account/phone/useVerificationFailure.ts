import { useCallback } from 'react';
import { t } from '../../i18n/t';
import type { PlainTextKey } from '../../i18n/textTypes';
import { PhoneVerificationError } from '../../profile/credentials/signInErrors';
import { useDialog } from '../../ui/dialog/Dialog';

const FALLBACKS = {
  send: { title: 'couldnt_send_code', message: 'connectivity_cell_reception' },
  check: {
    title: 'couldnt_verify_number',
    message: 'make_sure_you_entered_the_verification_code_correctly',
  },
} as const satisfies Record<string, { title: PlainTextKey; message: PlainTextKey }>;

/** Tells what went wrong while a code was sent or checked, in the words of whoever knows best. */
export function useVerificationFailure() {
  const { openDialog } = useDialog();
  return useCallback(
    (step: keyof typeof FALLBACKS, failure: unknown) => {
      const { title, message } =
        failure instanceof PhoneVerificationError
          ? failure
          : { title: t(FALLBACKS[step].title), message: t(FALLBACKS[step].message) };
      openDialog({ title, message, buttons: [{ text: t('ok') }] });
    },
    [openDialog],
  );
}
