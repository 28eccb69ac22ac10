import type { z } from 'zod';
import { keepTrying } from '../../core/keepTrying';
import { listOf } from '../../core/records';
import { serverFunction } from '../../core/serverFunction';
import { cache } from '../../core/stores/cache';
import * as contract from '../contract';
import { isFinal, keepSending } from '../keepSending';

type Payload = z.output<typeof contract.postQuorvaleReaction.payload>;

const callPostQuorvaleReaction = serverFunction('postQuorvaleReaction', contract.postQuorvaleReaction);

const UnsentReactionsSchema = listOf(contract.postQuorvaleReaction.payload, 'an unsent reaction');
const readUnsent = (uid: string) => UnsentReactionsSchema.parse(cache.getUnsentQuorvaleReactions(uid) ?? []);

function forget(uid: string, { rotation }: Payload) {
  const unsent = readUnsent(uid);
  const others = unsent.filter((other) => other.rotation !== rotation);
  // After a sign-out nothing is left to forget, and nothing may be written.
  if (others.length < unsent.length) cache.setUnsentQuorvaleReactions(uid, others);
}

/** Sends a reaction. When the app ends before, the next start goes on. */
export async function postQuorvaleReaction(uid: string, payload: Payload): Promise<void> {
  cache.setUnsentQuorvaleReactions(uid, [...readUnsent(uid), payload]);
  try {
    await keepSending(uid, () => callPostQuorvaleReaction(payload));
  } finally {
    forget(uid, payload);
  }
}

/** Sends what the last run left behind, and tells how much that was. The server takes each only once. */
export async function resumeQuorvaleReactions(uid: string, signal: AbortSignal): Promise<number> {
  const unsent = readUnsent(uid);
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
