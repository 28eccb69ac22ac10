import { ensureDone } from '../../../core/ensureDone';
import { keepTrying } from '../../../core/keepTrying';
import { createQueues } from '../../../native/createQueue';
import type { GroupMessage } from '../group';
import { activeReactions } from '../storage/mergeRules';
import type { ClientCore } from './core';

/** Null takes the reaction back. */
interface Wish {
  emoji: string | null;
}

/** One's own reactions show at once. They lie over what the server says until it says the same. */
export function createReactions({ uid, server, storage, sync, show, inBackground, signal }: ClientCore) {
  const wishes = new Map<string, Wish>();
  const enqueue = createQueues();

  async function react(wish: Wish, messageId: string, groupId: string) {
    const { emoji } = wish;
    const message = { group_id: groupId, message_id: messageId };
    const end = () => {
      // A later one has taken its place.
      if (wishes.get(messageId) !== wish) return;
      wishes.delete(messageId);
      inBackground(show([groupId]));
    };

    wishes.set(messageId, wish);
    inBackground(show([groupId]));
    try {
      await enqueue(messageId, () =>
        ensureDone(
          () =>
            server.groupChatOp(
              emoji ? { type: 'addReaction', ...message, emoji } : { type: 'removeReaction', ...message },
            ),
          () => sync.fetchUpdates().then(() => isKnown(wish, messageId)),
        ),
      );
    } catch (error) {
      end();
      throw error;
    }
    inBackground(fetchOwn(wish, messageId).then(end));
  }

  /** Whether the server has told of it. */
  async function isKnown({ emoji }: Wish, messageId: string) {
    const stored = await storage.findMessage(messageId);
    const own = activeReactions(stored?.reactions ?? []).find(({ userId }) => userId === uid);
    return (own?.emoji ?? null) === emoji;
  }

  async function fetchOwn(wish: Wish, messageId: string) {
    if (!(await isKnown(wish, messageId))) await keepTrying(sync.fetchUpdates, signal);
  }

  return {
    addReaction: (emoji: string, messageId: string, groupId: string) => react({ emoji }, messageId, groupId),
    removeReaction: (messageId: string, groupId: string) => react({ emoji: null }, messageId, groupId),

    withWish(message: GroupMessage): GroupMessage {
      const wish = wishes.get(message.id);
      if (!wish) return message;
      const { emoji } = wish;
      const others = message.reactions.filter(({ userId }) => userId !== uid);
      // It changes nothing of what is new or read: the server has not given it a time.
      const own = emoji ? [{ userId: uid, emoji, createdAt: message.sentAt, isPending: true }] : [];
      return { ...message, reactions: [...others, ...own] };
    },
  };
}
