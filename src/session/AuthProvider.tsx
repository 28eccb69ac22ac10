import { useQueryClient } from '@tanstack/react-query';
import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { logger } from '../core/logger';
import { userPreferences } from '../core/stores/userPreferences';
import { endTrace, startTrace } from '../core/traces';
import {
  type AuthUser,
  getCurrentUser,
  onAuthStateChanged,
  onUserChanged,
  updateProfile,
} from '../native/auth';
import { dismissKeyboard } from '../native/keyboard';
import { identifySentryUser } from '../telemetry/crashReporter';
import { setAnalyticsUserId } from '../telemetry/delivery';
import { logEmptyDisplayName } from '../telemetry/events/account';
import { dropPushToken } from './pushToken';
import { resolveSignIn } from './resolveSignIn';
import { forgetUser, signOut, welcomeUser } from './signOut';
import { cleanDeprecatedStorageKeys } from './storageCleanup';

export interface AuthState {
  /** Whether `loggedIn` is decided. */
  isAuthReady: boolean;
  /** Whether somebody is signed in and past onboarding. */
  loggedIn: boolean | undefined;
  authUser: AuthUser | null;
  authUserId: string | null;
  /** Of the phone number that is being verified. */
  verificationId: string | undefined;
  /** The login says so when somebody has finished signing in or up. */
  setLoggedIn: (loggedIn: boolean) => void;
  setVerificationId: (id: string | undefined) => void;
  signOut: () => Promise<void>;
}

/** What only rooms above this one can do; `app/` hands it in. */
export interface AccountData {
  /** Brings the home-screen widget out of its onboarding and up to date. */
  startWidget: () => Promise<void>;
  clearWidget: () => Promise<void>;
  clearGroupsDatabase: () => Promise<void>;
}

interface Props {
  accountData: AccountData;
  onReady: (loggedIn: boolean) => void;
  children: ReactNode;
}

const AuthContext = createContext<AuthState | null>(null);

export function AuthProvider({ accountData, onReady, children }: Props) {
  const queryClient = useQueryClient();
  const [loggedIn, setLoggedIn] = useState<boolean>();
  const [authUser, setAuthUser] = useState<AuthUser | null>(null);
  const [verificationId, setVerificationId] = useState<string>();
  const lastHandled = useRef<string>(undefined);

  useEffect(() => {
    async function handleSignedIn(user: AuthUser) {
      const handled = JSON.stringify(user);
      if (handled === lastHandled.current) return;
      lastHandled.current = handled;
      welcomeUser(user.uid);
      setAuthUser(user);
      setAnalyticsUserId(user.uid);
      identifySentryUser(user.uid);
      dismissKeyboard();
      cleanDeprecatedStorageKeys(user.uid).catch(logger.error);

      const signIn = await resolveSignIn(user);
      // Reading the user's record takes time, in which they can have signed out.
      if (getCurrentUser()?.uid !== user.uid) return;
      setLoggedIn((decided) => decided ?? signIn.loggedIn);
      if (!signIn.loggedIn) return;
      userPreferences.removePersistedOnboardingStep(user.uid);
      accountData.startWidget().catch(logger.error);
      if (signIn.missingName) {
        logEmptyDisplayName();
        await updateProfile({ displayName: signIn.missingName });
      }
    }

    function handleSignedOut() {
      // The next sign-in counts as a new one, even if it is the same user's.
      lastHandled.current = undefined;
      dropPushToken();
      setLoggedIn(false);
      setAnalyticsUserId(null);
      setAuthUser(null);
      forgetUser({ queryClient, ...accountData });
    }

    return onAuthStateChanged(async (user) => {
      startTrace('auth');
      if (user) await handleSignedIn(user).catch(logger.error);
      else handleSignedOut();
      endTrace('auth');
    });
  }, [queryClient, accountData]);

  useEffect(() => onUserChanged(setAuthUser), []);

  useLayoutEffect(() => {
    if (loggedIn !== undefined) onReady(loggedIn);
  }, [loggedIn, onReady]);

  const state = useMemo(
    () => ({
      isAuthReady: loggedIn !== undefined,
      loggedIn,
      authUser,
      authUserId: authUser?.uid ?? null,
      verificationId,
      setLoggedIn,
      setVerificationId,
      signOut: () => signOut({ queryClient, ...accountData }),
    }),
    [loggedIn, authUser, verificationId, queryClient, accountData],
  );
  return <AuthContext.Provider value={state}>{children}</AuthContext.Provider>;
}

export function useAuthState(): AuthState {
  const state = useContext(AuthContext);
  if (!state) throw new Error('useAuthState must be used within a AuthProvider');
  return state;
}
