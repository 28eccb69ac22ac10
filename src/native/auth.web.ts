import type { AuthUser, PhoneConfirmation } from './authTypes';
import { BackendError, callBackend } from './browser/backend';
import { readStored, writeStored } from './browser/stored';

export type { AuthUser, PhoneConfirmation } from './authTypes';

type Session = { user: AuthUser; idToken: string; expiresAt: number; refreshToken: string };
type Listener = (user: AuthUser | null) => void;

const STORAGE_KEY = 'brivet.session';
const RENEW_BEFORE_END_MS = 60_000;

let session = readStored<Session>(STORAGE_KEY);
let renewal: Promise<string> | undefined;
const authStateListeners = new Set<Listener>();
const userListeners = new Set<Listener>();

function keepSession(next: Session | null) {
  const before = JSON.stringify(getCurrentUser());
  session = next;
  writeStored(STORAGE_KEY, next);
  if (JSON.stringify(getCurrentUser()) !== before) report(userListeners);
}

function report(listeners: Set<Listener>) {
  for (const listener of [...listeners]) listener(getCurrentUser());
}

function subscribe(listeners: Set<Listener>, listener: Listener) {
  const subscription: Listener = (user) => listener(user);
  listeners.add(subscription);
  queueMicrotask(() => listeners.has(subscription) && subscription(getCurrentUser()));
  return () => {
    listeners.delete(subscription);
  };
}

async function call<T>(operation: string, body: object = {}, token?: string): Promise<T> {
  try {
    return await callBackend<T>(`/auth/${operation}`, { body, token });
  } catch (error) {
    if (error instanceof BackendError) throw error;
    throw authError('auth/network-request-failed', "The backend doesn't answer.", error);
  }
}

const authError = (code: string, message: string, cause?: unknown) =>
  Object.assign(new Error(message, { cause }), { code });

async function signIn(operation: string, proof: object) {
  const next = await call<Session>(operation, proof);
  // One that is under way brings a token of whoever was here before.
  renewal = undefined;
  keepSession(next);
  report(authStateListeners);
}

export const getCurrentUser = (): AuthUser | null => session?.user ?? null;

/** Reports sign-ins and sign-outs; the first report comes once the stored session is restored. */
export const onAuthStateChanged = (listener: Listener) => subscribe(authStateListeners, listener);

/** Reports every change of the user as well: profile, address, number. */
export const onUserChanged = (listener: Listener) => subscribe(userListeners, listener);

export const signInWithCustomToken = (token: string): Promise<void> =>
  signIn('signInWithCustomToken', { token });

export const signInWithEmailAndPassword = (email: string, password: string): Promise<void> =>
  signIn('signInWithPassword', { email, password });

/** Has a code sent that proves a number, and signs nobody in. Answers the id by which the code is known. */
export const sendPhoneCode = async (phone: string) =>
  (await call<{ verificationId: string }>('sendPhoneCode', { phone })).verificationId;

/** Proves that it is still the signed-in user who holds the phone. */
export async function reauthenticate(password: string): Promise<void> {
  const proved = await call<Session>('signInWithPassword', { email: session?.user.email ?? '', password });
  // From then on its token tells that they have just signed in.
  if (session?.user.uid === proved.user.uid) keepSession(proved);
}

export async function signInWithPhoneNumber(phone: string, _forceResend = false): Promise<PhoneConfirmation> {
  const verificationId = await sendPhoneCode(phone);
  return { verificationId, confirm: (code) => signIn('signInWithPhoneCode', { verificationId, code }) };
}

/** Gives the signed-in user a new number, proved by a code; the session stays. */
export const updatePhoneNumber = (verificationId: string | null, code: string): Promise<void> =>
  changeUser('updatePhoneNumber', { verificationId, code });

export const updateProfile = (profile: { displayName: string }): Promise<void> =>
  changeUser('updateProfile', profile);

export const reloadUser = (): Promise<void> => changeUser('getUser');

export async function sendEmailVerification(): Promise<void> {
  await call('sendEmailVerification', {}, await getIdToken());
}

async function changeUser(operation: string, change?: object) {
  const user = await call<AuthUser>(operation, change, await getIdToken());
  if (session?.user.uid === user.uid) keepSession({ ...session, user });
}

export async function getIdToken(forceRefresh = false): Promise<string> {
  if (!session) throw authError('auth/no-current-user', 'Nobody is signed in.');
  if (!forceRefresh && Date.now() < session.expiresAt - RENEW_BEFORE_END_MS) return session.idToken;
  renewal ??= renewSession(session).finally(() => {
    renewal = undefined;
  });
  return renewal;
}

async function renewSession({ refreshToken }: Session): Promise<string> {
  const isCurrent = () => session?.refreshToken === refreshToken;
  try {
    const renewed = await call<Session>('refresh', { refreshToken });
    if (isCurrent()) keepSession(renewed);
    return renewed.idToken;
  } catch (error) {
    if (error instanceof BackendError && error.status === 401 && isCurrent()) await signOut();
    throw error;
  }
}

export async function signOut(): Promise<void> {
  if (!session) return;
  keepSession(null);
  report(authStateListeners);
}
