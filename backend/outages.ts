import { setTimeout } from 'node:timers/promises';
import { Refusal } from './refusal';

/** What goes wrong with a server function until it is mended. */
interface Outage {
  /** Waits first. */
  delayMs?: number;
  /** Does nothing and says so. */
  fails?: boolean;
  /** Answers this in place of doing it. */
  refusal?: { status: number; errors: string[] };
  /** Does it, but the phone never hears so. */
  losesAnswer?: boolean;
  /** Cuts the phone off while it is still busy, and does it only this much later. */
  finishesLateMs?: number;
}

/** As long as a phone takes to lose its connection. */
const CUT_OFF_AFTER_MS = 200;

/**
 * Bad days for tests. They can only be had by who holds the backend itself:
 *
 *     const mend = backend().outages.start('postMomentV2', { losesAnswer: true });
 */
export function createOutages() {
  const outages = new Map<string, Outage>();
  return {
    start(functionName: string, outage: Outage) {
      outages.set(functionName, outage);
      return () => void outages.delete(functionName);
    },

    /** Runs a function as well as the day allows. */
    async run<Answer>(functionName: string, answer: () => Promise<Answer>) {
      const { delayMs, fails, refusal, losesAnswer, finishesLateMs } = outages.get(functionName) ?? {};
      if (delayMs) await setTimeout(delayMs);
      if (fails) throw new Refusal(503, 'UNAVAILABLE', `${functionName} is out of order.`);
      if (refusal) return refusal;
      const lost = new Refusal(504, 'DEADLINE_EXCEEDED', `The answer of ${functionName} got lost.`);
      if (finishesLateMs) {
        await setTimeout(CUT_OFF_AFTER_MS);
        // Nobody is left to hear how it ends.
        setTimeout(finishesLateMs)
          .then(answer)
          .catch(() => {});
        throw lost;
      }
      const answered = await answer();
      if (losesAnswer) throw lost;
      return answered;
    },
  };
}
