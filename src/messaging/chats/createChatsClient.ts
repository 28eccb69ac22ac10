import { replaceEqualDeep } from '@tanstack/react-query';
import { randomUUID } from 'expo-crypto';
import { ensureDone } from '../../core/ensureDone';
import { keepTrying } from '../../core/keepTrying';
import { listen } from '../../core/listen';
import { logDocumentFailure } from '../../core/logDocumentFailure';
import { userCollection } from '../../core/paths';
import { ServerRefusal } from '../../core/serverFunction';
import { createQueues } from '../../native/createQueue';
import { getDocs, type QuerySnapshot } from '../../native/documents';
import { callUntil } from '../callUntil';
import { createTextSender } from '../createTextSender';
import { type UnsentText, unsentTexts } from '../unsentTexts';
import {
  type ChatHistory,
  emptyHistory,
  type Wish,
  withNewestMessages,
  withOlderMessages,
  withoutMessage,
  withReaction,
  withSentMessage,
} from './chatHistory';
import type { ChatMessage } from './chatMessage';
import { chatsServer } from './chatsServer';
import { type Conversation, findConversationWith, getActivityTime, readConversation } from './conversation';
import { fetchOlderMessages, followMessages, isAtServer, readEmojiOf } from './messagePages';

export interface ChatsState {
  conversations: Readonly<Record<string, Conversation>>;
  /** What was read of each conversation that was open since the start. */
  histories: Readonly<Record<string, ChatHistory>>;
  /** What the user has written to friends and the server doesn't have yet, in that order. */
  unsentTexts: readonly UnsentText[];
  /** Own messages that are unsent, or about to be. */
  deletedMessageUids: ReadonlySet<string>;
  /** Own reactions that the server has yet to confirm, by message. */
  wishes: Readonly<Record<string, Wish>>;
}

interface NewText {
  friendUid: string;
  text: string;
  /** The moment that it answers. */
  momentUid?: string;
}

interface MessageId {
  conversationUid: string;
  messageUid: string;
}

export type ChatsClient = ReturnType<typeof createChatsClient>;

const readConversations = ({ docs }: QuerySnapshot) =>
  docs.flatMap((document) => readConversation(document.data()) ?? []);

/**
 * The chats of one person with their friends. What the user does shows at once; `signal` ends all that goes on,
 * as nothing may be sent in their name once they have left.
 */
export function createChatsClient(uid: string, signal: AbortSignal) {
  const server = callUntil(signal, chatsServer);
  const listeners = new Set<() => void>();
  const enqueueReaction = createQueues();
  /** Up to when the user has seen each conversation, for as long as the server says otherwise. */
  const seenUntil = new Map<string, number>();
  const pagesOnTheirWay = new Map<string, Promise<void>>();

  const listUnsent = () => unsentTexts.list(uid).filter(({ chat }) => chat.kind === 'friend');
  let state: ChatsState = {
    conversations: {},
    histories: {},
    unsentTexts: listUnsent(),
    deletedMessageUids: new Set(),
    wishes: {},
  };

  function change(changes: Partial<ChatsState>) {
    if (signal.aborted) return;
    state = { ...state, ...changes };
    for (const listener of listeners) listener();
  }
  function subscribe(listener: () => void) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  }
  function changeHistory(conversationUid: string, edit: (history: ChatHistory) => ChatHistory) {
    const history = state.histories[conversationUid] ?? emptyHistory;
    change({ histories: { ...state.histories, [conversationUid]: edit(history) } });
  }

  const withSeen = (conversation: Conversation): Conversation =>
    seenUntil.get(conversation.uid) === getActivityTime(conversation)
      ? { ...conversation, isRead: true }
      : conversation;

  function followConversations() {
    return listen(
      userCollection('conversations', uid),
      {},
      (snapshot) => {
        const byUid = Object.fromEntries(readConversations(snapshot).map((one) => [one.uid, withSeen(one)]));
        change({ conversations: replaceEqualDeep(state.conversations, byUid) });
      },
      (error) => logDocumentFailure('Conversations onSnapshot error.', error),
    );
  }

  async function readOlderPage(conversationUid: string) {
    const { messages, reachedOldest } = state.histories[conversationUid] ?? emptyHistory;
    const oldest = messages.at(-1);
    if (!oldest?.uid || reachedOldest) return;
    const page = await fetchOlderMessages(conversationUid, oldest);
    changeHistory(conversationUid, (history) => withOlderMessages(history, oldest, page));
  }

  const sender = createTextSender({
    uid,
    kind: 'friend',
    signal,
    async deliver({ clientToken, chat, text, momentUid = null, writtenAt }) {
      await server.sendChatMessageV2({
        msg: text,
        receiver_uid: chat.id,
        moment_uid: momentUid,
        client_token: clientToken,
      });
      const conversation = findConversationWith(state.conversations, chat.id);
      const isTakenBack = !unsentTexts.has(uid, clientToken);
      if (!conversation || isTakenBack) return;
      const sent = { clientToken, body: text, sender: uid, createdAt: writtenAt, reactions: [] };
      changeHistory(conversation.uid, (history) => withSentMessage(history, sent));
    },
  });

  /** Shows what the user wants while the server is told, one wish for a message after another. */
  async function react(
    { conversationUid, messageUid }: MessageId,
    emoji: string | null,
    tellServer: () => Promise<void>,
  ) {
    const wish = { emoji, createdAt: Date.now() };
    change({ wishes: { ...state.wishes, [messageUid]: wish } });
    try {
      await enqueueReaction(messageUid, () =>
        ensureDone(tellServer, async () => (await readEmojiOf(uid, conversationUid, messageUid)) === emoji),
      );
      const confirm = (message: ChatMessage) =>
        message.uid === messageUid ? withReaction(message, uid, wish) : message;
      changeHistory(conversationUid, (history) => ({ ...history, messages: history.messages.map(confirm) }));
    } finally {
      const { [messageUid]: lastWish, ...others } = state.wishes;
      if (lastWish === wish) change({ wishes: others });
    }
  }

  return {
    getState: () => state,
    subscribe,

    /** Follows the conversations, and sends what the last run left behind. */
    start() {
      const stops = [
        followConversations(),
        unsentTexts.subscribe(() => change({ unsentTexts: listUnsent() })),
      ];
      signal.addEventListener('abort', () => {
        for (const stop of stops) stop();
      });
      sender.resume();
    },

    /** Rejects when the server refuses the text; `unsentTexts.takeRefused` gives it back to the input. */
    sendText: ({ friendUid, text, momentUid }: NewText): Promise<void> =>
      sender.send({
        clientToken: randomUUID(),
        chat: { kind: 'friend', id: friendUid },
        text,
        momentUid,
        writtenAt: Date.now(),
      }),

    /** Whether the server has the conversation, whatever the phone knows of it. Rejects without a network. */
    async isListed(conversationUid: string) {
      const snapshot = await getDocs(userCollection('conversations', uid), { source: 'server' });
      return readConversations(snapshot).some((conversation) => conversation.uid === conversationUid);
    },

    /** Keeps the newest messages, and all older ones that are shown, as they are on the server. Returns the way to stop. */
    followMessages: (conversationUid: string) =>
      followMessages(
        conversationUid,
        { getMessages: () => state.histories[conversationUid]?.messages ?? [], subscribe },
        (newest) => changeHistory(conversationUid, (history) => withNewestMessages(history, newest)),
      ),

    /** Resolves when the next page is there; without a network it waits for one. */
    loadOlderMessages(conversationUid: string): Promise<void> {
      const page =
        pagesOnTheirWay.get(conversationUid) ??
        keepTrying(() => readOlderPage(conversationUid), signal).finally(() =>
          pagesOnTheirWay.delete(conversationUid),
        );
      pagesOnTheirWay.set(conversationUid, page);
      return page;
    },

    /** Shows at once; the server is told until it has heard. */
    markAsRead(conversationUid: string) {
      const conversation = state.conversations[conversationUid];
      if (!conversation) return;
      const seen = getActivityTime(conversation);
      seenUntil.set(conversationUid, seen);
      change({ conversations: { ...state.conversations, [conversationUid]: withSeen(conversation) } });
      const tellServer = async () => {
        const current = state.conversations[conversationUid];
        // What has come since then may be unread, and a late try would say otherwise.
        if (!current || getActivityTime(current) !== seen) return;
        await server.markAsRead({ conversation_uid: conversationUid }).catch((error) => {
          if (!(error instanceof ServerRefusal)) throw error;
        });
      };
      keepTrying(tellServer, signal);
    },

    /** Takes the place of the user's former reaction. Rejects when the server doesn't have it so. */
    addReaction: ({ conversationUid, messageUid }: MessageId, emoji: string) =>
      react({ conversationUid, messageUid }, emoji, () =>
        server.sendChatMessageReaction({
          conversation_id: conversationUid,
          message_id: messageUid,
          emoji,
        }),
      ),

    removeReaction: ({ conversationUid, messageUid }: MessageId, emoji: string) =>
      react({ conversationUid, messageUid }, null, () =>
        server.removeChatMessageReaction({
          conversation_id: conversationUid,
          message_id: messageUid,
          emoji,
        }),
      ),

    /** Takes an own message back from both. Rejects, and shows it again, when the server still has it. */
    async unsend({ conversationUid, messageUid }: MessageId) {
      const { deletedMessageUids, histories } = state;
      const message = histories[conversationUid]?.messages.find((one) => one.uid === messageUid);
      // The server has it, though its answer may have got lost.
      if (message?.clientToken) unsentTexts.remove(uid, message.clientToken);
      change({ deletedMessageUids: new Set(deletedMessageUids).add(messageUid) });
      try {
        await ensureDone(
          () => server.deleteChatMessage({ conversation_uid: conversationUid, message_uid: messageUid }),
          async () => !(await isAtServer(conversationUid, messageUid)),
        );
        changeHistory(conversationUid, (history) => withoutMessage(history, messageUid));
      } catch (error) {
        const others = [...state.deletedMessageUids].filter((other) => other !== messageUid);
        change({ deletedMessageUids: new Set(others) });
        throw error;
      }
    },

    report: ({ conversationUid, messageUid }: MessageId) =>
      server.reportMessage({ conversation_uid: conversationUid, message_uid: messageUid }),
  };
}
