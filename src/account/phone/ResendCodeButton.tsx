/*
 * Shows a countdown first, then a button that asks for confirmation, and at last a note that the
 * code was sent again. A failed sending goes back to the button and opens a dialog. The component
 * has no way to start over by itself, so its parent gives it a new key to begin another countdown.
 */
import { useEffect, useState } from 'react';
import { formatPhoneForDisplay } from '../../core/phoneNumbers';
import { t } from '../../i18n/t';
import { BrivetButtonV2 } from '../../ui/buttons/BrivetButtonV2';
import { useDialog } from '../../ui/dialog/Dialog';
import { BrivetText } from '../../ui/text/BrivetText';
import { useVerificationFailure } from './useVerificationFailure';

const WAIT_SECONDS = 30;

interface Props {
  phone: string;
  onResend: (phone: string) => Promise<void>;
  /**
   * Hears of both answers in the dialog: false for cancel, true for confirm, the latter before the
   * sending starts.
   */
  onResendConfirm?: (isConfirmed: boolean) => void;
}

/** Sends the code once more: after a while, and once the user has looked at the number again. */
export function ResendCodeButton({ phone, onResend, onResendConfirm }: Props) {
  const secondsLeft = useCountdown(WAIT_SECONDS);
  // "sent" is final until the component is mounted anew, so one mount allows one successful
  // sending.
  const [status, setStatus] = useState<'idle' | 'sending' | 'sent'>('idle');
  const { openDialog } = useDialog();
  const showFailure = useVerificationFailure();
  const shownPhone = formatPhoneForDisplay(phone);

  // Handles its own failure, which is why the dialog button can call it without waiting. The
  // countdown has run out by then, so going back to "idle" shows the button at once.
  async function resend() {
    setStatus('sending');
    try {
      await onResend(phone);
      setStatus('sent');
    } catch (failure) {
      setStatus('idle');
      showFailure('send', failure);
    }
  }

  // Shows the number in its readable form, while `resend` passes on the unformatted one.
  const askFirst = () =>
    openDialog({
      title: t('resend_code'),
      message: t('resend_code_confirm_message', { phone: shownPhone }),
      buttons: [
        { text: t('cancel'), onPress: () => onResendConfirm?.(false) },
        {
          text: t('confirm'),
          type: 'confirm',
          onPress: () => {
            onResendConfirm?.(true);
            resend();
          },
        },
      ],
    });

  if (status === 'sent') return <Caption>{t('code_resent_to', { phone: shownPhone })}</Caption>;
  if (secondsLeft > 0) return <Caption>{t('try_again_in_seconds', { seconds: secondsLeft })}</Caption>;
  return (
    <BrivetButtonV2
      size="small"
      backgroundColor="darkGray"
      textColor="white"
      vectorDrawableLeft="ic_refresh"
      loading={status === 'sending'}
      onPress={askFirst}
    >
      {t('resend_code')}
    </BrivetButtonV2>
  );
}

/**
 * Each render with a new count sets a timer for one second: 30 becomes 29, and so on until 0 sets
 * none. `seconds` counts only on mount; a later change of it has no effect.
 */
function useCountdown(seconds: number) {
  const [left, setLeft] = useState(seconds);
  useEffect(() => {
    if (left === 0) return undefined;
    const timer = setTimeout(() => setLeft(left - 1), 1000);
    return () => clearTimeout(timer);
  }, [left]);
  return left;
}

const Caption = ({ children }: { children: string }) => (
  <BrivetText variant="footnote" weight={600} color="WHITE60" textAlign="center">
    {children}
  </BrivetText>
);
