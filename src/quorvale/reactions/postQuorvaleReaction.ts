import type { z } from 'zod';
import { isRefusal } from '../../core/ensureDone';
import { keepTrying } from '../../core/keepTrying';
import { logger } from '../../core/logger';
import { serverFunction } from '../../core/serverFunction';
import { createUnsentList } from '../../core/stores/unsentList';
import { getCurrentUser } from '../../native/auth';
import * as contract from '../contract';

type Payload = z.output<typeof contract.postQuorvaleReaction.payload>;

const callPostQuorvaleReaction = serverFunction('postQuorvaleReaction', contract.postQuorvaleReaction);

export const unsentReactions = createUnsentList('reactions', contract.postQuorvaleReaction.payload);

const isSame = (payload: Payload) => (other: Payload) => other.rotation === payload.rotation;

/**
 * Sends a reaction until the server has it, and rejects when it refuses. Otherwise it stays in the list: the next
 * start goes on with it, and so does its owner's next sign-in, if it was the server that ended the session. Tells
 * whether it was sent.
 */
async function send(uid: string, payload: Payload, signal: AbortSignal): Promise<boolean> {
  let refusal: unknown;
  const isSettled = await keepTrying(async () => {
    const isWaiting = unsentReactions.read(uid).some(isSame(payload));
    if (!isWaiting || getCurrentUser()?.uid !== uid) return false;
    await callPostQuorvaleReaction(payload).catch((error) => {
      if (!isRefusal(error)) throw error;
      refusal = error;
    });
    return true;
  }, signal);
  if (!isSettled) return false;
  unsentReactions.change(uid, (reactions) => reactions.filter((other) => !isSame(payload)(other)));
  if (refusal) throw refusal;
  return true;
}

export function postQuorvaleReaction(uid: string, payload: Payload): Promise<boolean> {
  unsentReactions.change(uid, (reactions) => [...reactions, payload]);
  return send(uid, payload, new AbortController().signal);
}

/** Sends what the last run left behind, and tells how much that was. The server takes each only once. */
export async function resumeQuorvaleReactions(uid: string, signal: AbortSignal): Promise<number> {
  const unsent = unsentReactions.read(uid);
  for (const payload of unsent) {
    await send(uid, payload, signal).catch((error) => logger.warn(`A reaction was refused: ${error}`));
  }
  return unsent.length;
}
