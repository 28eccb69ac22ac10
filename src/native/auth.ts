import type { FirebaseAuthTypes } from '@react-native-firebase/auth';
import * as firebase from '@react-native-firebase/auth';
import type { AuthUser, PhoneConfirmation } from './authTypes';

export type { AuthUser, PhoneConfirmation } from './authTypes';

const auth = () => firebase.getAuth();

const toAuthUser = (user: FirebaseAuthTypes.User | null): AuthUser | null =>
  user && {
    uid: user.uid,
    displayName: user.displayName,
    email: user.email,
    emailVerified: user.emailVerified,
    phoneNumber: user.phoneNumber,
    providerIds: user.providerData.map(({ providerId }) => providerId),
    creationTime: user.metadata.creationTime,
    lastSignInTime: user.metadata.lastSignInTime,
  };

function signedInUser(): FirebaseAuthTypes.User {
  const user = auth().currentUser;
  if (!user) throw Object.assign(new Error('Nobody is signed in.'), { code: 'auth/no-current-user' });
  return user;
}

export const getCurrentUser = () => toAuthUser(auth().currentUser);

/** Reports sign-ins and sign-outs; the first report comes once the stored session is restored. */
export const onAuthStateChanged = (listener: (user: AuthUser | null) => void) =>
  firebase.onAuthStateChanged(auth(), (user) => listener(toAuthUser(user)));

/** Reports every change of the user as well: profile, address, number. */
export const onUserChanged = (listener: (user: AuthUser | null) => void) =>
  auth().onUserChanged((user: FirebaseAuthTypes.User | null) => listener(toAuthUser(user)));

export async function signInWithCustomToken(token: string): Promise<void> {
  await firebase.signInWithCustomToken(auth(), token);
}

export async function signInWithEmailAndPassword(email: string, password: string): Promise<void> {
  await firebase.signInWithEmailAndPassword(auth(), email, password);
}

/** Proves that it is still the signed-in user who holds the phone. */
export async function reauthenticate(password: string): Promise<void> {
  const user = signedInUser();
  const credential = firebase.EmailAuthProvider.credential(user.email ?? '', password);
  await firebase.reauthenticateWithCredential(user, credential);
}

export async function signInWithPhoneNumber(phone: string, forceResend = false): Promise<PhoneConfirmation> {
  const confirmation = await auth().signInWithPhoneNumber(phone, forceResend);
  return {
    verificationId: confirmation.verificationId,
    async confirm(code) {
      await confirmation.confirm(code);
    },
  };
}

/**
 * Has a code sent that proves a number, and signs nobody in. Answers the id by which the code is known, or null
 * once Google has proved the number without one.
 */
export const sendPhoneCode = (phone: string) =>
  new Promise<string | null>((resolve, reject) => {
    const sending = firebase.verifyPhoneNumber(auth(), phone, true);
    // The sending's own promise waits until the phone gives up reading the message by itself.
    sending.on(
      'state_changed',
      ({ state, verificationId }) =>
        state !== 'error' && resolve(state === 'verified' ? null : verificationId),
      reject,
    );
  });

/** Gives the signed-in user a new number, proved by a code or, without an id, by Google; the session stays. */
export async function updatePhoneNumber(verificationId: string | null, code: string): Promise<void> {
  // For a credential without an id the package takes Google's own, which never leaves its native half.
  const credential = firebase.PhoneAuthProvider.credential(verificationId as string, code);
  await firebase.updatePhoneNumber(signedInUser(), credential);
}

export const updateProfile = (profile: { displayName: string }) =>
  firebase.updateProfile(signedInUser(), profile);

export const sendEmailVerification = () => firebase.sendEmailVerification(signedInUser());

export const reloadUser = () => firebase.reload(signedInUser());

export const getIdToken = (forceRefresh = false) => firebase.getIdToken(signedInUser(), forceRefresh);

export const signOut = () => firebase.signOut(auth());
