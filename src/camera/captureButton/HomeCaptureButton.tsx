/*
 * Reads the shared capture state and works out from its stage and chosen recipients the four props
 * that say how the button stands, passing the others through untouched.
 */
import { useHasRecipients } from '../../moments/upload/useHasRecipients';
import { HomeCaptureStage } from '../../navigation/captureStage';
import { isFirstStage } from '../capture/capture';
import { useCaptureSelector } from '../capture/captureAtom';
import { getRecipientUids, hasNoRecipient } from '../recipients/recipients';
import { CaptureSendButton, type CaptureSendButtonProps } from './CaptureSendButton';

const { MEDIA_PROCESSING, MEDIA_LOADING, VIDEO_RECORDING } = HomeCaptureStage;

/**
 * The four left out are derived here, so a page can't pass a mode or a flag that disagrees with
 * the capture.
 */
type Props = Omit<CaptureSendButtonProps, 'mode' | 'isLoading' | 'isRecording' | 'isSendDisabled'>;

/** The capture button as the capture stands. */
export function HomeCaptureButton(props: Props) {
  const selectedFriends = useCaptureSelector((capture) => capture.selectedFriends);
  const selectedGroupId = useCaptureSelector((capture) => capture.selectedGroupId);
  const choice = { selectedFriends, selectedGroupId };
  // Either check alone disables sending: an empty choice, or a choice for which this hook finds no
  // recipients.
  const hasRecipients = useHasRecipients({ recipients: getRecipientUids(choice), group_id: selectedGroupId });
  return (
    <CaptureSendButton
      {...props}
      mode={useCaptureSelector(({ stage }) => (isFirstStage(stage) ? 'capture' : 'send'))}
      isLoading={useCaptureSelector(({ stage }) => stage === MEDIA_PROCESSING || stage === MEDIA_LOADING)}
      isRecording={useCaptureSelector(({ stage }) => stage === VIDEO_RECORDING)}
      isSendDisabled={hasNoRecipient(choice) || !hasRecipients}
    />
  );
}
