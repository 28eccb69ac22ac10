import { isRefusal, repeatable } from '../../core/ensureDone';
import { androidSignupRecaptchaEnabled } from '../../core/remoteConfig/values';
import { ServerRefusal } from '../../core/serverFunction';
import { signInWithCustomToken, signInWithEmailAndPassword } from '../../native/auth';
import { RecaptchaAction } from '../../native/recaptcha';
import { guardedFunction } from '../../session/guardedFunction';
import * as contract from '../contract';
import { validateEmailAddress } from './validateEmailAddress';

const createAccountWithEmailPassword = guardedFunction(
  'createAccountWithEmailPassword',
  contract.createAccountWithEmailPassword,
  { action: RecaptchaAction.SIGNUP, isEnabled: androidSignupRecaptchaEnabled },
);

const ACCOUNT_EXISTS = 600;

/** The address has an account already, into which this password doesn't lead. */
export class AccountExists extends Error {
  constructor(cause: unknown) {
    super('There is an account with this address.', { cause });
  }
}

/** Addresses for which this phone asked for an account and never heard that it got one. */
const unanswered = new Set<string>();
const toKey = (email: string) => email.trim().toLowerCase();

/** Whether the account that has this address may be the one that was asked for here. */
export const mayBeOwnAccount = (email: string) => unanswered.has(toKey(email));

interface Page {
  /** Names the page in the log. */
  tag: string;
  /** Whoever asked has left: from then on nobody is signed in. */
  isOver: () => boolean;
}

/** The token with which to sign in; none when the address has an account already, perhaps since an answer got lost. */
async function createAccount(email: string, password: string, { tag, isOver }: Page) {
  const create = repeatable({
    call: () => createAccountWithEmailPassword({ email, password }, { context: 'signup', tag }),
    look: async () => {
      await validateEmailAddress({ email, operation: 'sign_in' });
      return { token: undefined };
    },
    isOver,
  });
  try {
    return (await create()).token;
  } catch (error) {
    if (error instanceof ServerRefusal && error.status === ACCOUNT_EXISTS) return undefined;
    throw error;
  }
}

/** Makes an account and signs in to it, also when it was made by a try whose answer got lost. */
export async function createAccountWithEmail(email: string, password: string, page: Page): Promise<void> {
  unanswered.add(toKey(email));
  const token = await createAccount(email, password, page);
  if (page.isOver()) return;
  if (token) await signInWithCustomToken(token);
  else {
    await signInWithEmailAndPassword(email, password).catch((cause) => {
      throw isRefusal(cause) ? new AccountExists(cause) : cause;
    });
  }
  unanswered.delete(toKey(email));
}
