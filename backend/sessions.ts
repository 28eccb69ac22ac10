import { randomBytes } from 'node:crypto';
import jwt from 'jsonwebtoken';
import { z } from 'zod';
import type { AuthUser } from '../src/native/authTypes';
import type { Account, Accounts } from './accounts';
import type { DocumentStore } from './documents/store';
import { privateRecords } from './privateRecords';
import { Refusal } from './refusal';

/** What a token is good for; one made for one purpose is refused for every other. */
type Purpose = 'session' | 'refresh' | 'signIn' | 'verifyEmail' | 'resetPassword';

const LIFETIME_SECONDS: Record<Purpose, number> = {
  session: 3600,
  refresh: 365 * 24 * 3600,
  signIn: 3600,
  verifyEmail: 24 * 3600,
  resetPassword: 3600,
};

const ClaimsSchema = z.object({
  sub: z.string(),
  key: z.string(),
  /** When the session began, in milliseconds. A token that no sign-in stands behind has none. */
  signedInAt: z.number().default(0),
});

export type Sessions = ReturnType<typeof createSessions>;

export function createSessions(documents: DocumentStore, accounts: Accounts) {
  const secrets = privateRecords<{ text: string }>(documents, 'secrets');

  function secret() {
    if (!secrets.get('tokens')) secrets.set('tokens', { text: randomBytes(32).toString('hex') });
    return secrets.get('tokens')?.text as string;
  }

  function createToken(purpose: Purpose, uid: string, signedInAt?: number): string {
    const key = accounts.get(uid)?.sessionKey;
    const options = { subject: uid, audience: purpose, expiresIn: LIFETIME_SECONDS[purpose] };
    return jwt.sign({ key, signedInAt }, secret(), { algorithm: 'HS256', ...options });
  }

  /** What a token says, unless it is forged, expired or withdrawn. */
  function readToken(purpose: Purpose, token: string) {
    try {
      const claims = jwt.verify(token, secret(), { algorithms: ['HS256'], audience: purpose });
      const { sub: uid, key, signedInAt } = ClaimsSchema.parse(claims);
      return accounts.get(uid)?.sessionKey === key ? { uid, signedInAt } : undefined;
    } catch {
      return undefined;
    }
  }

  /** The account that a token was made for. */
  const uidOfToken = (purpose: Purpose, token: string) => readToken(purpose, token)?.uid;

  function describe(uid: string, signedInAt: number) {
    return {
      user: toAuthUser(uid, accounts.get(uid) as Account),
      idToken: createToken('session', uid, signedInAt),
      expiresAt: Date.now() + LIFETIME_SECONDS.session * 1000,
      refreshToken: createToken('refresh', uid, signedInAt),
    };
  }

  return {
    createToken,
    readToken,
    uidOfToken,

    /** Tells once when the session of a token has ended: with a new password, or with the account. */
    onEnd(token: string, end: () => void) {
      const uid = uidOfToken('session', token);
      const stop = accounts.onChange((changed) => {
        if (changed !== uid || uidOfToken('session', token)) return;
        stop();
        end();
      });
      return stop;
    },

    start(uid: string) {
      accounts.update(uid, { lastSignInAt: new Date().toISOString() });
      return describe(uid, Date.now());
    },

    renew(refreshToken: string) {
      const session = readToken('refresh', refreshToken);
      if (session) return describe(session.uid, session.signedInAt);
      throw new Refusal(401, 'auth/user-token-expired', 'This session has ended. Sign in again.');
    },
  };
}

export const toAuthUser = (uid: string, account: Account): AuthUser => ({
  uid,
  displayName: account.displayName ?? null,
  email: account.email ?? null,
  emailVerified: account.emailVerified,
  phoneNumber: account.phone ?? null,
  providerIds: [...(account.passwordHash ? ['password'] : []), ...(account.phone ? ['phone'] : [])],
  creationTime: account.createdAt,
  lastSignInTime: account.lastSignInAt,
});
