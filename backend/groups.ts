import { createHash, randomUUID } from 'node:crypto';
import type { z } from 'zod';
import type { WireGroupSchema, WireMessageSchema, WireUpdateSchema } from '../src/messaging/groups/contract';
import type { Backend } from './backend';
import { privateRecords } from './privateRecords';

type Message = z.input<typeof WireMessageSchema>;
type Update = z.input<typeof WireUpdateSchema>['update'];

interface Member {
  joined_at: number;
  muted: boolean;
  last_read_at: number | null;
  /** Somebody who has left sees what was there until then, the group itself included. */
  left_at?: number;
  left_group?: GroupView;
  /** Since when phones may lack messages: their owner had left and came back. */
  away_since?: number;
  /** Left without wanting anything of it; coming back shows only what follows. */
  has_forgotten?: boolean;
  sees_since?: number;
}

/** What only members see change. */
interface GroupView {
  name: string | null;
  image_url: string | null;
  last_updated_at: number;
  users: { user_id: string; joined_at: number }[];
}

interface GroupRecord extends Omit<GroupView, 'users'> {
  id: string;
  /** Of the last change of any kind: phones continue behind the last time they know. */
  last_change_at: number;
  members: Record<string, Member>;
}

interface Reaction {
  /** Null once it is taken back, which phones that were away still have to hear. */
  emoji: string | null;
  at: number;
}

interface MessageRecord {
  id: string;
  user_id: string;
  client_token: string | null;
  created_at: number;
  updated_at: number;
  deleted_at?: number;
  /** When the message itself last became another one. */
  edited_at?: number;
  content: { type?: string; moment?: { canonical_uid?: string } };
  reactions: Record<string, Reaction>;
}

/** From so many changes on, a phone fetches the newest page and drops what it had. */
const MOST_UPDATES = 5000;

export class NotInGroup extends Error {
  constructor() {
    super('You are not in this group.');
  }
}

const isStillIn = (member: Member | undefined) => member !== undefined && member.left_at === undefined;

const listMembers = ({ members }: GroupRecord) =>
  Object.entries(members).flatMap(([user_id, member]) =>
    isStillIn(member) ? { user_id, joined_at: member.joined_at } : [],
  );

/** Who is in which group, for what lies outside of the chats. */
export function groupMembersIn(documents: Backend['documents']) {
  const groups = privateRecords<GroupRecord>(documents, 'groups');
  const memberOf = (groupId: string, uid: string) => groups.get(groupId)?.members[uid];
  return {
    isMember: (groupId: string, uid: string) => isStillIn(memberOf(groupId, uid)),
    /** Also of somebody who has left and kept the messages. */
    hasGroup(groupId: string, uid: string) {
      const member = memberOf(groupId, uid);
      return member !== undefined && !member.has_forgotten;
    },
  };
}

const toGroupId = (uid: string, clientToken: string) =>
  createHash('sha256').update(`${uid}/${clientToken}`).digest('hex').slice(0, 20);

/** All groups with their chats. Whoever calls a change is told of it on their socket like everyone else. */
export function groupsIn(
  { documents, groupSockets }: Pick<Backend, 'documents' | 'groupSockets'>,
  now: () => number = Date.now,
) {
  const groups = privateRecords<GroupRecord>(documents, 'groups');
  const messagesOf = (groupId: string) =>
    privateRecords<MessageRecord>(documents, `groups/${groupId}/messages`);

  const isIn = (group: GroupRecord, uid: string) => isStillIn(group.members[uid]);
  const membersOf = (group: GroupRecord) => listMembers(group).map(({ user_id }) => user_id);

  /** The group, for somebody who may read it. */
  function open(groupId: string, uid: string) {
    const group = groups.get(groupId);
    const member = group?.members[uid];
    if (!group || !member || member.has_forgotten) throw new NotInGroup();
    return { group, member };
  }

  function openAsMember(groupId: string, uid: string) {
    const { group } = open(groupId, uid);
    if (!isIn(group, uid)) throw new NotInGroup();
    return group;
  }

  const listMessages = (groupId: string, member: Member) =>
    messagesOf(groupId)
      .list()
      .flatMap(({ data }) => asSeenBy(member, data) ?? []);

  const listLive = (groupId: string, member: Member) =>
    listMessages(groupId, member)
      .filter(({ deleted_at }) => deleted_at === undefined)
      .sort((a, b) => b.created_at - a.created_at);

  /** Two changes never share a time: phones continue behind one, and would miss the other. */
  function takeTime({ id }: GroupRecord) {
    const last_change_at = Math.max(now(), (groups.get(id)?.last_change_at ?? 0) + 1);
    groups.update(id, { last_change_at });
    return last_change_at;
  }

  function tell(groupId: string, update: Update) {
    const group = groups.get(groupId);
    if (group) groupSockets.send(membersOf(group), { type: 'groupChatUpdate', group_id: groupId, update });
  }

  function addMessage(
    group: GroupRecord,
    user_id: string,
    content: object,
    client_token: string | null = null,
  ) {
    const id = randomUUID();
    const created_at = takeTime(group);
    const message = { id, user_id, client_token, created_at, updated_at: created_at, content, reactions: {} };
    messagesOf(group.id).set(id, message);
    tell(group.id, { type: 'messageSent', message: toWire(message) });
    return message;
  }

  /** A change of the group itself shows in its chat, and nowhere later: who has read the chat has seen it. */
  function changeGroup(
    group: GroupRecord,
    uid: string,
    content: object,
    getFields: (at: number) => Partial<GroupRecord>,
  ) {
    const { created_at } = addMessage(group, uid, content);
    groups.update(group.id, { ...getFields(created_at), last_updated_at: created_at });
    const changed = groups.get(group.id) as GroupRecord;
    const concerned = new Set([...membersOf(group), ...membersOf(changed)]);
    groupSockets.send([...concerned], { type: 'groupUpdates', group_id: group.id });
  }

  function changeMember(group: GroupRecord, uid: string, fields: Partial<Member>) {
    const member = group.members[uid] as Member;
    const hasChanged = Object.entries(fields).some(([key, value]) => member[key as keyof Member] !== value);
    if (!hasChanged) return;
    groups.update(group.id, { members: { ...group.members, [uid]: { ...member, ...fields } } });
    groupSockets.send([uid], { type: 'groupUpdates', group_id: group.id });
  }

  const hasSent = (groupId: string, uid: string, clientToken: string | null = null) =>
    clientToken !== null &&
    messagesOf(groupId)
      .list()
      .some(({ data }) => data.client_token === clientToken && data.user_id === uid);

  function changeMessage(groupId: string, id: string, change: (message: MessageRecord) => MessageRecord) {
    const message = messagesOf(groupId).get(id);
    if (!message || message.deleted_at !== undefined) return undefined;
    const changed = change(message);
    messagesOf(groupId).set(id, changed);
    return changed;
  }

  function markDeleted(groupId: string, id: string, deleted_at: number) {
    const deleted = changeMessage(groupId, id, (message) => ({
      ...message,
      content: {},
      updated_at: deleted_at,
      deleted_at,
    }));
    if (deleted) tell(groupId, { type: 'messageDeleted', message_id: id, deleted_at });
  }

  /** What somebody can't see, they can't change either. */
  function findSeen(group: GroupRecord, uid: string, id: string) {
    const message = messagesOf(group.id).get(id);
    const seen = message && asSeenBy(group.members[uid] as Member, message);
    return seen?.deleted_at === undefined ? seen : undefined;
  }

  function react(group: GroupRecord, uid: string, id: string, emoji: string | null) {
    if (!findSeen(group, uid, id)) return undefined;
    const at = takeTime(group);
    return changeMessage(group.id, id, (message) => ({
      ...message,
      updated_at: at,
      reactions: { ...message.reactions, [uid]: { emoji, at } },
    }));
  }

  function describe(group: GroupRecord, uid: string): z.input<typeof WireGroupSchema> {
    const member = group.members[uid] as Member;
    const [latest] = listLive(group.id, member);
    const { name, image_url, last_updated_at, users } = member.left_group ?? viewOf(group);
    return {
      id: group.id,
      name,
      image_url,
      users,
      muted: member.muted,
      last_read_at: member.last_read_at,
      // Never later than the chat's last message: who has read that one has read the group.
      last_updated_at: Math.min(last_updated_at, latest?.created_at ?? last_updated_at),
      latest_message: latest && toWire(latest),
    };
  }

  return {
    describe: (groupId: string, uid: string) => describe(open(groupId, uid).group, uid),

    listOf: (uid: string) =>
      groups
        .list()
        .filter(({ data }) => data.members[uid] && !data.members[uid]?.has_forgotten)
        .map(({ data }) => describe(data, uid)),

    membersOf: (groupId: string, uid: string) => membersOf(openAsMember(groupId, uid)),
    hasMuted: (groupId: string, uid: string) => groups.get(groupId)?.members[uid]?.muted === true,

    /** The group that somebody's first text has made. */
    findCreated(uid: string, clientToken: string | null) {
      const id = clientToken && toGroupId(uid, clientToken);
      return id && groups.get(id) ? id : undefined;
    },

    /** `clientToken` is that of the first text: a second try finds the group of the first. */
    create(
      uid: string,
      others: readonly string[],
      first: { content: object; clientToken: string | null },
      { name = null, image_url = null }: { name?: string | null; image_url?: string | null } = {},
    ) {
      const id = toGroupId(uid, first.clientToken ?? randomUUID());
      if (groups.get(id)) return id;
      const joined_at = now();
      const members = [uid, ...others.filter((other) => other !== uid)].map((member) => {
        return [member, { joined_at, muted: false, last_read_at: null }] as const;
      });
      const group = {
        id,
        name,
        image_url,
        last_updated_at: joined_at,
        last_change_at: joined_at,
        members: Object.fromEntries(members),
      };
      groups.set(id, group);
      const { created_at } = addMessage(group, uid, first.content, first.clientToken);
      groups.update(id, { last_updated_at: created_at });
      groupSockets.send(Object.keys(group.members), { type: 'groupUpdates', group_id: id });
      return id;
    },

    rename(groupId: string, uid: string, name: string | null) {
      const group = openAsMember(groupId, uid);
      const content = { type: 'groupNameChanged', old_name: group.name, name };
      if (name !== group.name) changeGroup(group, uid, content, () => ({ name }));
    },

    setPicture(groupId: string, uid: string, image_url: string | null) {
      const group = openAsMember(groupId, uid);
      const content = { type: 'groupImageChanged', old_image_url: group.image_url, image_url };
      if (image_url !== group.image_url) changeGroup(group, uid, content, () => ({ image_url }));
    },

    addUser(groupId: string, uid: string, user_id: string) {
      const group = openAsMember(groupId, uid);
      if (isIn(group, user_id)) return;
      const former = group.members[user_id];
      const content = { type: 'userAddedToGroup', user_id, added_by_user_id: uid };
      changeGroup(group, uid, content, (joined_at) => {
        const sees_since = former?.has_forgotten ? joined_at : former?.sees_since;
        const away_since = former?.away_since ?? former?.left_at;
        const member = { joined_at, muted: false, last_read_at: null, sees_since, away_since };
        return { members: { ...group.members, [user_id]: member } };
      });
    },

    /** Gives whether they were in it. */
    removeUser(groupId: string, uid: string, user_id: string, forgets: boolean): boolean {
      const { group } = open(groupId, uid);
      const has_forgotten = forgets && user_id === uid;
      if (!isIn(group, user_id)) {
        if (has_forgotten) changeMember(group, uid, { has_forgotten });
        return false;
      }
      openAsMember(groupId, uid);
      const content = { type: 'userRemovedFromGroup', user_id, removed_by_user_id: uid };
      // That message is the last one that they still get.
      changeGroup(group, uid, content, (left_at) => {
        const { [user_id]: leaver, ...members } = group.members;
        const left_group = viewOf({ ...group, members, last_updated_at: left_at });
        const member = { ...(leaver as Member), left_at, left_group, has_forgotten };
        return { members: { ...members, [user_id]: member } };
      });
      return true;
    },

    setMuted: (groupId: string, uid: string, muted: boolean) =>
      changeMember(open(groupId, uid).group, uid, { muted }),

    markAsRead(groupId: string, uid: string, time: number) {
      const { group, member } = open(groupId, uid);
      changeMember(group, uid, { last_read_at: Math.max(member.last_read_at ?? 0, time) });
    },

    /**
     * Gives nothing when the message was already there: somebody who lost the answer sends it again, and may have
     * left the group meanwhile.
     */
    send(groupId: string, uid: string, content: object, clientToken: string | null = null) {
      if (hasSent(groupId, uid, clientToken)) return undefined;
      return addMessage(openAsMember(groupId, uid), uid, content, clientToken);
    },

    hasSent,

    getMessage: (groupId: string, uid: string, id: string) => findSeen(open(groupId, uid).group, uid, id),

    deleteMessage(groupId: string, uid: string, id: string) {
      const group = openAsMember(groupId, uid);
      if (findSeen(group, uid, id)) markDeleted(groupId, id, takeTime(group));
    },

    /** Takes a deleted moment out of the chat. What people wrote about it stays. */
    forgetMoment(groupId: string, momentUid: string) {
      const group = groups.get(groupId);
      if (!group) return;
      for (const { id, data } of messagesOf(groupId).list()) {
        if (data.content.moment?.canonical_uid !== momentUid) continue;
        const at = takeTime(group);
        if (data.content.type === 'moment') {
          markDeleted(groupId, id, at);
          continue;
        }
        const changed = changeMessage(groupId, id, ({ content: { moment: _, ...content }, ...message }) => {
          return { ...message, content, updated_at: at, edited_at: at };
        });
        if (changed) tell(groupId, { type: 'messageSent', message: toWire(changed) });
      }
    },

    addReaction(groupId: string, uid: string, id: string, emoji: string) {
      const reacted = react(openAsMember(groupId, uid), uid, id, emoji);
      if (!reacted) return undefined;
      const created_at = reacted.updated_at;
      tell(groupId, { type: 'reactionAdded', message_id: id, user_id: uid, emoji, created_at });
      return reacted;
    },

    removeReaction(groupId: string, uid: string, id: string) {
      const reacted = react(openAsMember(groupId, uid), uid, id, null);
      const deleted_at = reacted?.updated_at;
      if (deleted_at) tell(groupId, { type: 'reactionRemoved', message_id: id, user_id: uid, deleted_at });
    },

    /** What changed after `since`, oldest first; undefined when that is more than a phone should take in. */
    listUpdates(groupId: string, uid: string, since: number): Update[] | undefined {
      const { member } = open(groupId, uid);
      const { joined_at, away_since = since } = member;
      // While they were away, deletions have moved their phone's mark past messages that they now may see.
      const from = since < joined_at ? Math.min(since, away_since) : since;
      const updates = listMessages(groupId, member)
        .filter(({ updated_at }) => updated_at > from)
        .flatMap((message) => updatesOf(message, from))
        .sort((a, b) => a.at - b.at)
        .map(({ update }) => update);
      // Whoever forgot the group and came back has to forget it on their phone, too.
      const hasForgotten = since < (member.sees_since ?? 1);
      return hasForgotten || updates.length > MOST_UPDATES ? undefined : updates;
    },

    /** The newest messages before a time, and which of those that a phone has are gone. */
    getPage(groupId: string, uid: string, { before, limit, known }: PageRequest) {
      const live = listLive(groupId, open(groupId, uid).member);
      const ids = new Set(live.map(({ id }) => id));
      const older = live.filter(({ created_at }) => before === undefined || created_at < before);
      const page = older.slice(0, limit);
      return {
        messages: page.map(toWire),
        removed_message_ids: known.filter((id) => !ids.has(id)),
        before_timestamp: older.length > limit ? (page.at(-1)?.created_at ?? null) : null,
      };
    },
  };
}

const viewOf = (group: GroupRecord): GroupView => {
  const { name, image_url, last_updated_at } = group;
  return { name, image_url, last_updated_at, users: listMembers(group) };
};

/** The message for one member. Of what follows after they left, only deletions reach them. */
function asSeenBy({ sees_since = 0, left_at }: Member, message: MessageRecord): MessageRecord | undefined {
  const { created_at, edited_at = 0, deleted_at = 0 } = message;
  if (created_at < sees_since) return undefined;
  if (left_at === undefined) return message;
  if (created_at > left_at) return undefined;
  const reactions = Object.entries(message.reactions).filter(([, { at }]) => at <= left_at);
  const changes = reactions.map(([, { at }]) => at);
  return {
    ...message,
    reactions: Object.fromEntries(reactions),
    updated_at: Math.max(created_at, edited_at, deleted_at, ...changes),
  };
}

interface PageRequest {
  before?: number;
  limit: number;
  known: readonly string[];
}

const toWire = ({ reactions, deleted_at: _, edited_at: __, ...message }: MessageRecord): Message => ({
  ...message,
  reactions: Object.entries(reactions).flatMap(([user_id, { emoji, at }]) =>
    emoji === null ? [] : { user_id, emoji, created_at: at },
  ),
});

function updatesOf(message: MessageRecord, since: number): { at: number; update: Update }[] {
  const { id: message_id, created_at, updated_at, deleted_at, edited_at = created_at, reactions } = message;
  if (deleted_at) return [{ at: deleted_at, update: { type: 'messageDeleted', message_id, deleted_at } }];
  if (edited_at > since)
    return [{ at: updated_at, update: { type: 'messageSent', message: toWire(message) } }];
  return Object.entries(reactions)
    .filter(([, { at }]) => at > since)
    .map(([user_id, { emoji, at }]) => ({
      at,
      update:
        emoji === null
          ? { type: 'reactionRemoved', message_id, user_id, deleted_at: at }
          : { type: 'reactionAdded', message_id, user_id, emoji, created_at: at },
    }));
}
