/*
 * Tells whether a group is muted and toggles it: a wish among the store's saves goes before the
 * group's own value, which is false without a group. A failed toggle is only logged.
 */
import { logger } from '../../core/logger';
import { useGroupById, useGroupsClient, useGroupsSelector } from '../../messaging/groups/GroupsProvider';

/** Whether a group is silent, as the user last wished. */
export function useGroupMute(groupId: string) {
  const client = useGroupsClient();
  const wish = useGroupsSelector(({ saves }) => saves.muted[groupId]);
  const muted = useGroupById(groupId)?.muted ?? false;
  // The wish is an object, so one to unmute, with value false, counts too.
  const effectiveMuted = wish ? wish.value : muted;
  return {
    effectiveMuted,
    onToggleMute: () =>
      client
        .toggleMute(!effectiveMuted, groupId)
        .catch((cause) => logger.error(new Error('Failed to toggle group mute', { cause }))),
  };
}
