import { randomBytes, randomUUID } from 'node:crypto';
import type { DocumentStore } from './documents/store';
import { privateRecords } from './privateRecords';

export interface Account {
  email?: string;
  emailVerified: boolean;
  passwordHash?: string;
  phone?: string;
  displayName?: string;
  createdAt: string;
  lastSignInAt: string;
  /** Part of every token and mailed link; a new key ends all sessions and spends all links. */
  sessionKey: string;
}

export type Accounts = ReturnType<typeof createAccounts>;

const normalizeEmail = (email: string) => email.trim().toLowerCase();

/** Who can sign in, and how. What others see of a person is the document `users/{uid}`. */
export function createAccounts(documents: DocumentStore) {
  const records = privateRecords<Account>(documents, 'accounts');

  const uidWhere = (matches: (account: Account) => boolean) =>
    records.list().find(({ data }) => matches(data))?.id;

  return {
    get: records.get,
    update: records.update,

    uidOfEmail: (email: string) => uidWhere((account) => account.email === normalizeEmail(email)),
    uidOfPhone: (phone: string) => uidWhere((account) => account.phone === phone),

    /** The account is temporary until its owner has given a name. */
    create({ uid = createUid(), email, ...proof }: Partial<Account> & { uid?: string }): string {
      const now = new Date().toISOString();
      records.set(uid, {
        emailVerified: false,
        createdAt: now,
        lastSignInAt: now,
        sessionKey: randomUUID(),
        ...proof,
        email: email && normalizeEmail(email),
      });
      documents.set(`users/${uid}`, { uid, first_name: '', last_name: '', phone: proof.phone, temp: true });
      return uid;
    },

    setEmail(uid: string, email: string) {
      const isNew = records.get(uid)?.email !== normalizeEmail(email);
      if (isNew) records.update(uid, { email: normalizeEmail(email), emailVerified: false });
    },

    /** Ends all sessions. */
    changePassword: (uid: string, passwordHash: string) =>
      records.update(uid, { passwordHash, sessionKey: randomUUID() }),

    setPhone(uid: string, phone: string) {
      records.update(uid, { phone });
      documents.update(`users/${uid}`, { phone });
    },

    delete: records.delete,
    onChange: records.onChange,
  };
}

const createUid = () => randomBytes(21).toString('base64url').replace(/[-_]/g, 'x');
