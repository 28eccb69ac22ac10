/*
 * Opens a dialog when the shown group holds somebody whom the signed-in user has blocked. An
 * effect compares the blocked uids with the group's users once all it needs is there. Two things
 * then hold the dialog back: a ref, which lasts as long as the mounted hook, and a flag for each
 * group in the cache, which one of the buttons sets.
 */
import { useEffect, useRef } from 'react';
import { MMKVStorage } from '../../core/MMKVStorage';
import { useBlockedUsers } from '../../friends/blocked/BlockedUsersProvider';
import { t } from '../../i18n/t';
import type { Group } from '../../messaging/groups/group';
import { isGroupMember } from '../../messaging/groups/groupReadState';
import { useAuthState } from '../../session/AuthProvider';
import { useDialog } from '../../ui/dialog/Dialog';
import { useLeaveGroup } from '../useLeaveGroup';

/** Tells of somebody in the group whom the user has blocked: once a visit, until they don't want to hear it. */
export function useBlockedMemberWarning(group: Group | undefined, isFocused: boolean) {
  const { authUserId } = useAuthState();
  const { blockedUsers, loaded } = useBlockedUsers();
  const { openDialog } = useDialog();
  const { leave } = useLeaveGroup(group?.id ?? '');
  const hasWarned = useRef(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: `leave` only reads what holds now.
  useEffect(() => {
    // A blocked list that is still loading could look as if nobody were blocked, and the branch
    // below would then clear the user's wish not to be reminded.
    if (!group || !isFocused || !loaded || !authUserId) return;
    const { id, users } = group;
    const isShared = blockedUsers.some(({ uid }) => users.some(({ userId }) => userId === uid));
    // Somebody who is blocked later is worth another word.
    if (!isShared) return MMKVStorage.cache.setGroupBlockedWarningSuppressed(id, false);
    if (hasWarned.current || MMKVStorage.cache.getGroupBlockedWarningSuppressed(id)) return;
    // Set before the dialog opens, so that a new group object or a return of the focus, which run
    // the effect again, don't open a second one.
    hasWarned.current = true;
    const isMember = isGroupMember(group, authUserId);
    openDialog({
      title: t('group_blocked_warning_title'),
      message: t(isMember ? 'group_blocked_warning_body' : 'group_blocked_left_warning_body'),
      verticalButtons: true,
      buttons: [
        { text: t(isMember ? 'group_blocked_stay' : 'group_blocked_keep_messages') },
        {
          text: t(isMember ? 'group_blocked_stay_dont_remind' : 'group_blocked_keep_dont_remind'),
          onPress: () => MMKVStorage.cache.setGroupBlockedWarningSuppressed(id, true),
        },
        {
          text: t(isMember ? 'group_blocked_leave' : 'group_blocked_delete_messages'),
          type: 'destructive',
          onPress: () => leave(true),
        },
      ],
    });
  }, [group, isFocused, loaded, authUserId, blockedUsers, openDialog]);
}
