import { createHash } from 'node:crypto';
import type { DocumentStore } from './documents/store';
import { Timestamp } from './documents/timestamp';
import { privateRecords } from './privateRecords';

interface Reaction {
  sender: string;
  emoji: string;
  created_at: Timestamp;
}

export interface MessageDocument {
  body: string;
  sender: string;
  created_at: Timestamp;
  client_token: string;
  reply_moment?: string;
  thumbnail_url?: string;
  deleted_moment?: boolean;
  reactions?: Reaction[];
}

/** What each of the two people has of a conversation. */
interface ConversationDocument {
  uid: string;
  members: [string, string];
  is_read: boolean;
  latest_message: {
    body: string;
    sender: string;
    created_at: Timestamp;
    latest_reaction?: Reaction;
  };
}

interface ConversationRecord {
  members: [string, string];
  /** Of the newest message that there ever was. */
  last_message_at: number;
}

const hash = (...parts: string[]) => createHash('sha256').update(parts.join('/')).digest('hex').slice(0, 20);

const isNewer = (a: { created_at: Timestamp }, b: { created_at: Timestamp } | undefined) =>
  !b || a.created_at > b.created_at;

const findNewest = <Item extends { created_at: Timestamp }>(items: readonly Item[]) =>
  items.reduce<Item | undefined>((newest, item) => (isNewer(item, newest) ? item : newest), undefined);

/** All conversations of two people. What others must not do is for the callers to refuse. */
export function conversationsIn(documents: DocumentStore, now: () => number = Date.now) {
  const conversations = privateRecords<ConversationRecord>(documents, 'conversations');
  /** Every message that was ever sent. */
  const sentMessages = privateRecords<{ conversation: string }>(documents, 'sentMessages');
  const messagePath = (uid: string, messageUid: string) => `conversations/${uid}/messages/${messageUid}`;
  const pathFor = (member: string, uid: string) => `users/${member}/conversations/${uid}`;
  const getMessage = (uid: string, messageUid: string) =>
    documents.get<MessageDocument>(messagePath(uid, messageUid));
  const listMessages = (uid: string) => documents.list<MessageDocument>(`conversations/${uid}/messages`);
  const membersOf = (uid: string): readonly string[] => conversations.get(uid)?.members ?? [];

  /** Shows the newest message, and whatever was last said about it, in both lists. */
  function showLatest(uid: string, isReadBy: (member: string) => boolean | undefined) {
    const latest = findNewest(listMessages(uid).map(({ data }) => data));
    for (const member of membersOf(uid)) {
      const former = documents.get<ConversationDocument>(pathFor(member, uid));
      const shown = latest ?? (former && { ...former.latest_message, body: '', reactions: [] });
      if (!shown) continue;
      const { body, sender, created_at, reactions = [] } = shown;
      documents.set(pathFor(member, uid), {
        uid,
        members: membersOf(uid) as [string, string],
        is_read: isReadBy(member) ?? former?.is_read ?? true,
        latest_message: { body, sender, created_at, latest_reaction: findNewest(reactions) },
      } satisfies ConversationDocument);
    }
  }

  /** Undefined takes the reaction back. Another emoji stands where the former one stood. */
  function setReaction(uid: string, messageUid: string, sender: string, reaction: Reaction | undefined) {
    const message = getMessage(uid, messageUid);
    if (!message) return false;
    const reactions = new Map(message.reactions?.map((former) => [former.sender, former]));
    if (reaction) reactions.set(sender, reaction);
    else reactions.delete(sender);
    documents.update(messagePath(uid, messageUid), { reactions: [...reactions.values()] });
    return true;
  }

  const isLatest = (uid: string, messageUid: string) => {
    const message = getMessage(uid, messageUid);
    return message !== undefined && findNewest(listMessages(uid).map(({ data }) => data)) === message;
  };

  const hasSent = (sender: string, clientToken: string) =>
    sentMessages.get(hash(sender, clientToken)) !== undefined;

  return {
    hasSent,
    getMessage,
    membersOf,
    isMember: (uid: string, member: string) => membersOf(uid).includes(member),

    /**
     * Files the message once, however often it is sent; its id follows from the sender's token. Somebody who lost
     * the first answer doesn't bring back what was unsent meanwhile.
     */
    send(
      sender: string,
      receiver: string,
      message: Pick<MessageDocument, 'body' | 'client_token'> & Partial<MessageDocument>,
    ) {
      const members = [sender, receiver].sort() as [string, string];
      const uid = hash(...members);
      const messageUid = hash(sender, message.client_token);
      if (hasSent(sender, message.client_token)) return { uid, messageUid };
      // Phones read older messages behind the last time that they know: of two equal times they would miss one.
      const last_message_at = Math.max(now(), (conversations.get(uid)?.last_message_at ?? 0) + 1);
      conversations.set(uid, { members, last_message_at });
      const created_at = Timestamp.fromMillis(last_message_at);
      documents.set(messagePath(uid, messageUid), {
        ...message,
        sender,
        created_at,
      } satisfies MessageDocument);
      showLatest(uid, (member) => member === sender);
      // Last, since it makes later tries do nothing.
      sentMessages.set(messageUid, { conversation: uid });
      return { uid, messageUid };
    },

    markAsRead(uid: string, member: string) {
      const path = pathFor(member, uid);
      // Each message that arrives in an open chat calls this: the messages themselves stay as they are.
      if (documents.get<ConversationDocument>(path)?.is_read === false)
        documents.update(path, { is_read: true });
    },

    addReaction(uid: string, messageUid: string, sender: string, emoji: string) {
      const reaction = { sender, emoji, created_at: Timestamp.fromMillis(now()) };
      if (!setReaction(uid, messageUid, sender, reaction)) return false;
      if (isLatest(uid, messageUid)) showLatest(uid, (member) => (member === sender ? undefined : false));
      return true;
    },

    removeReaction(uid: string, messageUid: string, sender: string) {
      setReaction(uid, messageUid, sender, undefined);
      if (isLatest(uid, messageUid)) showLatest(uid, () => undefined);
    },

    deleteMessage(uid: string, messageUid: string) {
      documents.delete(messagePath(uid, messageUid));
      showLatest(uid, () => undefined);
    },

    /** Answers to a moment stay, without its picture. */
    forgetMoment(momentUid: string) {
      for (const { id } of conversations.list()) {
        for (const message of listMessages(id)) {
          if (message.data.reply_moment !== momentUid) continue;
          documents.update(messagePath(id, message.id), { deleted_moment: true });
        }
      }
    },

    /** All conversations of somebody, for both sides. */
    removeAllOf(person: string) {
      for (const { id, data } of conversations.list()) {
        if (!data.members.includes(person)) continue;
        for (const message of listMessages(id)) documents.delete(messagePath(id, message.id));
        for (const member of data.members) documents.delete(pathFor(member, id));
        conversations.delete(id);
      }
    },
  };
}
