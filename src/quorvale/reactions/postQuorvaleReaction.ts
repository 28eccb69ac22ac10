import type { z } from 'zod';
import { keepTrying } from '../../core/keepTrying';
import { serverFunction } from '../../core/serverFunction';
import { createUnsentList } from '../../core/stores/unsentList';
import * as contract from '../contract';
import { isFinal, keepSending } from '../keepSending';

type Payload = z.output<typeof contract.postQuorvaleReaction.payload>;

const callPostQuorvaleReaction = serverFunction('postQuorvaleReaction', contract.postQuorvaleReaction);

export const unsentReactions = createUnsentList('reactions', contract.postQuorvaleReaction.payload);

const forget = (uid: string, { rotation }: Payload) =>
  unsentReactions.change(uid, (reactions) => reactions.filter((other) => other.rotation !== rotation));

/** Sends a reaction. When the app ends before, the next start goes on. */
export async function postQuorvaleReaction(uid: string, payload: Payload): Promise<void> {
  unsentReactions.change(uid, (reactions) => [...reactions, payload]);
  try {
    await keepSending(uid, () => callPostQuorvaleReaction(payload));
  } finally {
    forget(uid, payload);
  }
}

/** Sends what the last run left behind, and tells how much that was. The server takes each only once. */
export async function resumeQuorvaleReactions(uid: string, signal: AbortSignal): Promise<number> {
  const unsent = unsentReactions.read(uid);
  for (const payload of unsent) {
    const send = () =>
      callPostQuorvaleReaction(payload).catch((error) => {
        if (!isFinal(error)) throw error;
      });
    await keepTrying(send, signal);
    if (signal.aborted) break;
    forget(uid, payload);
  }
  return unsent.length;
}
