/*
 * Serves the signed-in user's profile to the components below, from a query keyed by uid. The
 * query starts with the copy cached on the device and reads the document from the server; both
 * server reads and local edits are written back to that cache. An edit made before there is a
 * profile waits for a read and is applied to its result. The uid comes from the auth state, so
 * this has to be rendered inside `AuthProvider`.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { type Draft, produce } from 'immer';
import { createContext, type ReactNode, useCallback, useContext, useMemo } from 'react';
import { logger } from '../core/logger';
import { getUserByUid } from '../core/paths';
import { cache } from '../core/stores/cache';
import { endTrace, startTrace } from '../core/traces';
import { useAuthState } from './AuthProvider';
import type { CurrentUserProfile } from './currentUserProfile';

interface CurrentUserState {
  currentUser?: CurrentUserProfile;
  /** Edits the profile on this device; the caller tells the server. */
  mutateUser: (edit: (profile: Draft<CurrentUserProfile>) => void) => void;
  /** Reads the profile from the server again. */
  updateCurrentUser: () => Promise<void>;
}

const CurrentUserContext = createContext<CurrentUserState | null>(null);

/**
 * Without a uid, it matches the profile queries of all users.
 */
export const userProfileQueryKeyPrefix = () => ['profile'];
/**
 * In milliseconds.
 */
const UNTIL_NEXT_TRY = 10_000;

const getQueryKey = (uid: string | null) => [...userProfileQueryKeyPrefix(), uid];

/**
 * A copy that names another uid is ignored, and one that can't be read is logged; either way the
 * query starts without data.
 */
function getCachedProfile(uid: string) {
  try {
    const profile = cache.getCurrentUserProfile<CurrentUserProfile>(uid);
    return profile?.uid === uid ? profile : undefined;
  } catch (cause) {
    logger.error(new Error('Error retrieving userProfileQuery initialData', { cause }));
    return undefined;
  }
}

async function getUserDataFromServer(uid: string, signal: AbortSignal) {
  startTrace('load_firestore_user_v2');
  try {
    const snapshot = await getUserByUid<CurrentUserProfile>(uid, { source: 'server' });
    // A query function must not resolve to undefined, so a missing document becomes null.
    const profile = snapshot.data() ?? null;
    // Cancelling doesn't stop the read itself. This check keeps its late result from overwriting
    // an edit that `mutateUser` has cached.
    if (profile && !signal.aborted) cache.setCurrentUserProfile(uid, profile);
    return profile;
  } catch (cause) {
    throw new Error('Failed to load user data from server', { cause });
  } finally {
    endTrace('load_firestore_user_v2');
  }
}

export function CurrentUserProvider({ children }: { children: ReactNode }) {
  const { authUserId: uid } = useAuthState();
  const queryClient = useQueryClient();

  const { data: profile, refetch } = useQuery({
    queryKey: getQueryKey(uid),
    queryFn: ({ signal }) => getUserDataFromServer(uid as string, signal),
    initialData: () => (uid ? getCachedProfile(uid) : undefined),
    enabled: uid !== null,
    // A sign-in can succeed while documents can't be read, and the network tells of no change then.
    refetchInterval: ({ state }) => state.status === 'error' && UNTIL_NEXT_TRY,
  });

  const mutateUser = useCallback<CurrentUserState['mutateUser']>(
    (edit) => {
      if (!uid) return;
      const queryKey = getQueryKey(uid);
      const current = queryClient.getQueryData<CurrentUserProfile>(queryKey);
      if (!current) {
        // The profile is still on its way: the edit joins the read that brings it.
        const queryFn = ({ signal }: { signal: AbortSignal }) => getUserDataFromServer(uid, signal);
        // With a profile there, the second call finds it in the query data and takes the path
        // below. If the read fails or finds no document, the edit is dropped.
        queryClient
          .fetchQuery({ queryKey, queryFn })
          .then((profile) => profile && mutateUser(edit), logger.error);
        return;
      }
      // A read that began before the edit would bring the old value back.
      queryClient.cancelQueries({ queryKey });
      // Leaves `current` untouched and returns a new object if something changed, by which the
      // readers notice the edit.
      const edited = produce(current, edit);
      queryClient.setQueryData(queryKey, edited);
      cache.setCurrentUserProfile(uid, edited);
    },
    [uid, queryClient],
  );

  // `refetch` resolves even when the read fails, so callers don't learn of a failure from a
  // rejection.
  const updateCurrentUser = useCallback(async () => {
    await refetch();
  }, [refetch]);

  // Signed out, still loading and no document all come out as undefined.
  const currentUser = (uid && profile) || undefined;
  const state = useMemo(
    () => ({ currentUser, mutateUser, updateCurrentUser }),
    [currentUser, mutateUser, updateCurrentUser],
  );
  return <CurrentUserContext.Provider value={state}>{children}</CurrentUserContext.Provider>;
}

export function useCurrentUser(): CurrentUserState {
  const state = useContext(CurrentUserContext);
  if (!state) throw new Error('useCurrentUserState must be used within a CurrentUserProvider');
  return state;
}
