import { replaceEqualDeep } from '@tanstack/react-query';
import type { ChatMessage } from './chatMessage';

/** So many messages are read at a time. */
export const PAGE_SIZE = 50;

/** The messages of a chat that this phone has read, without a gap. */
export interface ChatHistory {
  /** Newest first. */
  messages: readonly ChatMessage[];
  /** Whether the very first message is among them. Missing while only the server knows. */
  reachedOldest?: boolean;
}

export const emptyHistory: ChatHistory = { messages: [] };

export interface NewestMessages {
  messages: readonly ChatMessage[];
  /** Whether the server has no older ones. */
  reachedOldest?: boolean;
  /** This device's copy has spoken: it knows nothing newer than what is shown. */
  fromCache: boolean;
  /** They reach back to the oldest that is shown: whatever is missing among them is gone. */
  coversAll?: boolean;
}

/** Takes over the newest messages as they are now. Those that fell out of them because others came stay. */
export function withNewestMessages(history: ChatHistory, newest: NewestMessages): ChatHistory {
  if (newest.fromCache && history.messages.some(({ uid }) => uid)) return history;
  const known = new Map(history.messages.map((message) => [message.uid, message]));
  const tokens = new Set(newest.messages.map(({ clientToken }) => clientToken));
  const isOnItsWay = ({ uid, clientToken }: ChatMessage) => !uid && !tokens.has(clientToken);
  // After a long time away nothing connects the two: what lies between would never be read.
  const connects = newest.messages.some(({ uid }) => known.has(uid));
  const oldestTime = newest.messages.at(-1)?.createdAt ?? 0;
  const older =
    newest.coversAll || newest.reachedOldest || !connects
      ? []
      : history.messages.filter(({ uid, createdAt }) => uid && createdAt < oldestTime);
  return {
    messages: [
      ...history.messages.filter(isOnItsWay),
      // Who is shown already stays the same object, and is not drawn again.
      ...newest.messages.map((message) => replaceEqualDeep(known.get(message.uid), message)),
      ...older,
    ],
    reachedOldest:
      newest.coversAll || (connects && history.reachedOldest) ? history.reachedOldest : newest.reachedOldest,
  };
}

/** Adds a page that was read behind the message `after`, unless that is no longer the oldest. */
export function withOlderMessages(
  history: ChatHistory,
  after: ChatMessage,
  page: Pick<NewestMessages, 'messages' | 'reachedOldest'>,
): ChatHistory {
  if (history.messages.at(-1) !== after) return history;
  return { messages: [...history.messages, ...page.messages], reachedOldest: page.reachedOldest };
}

/** Holds a message that the server has confirmed until its own copy arrives, unless that was quicker. */
export function withSentMessage(history: ChatHistory, sent: ChatMessage): ChatHistory {
  const hasArrived = history.messages.some(({ clientToken }) => clientToken === sent.clientToken);
  return hasArrived ? history : { ...history, messages: [sent, ...history.messages] };
}

export const withoutMessage = (history: ChatHistory, uid: string): ChatHistory => ({
  ...history,
  messages: history.messages.filter((message) => message.uid !== uid),
});

/** A reaction as its sender wants it; null takes it back. */
export interface Wish {
  emoji: string | null;
  createdAt: number;
}

/** The message as if the server had already heard of the reaction. It keeps its place among the others. */
export function withReaction(message: ChatMessage, sender: string, { emoji, createdAt }: Wish): ChatMessage {
  const { reactions } = message;
  const own = reactions.find((reaction) => reaction.sender === sender);
  if ((own?.emoji ?? null) === emoji) return message;
  const wanted = emoji ? [{ sender, emoji, createdAt }] : [];
  return {
    ...message,
    reactions: own
      ? reactions.flatMap((reaction) => (reaction === own ? wanted : reaction))
      : [...reactions, ...wanted],
  };
}
