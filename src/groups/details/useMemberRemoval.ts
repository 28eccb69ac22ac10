import { useCallback, useEffect, useState } from 'react';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { useGroupById, useGroupsClient } from '../../messaging/groups/GroupsProvider';
import { useDialog } from '../../ui/dialog/Dialog';

/** Takes people out of a group. Their rows are marked until the group comes back without them. */
export function useMemberRemoval(groupId: string) {
  const client = useGroupsClient();
  const { openDialog } = useDialog();
  const [removingUserIds, setRemovingUserIds] = useState<ReadonlySet<string>>(new Set());

  const members = useGroupById(groupId)?.users;
  useEffect(() => {
    const isMember = (uid: string) => members?.some(({ userId }) => userId === uid);
    // Somebody who is added again is no longer on the way out.
    setRemovingUserIds((uids) => ([...uids].every(isMember) ? uids : new Set([...uids].filter(isMember))));
  }, [members]);

  const removeMember = useCallback(
    async (uid: string) => {
      setRemovingUserIds((uids) => new Set(uids).add(uid));
      try {
        await client.removeUser(uid, groupId);
      } catch (cause) {
        setRemovingUserIds((uids) => new Set([...uids].filter((other) => other !== uid)));
        logger.error(new Error('Failed to remove user from group', { cause }));
        const message = t('failed_to_remove_member');
        openDialog({ title: t('error'), message, buttons: [{ text: t('ok') }] });
      }
    },
    [client, groupId, openDialog],
  );
  return { removingUserIds, removeMember };
}
