/*
 * Gives a screen the means to leave a group, either at once or after a dialog that also asks about
 * the messages. Both ways end in the same request, with a flag for the time it is under way.
 */
import { useState } from 'react';
import { logger } from '../core/logger';
import { t } from '../i18n/t';
import { useGroupsClient } from '../messaging/groups/GroupsProvider';
import { useAuthState } from '../session/AuthProvider';
import { useDialog } from '../ui/dialog/Dialog';

const DELETE_MESSAGES = 'deleteMessages';

/** Takes the user out of a group, with or without what was written there. */
export function useLeaveGroup(groupId: string, onLeft?: () => void) {
  const client = useGroupsClient();
  const { authUserId } = useAuthState();
  const { openDialog } = useDialog();
  const [leaveInFlight, setLeaveInFlight] = useState(false);

  async function leave(deletesMessages: boolean) {
    if (!authUserId) return;
    setLeaveInFlight(true);
    try {
      // onLeft waits for the removal to succeed. A failure is logged and shown in a dialog instead
      // of being thrown, so callers of leave get no rejection.
      await client.removeUser(authUserId, groupId, deletesMessages);
      onLeft?.();
    } catch (cause) {
      logger.error(new Error('Failed to leave group', { cause }));
      const message = t('something_went_wrong');
      openDialog({ title: t('error'), message, buttons: [{ text: t('ok'), type: 'confirm' }] });
    } finally {
      setLeaveInFlight(false);
    }
  }

  const confirmLeaving = () =>
    openDialog({
      title: t('group_leave_title'),
      message: t('group_leave_message'),
      options: { items: [{ key: DELETE_MESSAGES, label: t('group_leave_delete_history_option') }] },
      buttons: [
        { text: t('cancel') },
        {
          text: t('group_leave_confirm'),
          type: 'destructive',
          // A checkbox without an entry counts as unticked, and the messages stay.
          onPress: (checks) => leave(checks[DELETE_MESSAGES] ?? false),
        },
      ],
    });

  return { leaveInFlight, leave, confirmLeaving };
}
