import { onlineManager } from '@tanstack/react-query';
import { randomUUID } from 'expo-crypto';
import { z } from 'zod';
import { isRefusal, repeatable } from '../../core/ensureDone';
import { keepTrying } from '../../core/keepTrying';
import { logger } from '../../core/logger';
import { reactionsCollection } from '../../core/paths';
import { serverFunction } from '../../core/serverFunction';
import { createUnsentList } from '../../core/stores/unsentList';
import { getCurrentUser } from '../../native/auth';
import { createQueues } from '../../native/createQueue';
import { getDocs, query, where } from '../../native/documents';
import * as contract from '../contract';

const reactToMoment = serverFunction('reactToMoment', contract.reactToMoment);

const UnsentReactionSchema = z.object({
  id: z.string(),
  momentUid: z.string(),
  /** Who sent the moment. */
  ownerUid: z.string(),
  emoji: z.string(),
  intensity: z.number(),
  /** When the server was last asked to take it, in milliseconds. From then on it may have it. */
  sentAt: z.number().optional(),
});
type UnsentReaction = z.output<typeof UnsentReactionSchema>;

export const unsentReactions = createUnsentList('photoReactions', UnsentReactionSchema);

export type ReactionSender = ReturnType<typeof createReactionSender>;

/**
 * Sends emojis for photos until the server has them or refuses them; the next start goes on with what is left. The
 * server would take the same one twice, so whenever an answer got lost, it is looked for there before it is sent again.
 */
export function createReactionSender(uid: string, signal: AbortSignal) {
  const enqueueForMoment = createQueues();
  const momentsInCall = new Set<string>();
  /** What the server has from here, so that the same emoji sent twice is two reactions. */
  const arrived: UnsentReaction[] = [];

  async function sendNow({ id, momentUid, ownerUid, emoji, intensity }: UnsentReaction) {
    unsentReactions.change(uid, (list) =>
      list.map((unsent) => (unsent.id === id ? { ...unsent, sentAt: Date.now() } : unsent)),
    );
    momentsInCall.add(momentUid);
    try {
      await reactToMoment({ moment_uid: momentUid, owner_uid: ownerUid, reaction: emoji, intensity });
    } finally {
      momentsInCall.delete(momentUid);
    }
  }

  const isOver = () => signal.aborted || getCurrentUser()?.uid !== uid;

  const deliver = (reaction: UnsentReaction) =>
    enqueueForMoment(reaction.momentUid, async () => {
      const send = repeatable({
        call: () => sendNow(reaction),
        look: async () => (await countAtServer(uid, reaction)) > arrived.filter(isSameAs(reaction)).length,
        isOver,
        mayBeDone: reaction.sentAt !== undefined,
      });
      await keepTrying(async () => {
        const isWaiting = unsentReactions.read(uid).some(({ id }) => id === reaction.id);
        if (!isWaiting) return;
        if (!onlineManager.isOnline()) throw new Error('There is no network.');
        try {
          await send();
          arrived.push(reaction);
        } catch (cause) {
          // Whoever has been signed out is refused everything, and may come back.
          if (!isRefusal(cause) || isOver()) throw cause;
          logger.error(new Error('A reaction was refused', { cause }));
        }
      }, signal);
      if (!signal.aborted) unsentReactions.change(uid, (list) => list.filter(({ id }) => id !== reaction.id));
    });

  return {
    send(reaction: Omit<UnsentReaction, 'id' | 'sentAt'>) {
      const unsent = { ...reaction, id: randomUUID() };
      unsentReactions.change(uid, (list) => [...list, unsent]);
      deliver(unsent);
    },

    /** Whether the server is being asked to take one for this moment. */
    isSending: (momentUid: string) => momentsInCall.has(momentUid),

    resume: () => unsentReactions.read(uid).forEach(deliver),
  };
}

const isSameAs =
  ({ momentUid, emoji, intensity }: UnsentReaction) =>
  (other: UnsentReaction) =>
    other.momentUid === momentUid && other.emoji === emoji && other.intensity === intensity;

interface ReactionDocument {
  string: string;
  intensity?: number;
}

async function countAtServer(uid: string, { momentUid, emoji, intensity }: UnsentReaction) {
  const own = query(reactionsCollection<ReactionDocument>(momentUid), where('user', '==', uid));
  const { docs } = await getDocs(own, { source: 'server' });
  return docs.filter((reaction) => {
    const { string, intensity: stored = 0 } = reaction.data();
    return string === emoji && stored === intensity;
  }).length;
}
