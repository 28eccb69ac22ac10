import {
  type Dispatch,
  type ReactNode,
  type SetStateAction,
  useCallback,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { createContextWithSelector } from '../core/createContextWithSelector';
import { logger } from '../core/logger';
import { MMKVStorage, migrateFriendsToMMKV } from '../core/MMKVStorage';
import { sharedStorage } from '../native/sharedStorage';
import { safeParseUsers } from '../people/checkUsers';
import { loadFriendProfiles } from '../people/loadFriendProfiles';
import type { User } from '../people/users';
import { useAuthState } from '../session/AuthProvider';
import {
  setFriendsCount,
  setIncomingFriendRequestsCount,
  setOutgoingFriendRequestsCount,
} from '../telemetry/userProperties';
import { WIDGET_SHARED_STORAGE_KEYS } from '../widget/widgetBridge';
import { followFriends } from './followFriends';
import {
  addFriend,
  applyFriendsChange,
  applyProfiles,
  createFriendsState,
  type FriendsByUid,
  type FriendsState,
  removeFriend,
  setFriendHidden,
} from './friendsState';
import { followFriendRequests } from './requests/followFriendRequests';

export interface FriendsContextValue extends Omit<FriendsState, 'pendingProfileUids' | 'unconfirmedUids'> {
  /** Friends that are not hidden. */
  friendsCount: number;
  /** Friends whose profile is still on its way. */
  loadingFriendsCount: number;
  /** These change what is shown, before the server is asked. */
  addFriend: (user: User) => void;
  /** Takes the addition back, unless the server lists the friend by now. */
  undoAddFriend: (uid: string) => void;
  removeFriend: (uid: string) => void;
  setFriendHidden: (uid: string, hidden: boolean) => void;
  incomingFriendRequests: User[];
  outgoingFriendRequests: User[];
  /** Whether the server has told them since the sign-in. Until then somebody may be missing. */
  areIncomingRequestsLoaded: boolean;
  areOutgoingRequestsLoaded: boolean;
  setOutgoingFriendRequests: Dispatch<SetStateAction<User[]>>;
  recentlyInvitedUids: ReadonlySet<string>;
  markRecentlyInvited: (uid: string) => void;
  /** Call before a request goes to a phone number, whose owner the server only names later. */
  markPendingSuggestionRequest: () => void;
  /** Call when such a request failed or became a text message. */
  unmarkPendingSuggestionRequest: () => void;
}

export const FriendsContext = createContextWithSelector<FriendsContextValue | null>(null);

function check(value: FriendsContextValue | null): FriendsContextValue {
  if (!value) throw new Error('useFriends must be used within a FriendsProvider');
  return value;
}

export const useFriends = () => check(FriendsContext.useContextValue());

/** For callbacks: the friends as they are when these run. Nothing draws again for them. */
export function useFriendsGetter() {
  const getValue = FriendsContext.useContextGetter();
  return useCallback(() => check(getValue()), [getValue]);
}

/** The signed-in user's friends and friend requests. Another user's are never shown, not even for a moment. */
export function FriendsProvider({ children }: { children: ReactNode }) {
  const { authUserId } = useAuthState();
  return (
    <FriendsOfUser key={authUserId} uid={authUserId}>
      {children}
    </FriendsOfUser>
  );
}

interface Props {
  uid: string | null;
  children: ReactNode;
}

function FriendsOfUser({ uid, children }: Props) {
  const friends = useFriendList(uid);
  const requests = useFriendRequests(uid, friends.friends);
  const value = useMemo(() => ({ ...friends, ...requests }), [friends, requests]);
  return <FriendsContext.Provider value={value}>{children}</FriendsContext.Provider>;
}

function readStoredFriends(uid: string | null) {
  const stored = uid ? MMKVStorage.cache.getFriends<User>(uid) : null;
  return createFriendsState(
    stored && safeParseUsers(stored, 'friendsCache'),
    uid ? MMKVStorage.cache.getHiddenFriendUids(uid) : null,
  );
}

function useFriendList(uid: string | null) {
  const [state, setState] = useState(() => readStoredFriends(uid));
  const { isLoading, friends, friendsMinusHidden, hiddenFriendUids, pendingProfileUids } = state;

  useEffect(() => {
    if (!uid) return;
    let isStopped = false;
    let stop = () => {};
    migrateFriendsToMMKV(uid)
      .catch(logger.error)
      .then(() => {
        if (isStopped) return;
        // An earlier version's list has only just become readable. It comes before the server's changes.
        setState((current) => (current.isLoading ? readStoredFriends(uid) : current));
        stop = followFriends(uid, (change) => setState((current) => applyFriendsChange(current, change)));
      });
    return () => {
      isStopped = true;
      stop();
    };
  }, [uid]);

  useEffect(() => {
    if (!uid || pendingProfileUids.size === 0) return;
    const load = new AbortController();
    loadFriendProfiles({
      uid,
      friendUids: [...pendingProfileUids],
      onLoaded: (users, missing) => setState((current) => applyProfiles(current, users, missing)),
      signal: load.signal,
    }).catch((error) => logger.error(error, 'FriendsProfiles'));
    return () => load.abort();
  }, [uid, pendingProfileUids]);

  useEffect(() => {
    if (!uid || isLoading) return;
    const all = Object.values(friends);
    setFriendsCount(Object.keys(friendsMinusHidden).length);
    MMKVStorage.cache.setFriends(uid, all);
    MMKVStorage.cache.setHiddenFriendUids(uid, [...hiddenFriendUids]);
    tellWidget(WIDGET_SHARED_STORAGE_KEYS.FRIENDS_OBJECTS, all);
  }, [uid, isLoading, friends, friendsMinusHidden, hiddenFriendUids]);

  const [operations] = useState(() => ({
    addFriend: (user: User) => setState((current) => addFriend(current, user)),
    undoAddFriend: (friend: string) =>
      setState((current) => (current.unconfirmedUids.has(friend) ? removeFriend(current, friend) : current)),
    removeFriend: (friend: string) => setState((current) => removeFriend(current, friend)),
    setFriendHidden: (friend: string, hidden: boolean) =>
      setState((current) => setFriendHidden(current, friend, hidden)),
  }));

  return useMemo(() => {
    const { pendingProfileUids: pending, unconfirmedUids: _, ...known } = state;
    const friendsCount = Object.keys(state.friendsMinusHidden).length;
    return { ...known, ...operations, friendsCount, loadingFriendsCount: pending.size };
  }, [state, operations]);
}

function useFriendRequests(uid: string | null, friends: FriendsByUid) {
  const [incoming, setIncoming] = useState<User[]>([]);
  const [outgoing, setOutgoingFriendRequests] = useState<User[]>([]);
  const [areIncomingRequestsLoaded, setIncomingLoaded] = useState(false);
  const [areOutgoingRequestsLoaded, setOutgoingLoaded] = useState(false);
  // The server reports the request of a new friend as gone a little later, or never, if both had asked at once.
  const incomingFriendRequests = useMemo(() => withoutFriends(incoming, friends), [incoming, friends]);
  const outgoingFriendRequests = useMemo(() => withoutFriends(outgoing, friends), [outgoing, friends]);
  const [recentlyInvitedUids, setRecentlyInvitedUids] = useState<ReadonlySet<string>>(new Set());
  /** Requests to phone numbers of which the server has not said yet whom they reached. */
  const pendingSuggestions = useRef(0);

  const [operations] = useState(() => ({
    setOutgoingFriendRequests,
    markRecentlyInvited: (user: string) => setRecentlyInvitedUids((invited) => new Set(invited).add(user)),
    markPendingSuggestionRequest() {
      pendingSuggestions.current += 1;
    },
    unmarkPendingSuggestionRequest() {
      pendingSuggestions.current = Math.max(0, pendingSuggestions.current - 1);
    },
  }));

  useEffect(() => {
    if (!uid) return;
    const stopIncoming = followFriendRequests({
      uid,
      direction: 'incoming',
      update: setIncoming,
      onLoaded: () => setIncomingLoaded(true),
    });
    const stopOutgoing = followFriendRequests({
      uid,
      direction: 'outgoing',
      update: setOutgoingFriendRequests,
      onLoaded: () => setOutgoingLoaded(true),
      onAdded(users) {
        const invited = users.slice(0, pendingSuggestions.current);
        pendingSuggestions.current -= invited.length;
        for (const user of invited) operations.markRecentlyInvited(user);
      },
    });
    return () => {
      stopIncoming();
      stopOutgoing();
    };
  }, [uid, operations]);

  useEffectAfterFirst(() => {
    setIncomingFriendRequestsCount(incomingFriendRequests.length);
  }, incomingFriendRequests);
  useEffectAfterFirst(() => {
    setOutgoingFriendRequestsCount(outgoingFriendRequests.length);
    tellWidget(WIDGET_SHARED_STORAGE_KEYS.OUTGOING_FRIEND_REQUESTS_OBJECTS, outgoingFriendRequests);
  }, outgoingFriendRequests);

  return useMemo(
    () => ({
      ...operations,
      incomingFriendRequests,
      outgoingFriendRequests,
      areIncomingRequestsLoaded,
      areOutgoingRequestsLoaded,
      recentlyInvitedUids,
    }),
    [
      operations,
      incomingFriendRequests,
      outgoingFriendRequests,
      areIncomingRequestsLoaded,
      areOutgoingRequestsLoaded,
      recentlyInvitedUids,
    ],
  );
}

/** The same list when none of them is a friend. */
function withoutFriends(users: User[], friends: FriendsByUid) {
  const isFriend = ({ uid }: User) => uid in friends;
  return users.some(isFriend) ? users.filter((user) => !isFriend(user)) : users;
}

/** Runs with each new value but not with the first, which only says that nothing is known yet. */
function useEffectAfterFirst(report: () => void, value: unknown) {
  const last = useRef(value);
  useEffect(() => {
    if (last.current === value) return;
    last.current = value;
    report();
  });
}

const tellWidget = (key: string, users: User[]) =>
  sharedStorage.set(key, JSON.stringify(users)).catch(logger.error);
