import { isRefusal } from '../core/ensureDone';
import { keepTrying } from '../core/keepTrying';
import { logger } from '../core/logger';
import { createQueues } from '../native/createQueue';
import { type Chat, type UnsentText, unsentTexts } from './unsentTexts';

interface Options {
  uid: string;
  kind: Chat['kind'];
  /** Resolves when the server's own copy has arrived here, so that the text never leaves the screen. */
  deliver: (text: UnsentText) => Promise<void>;
  /** Aborted when the user leaves: from then on nothing goes out in their name. */
  signal: AbortSignal;
}

/**
 * Sends what somebody writes until the server has it or refuses it: a lost network only delays a text. The texts
 * of one chat go out one after another, so that they arrive in the order in which they were written.
 *
 *     const sender = createTextSender({ uid, kind: 'friend', deliver, signal });
 *     sender.resume(); // what the last run left behind
 *     sender.send({ clientToken, chat: { kind: 'friend', id: friendUid }, text, writtenAt: Date.now() });
 */
export function createTextSender({ uid, kind, deliver, signal }: Options) {
  const enqueueInChat = createQueues();

  const enqueue = (text: UnsentText) => enqueueInChat(text.chat.id, () => sendNow(text));

  async function sendNow(text: UnsentText) {
    const outcome = await keepTrying(async () => {
      // Taken back, or given up.
      if (!unsentTexts.has(uid, text.clientToken)) return { refusal: undefined };
      try {
        await deliver(text);
        return { refusal: undefined };
      } catch (error) {
        if (isRefusal(error)) return { refusal: error };
        logger.warn(`A text waits to be sent: ${error}`);
        throw error;
      }
    }, signal);
    if (!outcome) return;
    if (!outcome.refusal) return unsentTexts.remove(uid, text.clientToken);
    unsentTexts.markRefused(uid, text.clientToken);
    throw outcome.refusal;
  }

  return {
    /** Resolves when the text has arrived; rejects when it was refused, and `takeRefused` gives it back. */
    send(text: UnsentText): Promise<void> {
      unsentTexts.add(uid, text);
      return enqueue(text);
    },

    resume() {
      for (const text of unsentTexts.list(uid)) {
        if (text.chat.kind === kind && !text.isRefused) enqueue(text).catch(logger.error);
      }
    },
  };
}
