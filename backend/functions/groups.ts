/*
 * Answers the phones' calls about group chats: reading groups and messages, creating or changing a
 * group, and single operations on its chat or members. The handlers reach the store through
 * groupsIn(caller) and pass the caller's uid along, so that it can throw NotInGroup for an
 * outsider. Work on one group runs inside refuseStrangers, which turns that error into a 403,
 * while getGroupChatsUpdates catches it group by group. Pushes go out after the store has been
 * changed, so a refused request tells nobody.
 */
import type { z } from 'zod';
import * as contract from '../../src/messaging/groups/contract';
import type { Caller } from '../backend';
import { answerUser, refuse, type ServerFunctions } from '../defineFunctions';
import { friendshipsIn } from '../friendships';
import { groupsIn, NotInGroup } from '../groups';
import { momentsIn } from '../moments';
import { toWireTimestamp } from '../toWireTimestamp';
import { nameOf, notify } from './notify';

type ChatOp = z.output<typeof contract.groupChatOp.payload>;
type UserOp = z.output<typeof contract.groupUserOp.payload>;

/** The phones count by the same value. */
const isTooMany = (members: number, { remoteConfig }: Caller) =>
  members > Number(remoteConfig.values().groups_user_limit);

/** Whatever somebody does to a group that they aren't in is refused alike. */
export function refuseStrangers<Result>(work: () => Result) {
  // This covers synchronous work only: nothing is awaited here, so a promise that rejects with
  // NotInGroup would slip past the catch.
  try {
    return work();
  } catch (error) {
    if (error instanceof NotInGroup) return refuse(403, error.message);
    // Other errors must go on up, or a real failure would look to the phone like a missing
    // membership.
    throw error;
  }
}

export const groupFunctions: ServerFunctions = {
  /** Gives every group each time: whether one was muted or read shows in no time of its own. */
  getGroupsState: answerUser(contract.getGroupsState, ({ current_group_ids = [] }, caller) => {
    const groups = groupsIn(caller).listOf(caller.uid);
    const ids = new Set(groups.map(({ id }) => id));
    // If the phone names a, b and c and the caller is now in a and c, removed_group_ids is just b.
    // A phone that names none gets an empty list.
    return { data: { groups, removed_group_ids: current_group_ids.filter((id) => !ids.has(id)) } };
  }),

  getGroupChatsUpdates: answerUser(contract.getGroupChatsUpdates, ({ groups }, caller) => {
    const own = groupsIn(caller);
    const changes = groups.flatMap(({ group_id, last_fetched_at }) => {
      try {
        return { group_id, updates: own.listUpdates(group_id, caller.uid, last_fetched_at) };
      } catch (error) {
        // Lost since the phone last asked for its groups; the others still get theirs.
        if (error instanceof NotInGroup) return [];
        throw error;
      }
    });
    // Flattens to one entry per update, each with its group's id: two updates in one group and
    // none in another give two entries.
    const updates = changes.flatMap(({ group_id, updates = [] }) =>
      updates.map((update) => ({ group_id, update })),
    );
    // Only a group without a list is to be fetched anew. An empty list is truthy, so a group where
    // nothing happened stays out of refetches.
    const refetches = changes.filter((change) => !change.updates).map(({ group_id }) => ({ group_id }));
    return { data: { updates, refetches } };
  }),

  getGroupMessages: answerUser(contract.getGroupMessages, (request, caller) =>
    refuseStrangers(() => ({
      data: groupsIn(caller).getPage(request.group_id, caller.uid, {
        before: request.before_timestamp,
        limit: request.limit,
        known: request.client_cache_options?.current_messages.map(({ id }) => id) ?? [],
      }),
    })),
  ),

  createGroup: answerUser(contract.createGroup, ({ users, initial_message, ...group }, caller) => {
    const { uid } = caller;
    const groups = groupsIn(caller);
    const { content, client_token, intensity } = initial_message;
    // Somebody who lost the answer tries again, and may have other friends by then.
    const created = groups.findCreated(uid, client_token);
    // Answering before the checks below means that a second try can't be refused over size or
    // friendship. The creator may have left the group in between, hence refuseStrangers.
    if (created) return refuseStrangers(() => ({ data: { group: groups.describe(created, uid) } }));
    // Duplicates and the caller would spoil the count: if ada names ben, ben and ada, just ben is
    // left, and with her that makes 2 members.
    const others = [...new Set(users)].filter((user) => user !== uid);
    if (isTooMany(others.length + 1, caller)) return refuse(400, 'Maximum group size reached');
    if (!others.every((other) => mayAdd(caller, other))) return refuse(403, 'Only friends can be added.');
    // The first message carries the same token that findCreated looks for on a second try.
    const first = { content: { type: 'text', content, intensity }, clientToken: client_token };
    const id = groups.create(uid, others, first, group);
    notifyGroup(caller, id, { type: 'group-user-added' }, `${nameOf(caller)} added you to a group.`);
    return { data: { group: groups.describe(id, uid) } };
  }),

  updateGroup: answerUser(contract.updateGroup, ({ group_id, name, image_url }, caller) =>
    refuseStrangers(() => {
      const groups = groupsIn(caller);
      // Undefined leaves a value as it is. A test for truthiness would also skip an empty string
      // or null.
      if (name !== undefined) groups.rename(group_id, caller.uid, name);
      if (image_url !== undefined) groups.setPicture(group_id, caller.uid, image_url);
      return { data: { group: groups.describe(group_id, caller.uid) } };
    }),
  ),

  groupChatOp: answerUser(contract.groupChatOp, (op, caller) =>
    refuseStrangers(() => changeChat(op, caller)),
  ),
  groupUserOp: answerUser(contract.groupUserOp, (op, caller) =>
    refuseStrangers(() => changeMembers(op, caller)),
  ),
};

/**
 * Being a const, this is ready only once the module has loaded. The handlers above may use it
 * because they run later, when a call comes in.
 */
const mayAdd = ({ uid, documents }: Caller, other: string) => friendshipsIn(documents).areFriends(uid, other);

/** Tells the others of a group, or one of them, except who has muted it. */
export function notifyGroup(
  caller: Caller,
  groupId: string,
  data: { type: string; moment?: string },
  text: string,
  onlyTo?: string,
) {
  const groups = groupsIn(caller);
  for (const member of groups.membersOf(groupId, caller.uid)) {
    // Even with onlyTo the loop goes through the current members, so somebody who has left the
    // group gets no push.
    const isMeant = onlyTo === undefined || member === onlyTo;
    if (isMeant && !groups.hasMuted(groupId, member)) notify(caller, member, { ...data, groupId }, text);
  }
}

function changeChat(op: ChatOp, caller: Caller) {
  const { uid, outbox } = caller;
  const groups = groupsIn(caller);
  switch (op.type) {
    case 'sendMessage': {
      // A phone that lost the answer sends the same client_token again. Stopping here keeps both
      // the message and its push from going out twice.
      if (groups.hasSent(op.group_id, uid, op.client_token)) return;
      // Without a moment_id this stays falsy and the check below is skipped. With one, the lookup
      // is among the caller's own entries.
      const moment = op.moment_id && describeMoment(caller, op.moment_id);
      // One from elsewhere isn't for everybody here.
      if (op.moment_id && (!moment || moment.group_id !== op.group_id))
        return refuse(404, 'This moment is gone.');
      const content = { type: 'text', content: op.message, intensity: op.intensity, moment };
      groups.send(op.group_id, uid, content, op.client_token);
      const push = { type: 'group-chat-message' };
      return notifyGroup(caller, op.group_id, push, `${nameOf(caller)}: ${op.message}`);
    }
    case 'markAsRead':
      return groups.markAsRead(op.group_id, uid, op.timestamp);
    case 'toggleMute':
      return groups.setMuted(op.group_id, uid, op.muted);
    case 'addReaction': {
      const message = groups.addReaction(op.group_id, uid, op.message_id, op.emoji);
      if (!message) return refuse(404, 'This message is gone.');
      const text = `${nameOf(caller)} reacted ${op.emoji}`;
      // The message's writer is passed as onlyTo, so a reaction doesn't disturb the rest of the
      // group.
      return notifyGroup(caller, op.group_id, { type: 'group-chat-reaction' }, text, message.user_id);
    }
    case 'removeReaction':
      return groups.removeReaction(op.group_id, uid, op.message_id);
    case 'deleteMessage': {
      const message = groups.getMessage(op.group_id, uid, op.message_id);
      // A message that is already gone passes this check, so a repeated deletion isn't refused
      // here.
      if (message && message.user_id !== uid) return refuse(403, 'Only its writer can delete a message.');
      return groups.deleteMessage(op.group_id, uid, op.message_id);
    }
    case 'reportMessage': {
      if (!groups.getMessage(op.group_id, uid, op.message_id)) return refuse(404, 'This message is gone.');
      const text = `${uid} reports the message ${op.message_id} of the group ${op.group_id}.`;
      outbox.add({ kind: 'report', to: 'Brivet', text });
    }
  }
}

function changeMembers(op: UserOp, caller: Caller) {
  const { uid } = caller;
  const groups = groupsIn(caller);
  const push = (type: string, text: string) =>
    notify(caller, op.user_id, { type, groupId: op.group_id }, `${nameOf(caller)} ${text}`);
  if (op.type === 'addUser') {
    const members = groups.membersOf(op.group_id, uid);
    // This must come before the size check: in a full group, repeating the call would otherwise be
    // refused for somebody who is already in.
    if (members.includes(op.user_id)) return;
    // The newcomer is counted in: with a limit of 20, a group of 19 takes one more and a group of
    // 20 doesn't.
    if (isTooMany(members.length + 1, caller)) return refuse(400, 'Maximum group size reached');
    if (!mayAdd(caller, op.user_id)) return refuse(403, 'Only friends can be added.');
    groups.addUser(op.group_id, uid, op.user_id);
    return push('group-user-added', 'added you to a group.');
  }
  const isGone = groups.removeUser(op.group_id, uid, op.user_id, op.fully_remove_self ?? false);
  if (isGone) push('group-user-removed', 'removed you from a group.');
}

/** A moment as the messages of a group carry it. */
export function describeMoment(caller: Caller, momentUid: string) {
  const entry = momentsIn(caller).getEntry(caller.uid, momentUid);
  // A missing entry passes through as undefined, which changeChat tests for. The spread makes a
  // new object, so the entry itself keeps its Timestamp.
  return entry && { ...entry, date: toWireTimestamp(entry.date) };
}
