import { randomInt } from 'node:crypto';
import type { DocumentStore } from './documents/store';
import type { Outbox } from './outbox';
import { privateRecords } from './privateRecords';

interface PhoneCode {
  code: string;
  expiresAt: number;
  failures: number;
}

const LIFETIME_MS = 10 * 60 * 1000;
const MOST_FAILURES = 5;

/** One valid code for each number and purpose: "signIn", or the uid of who takes the number over. */
export function createPhoneCodes(documents: DocumentStore, outbox: Outbox) {
  const records = privateRecords<PhoneCode>(documents, 'phoneCodes');

  return {
    send(phone: string, purpose = 'signIn') {
      const code = String(randomInt(1_000_000)).padStart(6, '0');
      records.set(`${phone} ${purpose}`, { code, expiresAt: Date.now() + LIFETIME_MS, failures: 0 });
      outbox.add({ kind: 'text message', to: phone, text: `${code} is your Brivet code.`, code });
    },

    /** A right code is used up by this; so is one that was guessed at too often. */
    check(phone: string, code: string, purpose = 'signIn'): 'right' | 'wrong' | 'expired' {
      const key = `${phone} ${purpose}`;
      const sent = records.get(key);
      if (!sent || sent.expiresAt < Date.now() || sent.failures >= MOST_FAILURES) return 'expired';
      if (sent.code !== code) {
        records.update(key, { failures: sent.failures + 1 });
        return 'wrong';
      }
      records.delete(key);
      return 'right';
    },
  };
}
