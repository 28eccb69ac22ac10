/*
 * Sends changes of a group's name, picture, mute setting and members to the server. `ensureDone`
 * gets the request together with a check that reads the group back, to tell whether the change has
 * been taken. Name, picture and mute are shown meanwhile through `saves`, beside the untouched
 * groups, and are stored once the server has them. Membership has no such preview: a sync in the
 * background brings the new state.
 */
import { ensureDone } from '../../../core/ensureDone';
import { createQueues } from '../../../native/createQueue';
import {
  logGroupMembershipChanged,
  logGroupMutedChanged,
  logGroupNameChanged,
} from '../../../telemetry/events/conversations';
import type { WireGroup } from '../contract';
import type { GroupSaves } from '../groupsState';
import type { ClientCore } from './core';

/**
 * A group that is missing from the server's answer counts as one without this person.
 */
const isMember = (group: WireGroup | undefined, uid: string) =>
  group?.users.some(({ user_id }) => user_id === uid) ?? false;

/** What the user changes about a group itself. */
export function createGroupChanges(core: ClientCore) {
  const { uid, server, storage, sync, getState, setState, show, inBackground, now } = core;

  const enqueueMute = createQueues();

  const getMembersCount = (groupId: string) =>
    getState().groups.find(({ id }) => id === groupId)?.users.length ?? 0;

  /** Shows a value as on its way for as long as `save` runs, or until a later one replaces it. */
  async function showWhile<Kind extends keyof GroupSaves>(
    kind: Kind,
    groupId: string,
    entry: GroupSaves[Kind][string],
    save: () => Promise<void>,
  ) {
    const change = (edit: (entries: GroupSaves[Kind]) => GroupSaves[Kind]) => {
      // Read afresh for both edits: other saves may start or end while this one runs, and an older
      // copy would undo them.
      const { saves } = getState();
      setState({ saves: { ...saves, [kind]: edit(saves[kind]) } });
    };
    change((entries) => ({ ...entries, [groupId]: entry }));
    // A failed save takes its preview away too, and the error still reaches the caller.
    try {
      await save();
    } finally {
      change((entries) => {
        // Compared by identity, not by value. If "Lake" is followed by "Pond" before it is saved,
        // the end of the first save finds the second entry and leaves it.
        if (entries[groupId] !== entry) return entries;
        const { [groupId]: _, ...others } = entries;
        return others as GroupSaves[Kind];
      });
    }
  }

  /** The group as the server has it now; none for somebody who is no longer in it. */
  async function readFromServer(groupId: string) {
    const { groups } = await server.getGroupsState({});
    return groups?.find(({ id }) => id === groupId);
  }

  async function update<Key extends 'name' | 'image_url'>(groupId: string, key: Key, value: string | null) {
    const { group } = await ensureDone(
      () => server.updateGroup({ group_id: groupId, [key]: value }),
      async () => {
        const group = await readFromServer(groupId);
        // A missing field counts as null, so clearing a name or picture is recognised as done.
        return group && (group[key] ?? null) === value && { group };
      },
    );
    // Stored and redrawn before `showWhile` drops the preview, so the old value doesn't come back
    // in between.
    await storage.saveGroups([group]);
    await show([]);
    // Its chat tells of the change, too.
    inBackground(sync.fetchUpdates());
  }

  return {
    updateGroupName: (name: string | null, groupId: string) =>
      showWhile('name', groupId, { value: name }, async () => {
        await update(groupId, 'name', name);
        logGroupNameChanged({ custom_name: name !== null, group: groupId });
      }),

    /** Shows `preview` until `upload` has given the address and the server has taken it. Null for no picture. */
    updateGroupImage: (preview: string | null, groupId: string, upload: () => Promise<string | null>) =>
      showWhile('image', groupId, { value: preview }, async () => {
        // The upload finishes before `update` begins, so the request and its check work with one
        // settled address.
        await update(groupId, 'image_url', await upload());
      }),

    toggleMute(muted: boolean, groupId: string) {
      // This very object goes into `saves`, where the queued work looks for it. After on, off, on,
      // the waiting "off" finds the third wish there and sends nothing.
      const wish = { value: muted };
      return showWhile('muted', groupId, wish, () =>
        enqueueMute(groupId, async () => {
          // Of several quick toggles only the last one goes out.
          if (getState().saves.muted[groupId] !== wish) return;
          await ensureDone(
            () => server.groupChatOp({ type: 'toggleMute', group_id: groupId, muted }),
            async () => (await readFromServer(groupId))?.muted === muted,
          );
          await storage.setMuted(groupId, muted);
          await show([]);
          logGroupMutedChanged({ muted, group: groupId });
        }),
      );
    },

    async addUser(userId: string, groupId: string) {
      await ensureDone(
        () => server.groupUserOp({ type: 'addUser', group_id: groupId, user_id: userId }),
        async () => isMember(await readFromServer(groupId), userId),
      );
      // The fetch that brings the new member starts further down, so the count is raised by hand:
      // 3 known members are logged as 4.
      const group_members_count = getMembersCount(groupId) + 1;
      logGroupMembershipChanged({ action: 'add', group: groupId, group_members_count });
      inBackground(sync.fetchAll());
    },

    /** Also for leaving; `fullyRemoveSelf` then takes the group's messages along. */
    async removeUser(userId: string, groupId: string, fullyRemoveSelf?: boolean) {
      await ensureDone(
        () =>
          server.groupUserOp({
            type: 'removeUser',
            group_id: groupId,
            user_id: userId,
            timestamp: now(),
            fully_remove_self: fullyRemoveSelf,
          }),
        async () => {
          const group = await readFromServer(groupId);
          // After a full removal the group itself must be gone from the answer; otherwise it is
          // enough that the person is not among its members.
          return fullyRemoveSelf ? !group : !isMember(group, userId);
        },
      );
      // A group that is not in the state counts 0 members, and the lower bound keeps that from
      // being logged as -1.
      logGroupMembershipChanged({
        action: userId === uid ? 'leave' : 'remove',
        group: groupId,
        group_members_count: Math.max(0, getMembersCount(groupId) - 1),
      });
      // Not awaited: the caller is done once the server has the change, which can be before the
      // screens show it.
      inBackground(sync.fetchAll());
    },
  };
}
