/*
 * Draws the row of a request that was sent, with a button to remind the person and one to cancel.
 * Reminding is done here and moves through idle, loading and sent, while cancelling is awaited
 * from the parent. After a successful reminder the button shows its success for a while and then
 * disappears, even if the parent no longer wants it shown.
 */
import { useState } from 'react';
import { logger } from '../../core/logger';
import { resendFriendRequest } from '../../friends/requests/sendFriendRequest';
import { t } from '../../i18n/t';
import type { PhoneContact } from '../../people/contacts/phoneContact';
import type { User } from '../../people/users';
import { logResendFriendRequest } from '../../telemetry/events/friends';
import { CloseButton } from '../../ui/buttons/CloseButton';
import { SecondaryActionButton } from '../../ui/buttons/SecondaryActionButton';
import { RowItem } from '../../ui/RowItem';
import { BrivetText } from '../../ui/text/BrivetText';
import { ROW_LINES } from '../../ui/text/rowLines';
import { useTimeoutFinished } from '../../ui/useTimeoutFinished';
import { getDisplayName, PersonIdentity } from './PersonIdentity';

interface Props {
  friend: User;
  contact?: PhoneContact;
  /**
   * Should resolve on failure too, or the close button would go on loading.
   */
  onCancel: (friend: User) => Promise<void>;
  /** Not to somebody who was asked a moment ago. */
  showRemind: boolean;
  onReminded: () => void;
}

const SHOWS_SUCCESS_FOR = 1500;

/** Somebody who was asked to be friends, and can be asked again. */
export function OutgoingFriendRequest({ friend, contact, onCancel, showRemind, onReminded }: Props) {
  const [reminder, setReminder] = useState<'idle' | 'loading' | 'sent'>('idle');
  const [isCancelling, setCancelling] = useState(false);
  const { timeoutFinished, startTimeout } = useTimeoutFinished({ timeout: SHOWS_SUCCESS_FOR });
  // Once a reminder is sent, the parent may turn `showRemind` off; 'sent' keeps the button up
  // until the timeout has finished, and then `timeoutFinished` hides it even where `showRemind` is
  // still true. Cancelling hides it at once.
  const canRemind = (showRemind || reminder === 'sent') && !isCancelling && !timeoutFinished;

  const remind = async () => {
    setReminder('loading');
    try {
      await resendFriendRequest({ user_uid: friend.uid });
      logResendFriendRequest();
      setReminder('sent');
      // The timeout starts only after a success, so a failed reminder never hides the button.
      startTimeout();
      // Comes after the state is 'sent', which holds the button in place if the parent reacts by
      // turning `showRemind` off.
      onReminded();
    } catch (cause) {
      logger.error(new Error('error resending friend request', { cause }));
      // Back to idle, so that the button can be pressed again.
      setReminder('idle');
    }
  };
  const cancel = async () => {
    setCancelling(true);
    await onCancel(friend);
    setCancelling(false);
  };

  return (
    <RowItem
      withAnimatedView
      subject={getDisplayName(friend, contact)}
      content={
        <PersonIdentity user={friend} contact={contact}>
          {contact?.showNumber && (
            <BrivetText weight={400} fontSize={14} color="WHITE50" numberOfLines={ROW_LINES.subtitle}>
              {contact.number}
            </BrivetText>
          )}
        </PersonIdentity>
      }
      buttons={
        <>
          {canRemind && (
            <SecondaryActionButton
              loading={reminder === 'loading'}
              success={reminder === 'sent'}
              onPress={remind}
            >
              {t('remind')}
            </SecondaryActionButton>
          )}
          <CloseButton accessibilityLabel={t('cancel')} loading={isCancelling} onPress={cancel} />
        </>
      }
    />
  );
}
