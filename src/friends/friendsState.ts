import type { User } from '../people/users';

export type FriendsByUid = Readonly<Record<string, User>>;

export interface FriendsState {
  /** Until a list of friends is known, from this phone or from the server. */
  isLoading: boolean;
  /** Whether the server or an earlier run has told the friends. Before, an empty list means nothing. */
  isKnown: boolean;
  /** Every friend, hidden ones too. */
  friends: FriendsByUid;
  friendsMinusHidden: FriendsByUid;
  hiddenFriendUids: ReadonlySet<string>;
  /** Friends whose profile has yet to be fetched. */
  pendingProfileUids: ReadonlySet<string>;
  /** All friends by the server's own list, once it has sent one since the sign-in. */
  listedUids: ReadonlySet<string> | null;
  /** Friends whom the user has just accepted, until the server lists them. */
  unconfirmedUids: ReadonlySet<string>;
}

/** What a report of the server's list of friends says. */
export interface FriendsChange {
  added: readonly string[];
  removed: readonly string[];
  hidden: ReadonlyMap<string, boolean>;
  /** All friends; absent while only this phone's copy has spoken, which may lack some. */
  all?: ReadonlySet<string>;
}

/** `stored` is the list that an earlier run kept. */
export const createFriendsState = (stored: User[] | null, hiddenUids: string[] | null): FriendsState =>
  withVisibleFriends({
    isLoading: stored === null,
    isKnown: stored !== null,
    friends: byUid(stored ?? []),
    friendsMinusHidden: {},
    hiddenFriendUids: new Set(hiddenUids),
    pendingProfileUids: new Set(),
    listedUids: null,
    unconfirmedUids: new Set(),
  });

export function applyFriendsChange(
  state: FriendsState,
  { added, removed, hidden, all }: FriendsChange,
): FriendsState {
  const isConfirmed = (uid: string) => added.includes(uid) || all?.has(uid) === true;
  const unconfirmedUids = new Set([...state.unconfirmedUids].filter((uid) => !isConfirmed(uid)));
  const isLeft = (uid: string) =>
    !removed.includes(uid) && (all === undefined || all.has(uid) || unconfirmedUids.has(uid));
  const hiddenFriendUids = new Set([...state.hiddenFriendUids].filter(isLeft));
  for (const [uid, isHidden] of hidden) {
    if (isHidden) hiddenFriendUids.add(uid);
    else hiddenFriendUids.delete(uid);
  }
  // Known friends too: their names and pictures may have changed.
  const pendingProfileUids = new Set([...[...state.pendingProfileUids].filter(isLeft), ...added]);
  return settle({
    ...state,
    isKnown: state.isKnown || all !== undefined,
    listedUids: all ?? state.listedUids,
    friends: byUid(Object.values(state.friends).filter(({ uid }) => isLeft(uid))),
    hiddenFriendUids,
    unconfirmedUids,
    pendingProfileUids: isSameSet(pendingProfileUids, state.pendingProfileUids)
      ? state.pendingProfileUids
      : pendingProfileUids,
  });
}

/** `missing` are friends whom the server doesn't know any more; what the phone has of them stays. */
export function applyProfiles(state: FriendsState, loaded: readonly User[], missing: readonly string[]) {
  // A friend who was removed meanwhile doesn't come back.
  const awaited = loaded.filter(({ uid }) => state.pendingProfileUids.has(uid));
  const pendingProfileUids = new Set(state.pendingProfileUids);
  for (const uid of [...awaited.map((user) => user.uid), ...missing]) pendingProfileUids.delete(uid);
  return settle({ ...state, friends: { ...state.friends, ...byUid(awaited) }, pendingProfileUids });
}

export const addFriend = (state: FriendsState, user: User): FriendsState =>
  withVisibleFriends({
    ...state,
    friends: { ...state.friends, [user.uid]: user },
    unconfirmedUids: changed(state.unconfirmedUids, user.uid, !(user.uid in state.friends)),
  });

export function removeFriend(state: FriendsState, uid: string): FriendsState {
  const { [uid]: _, ...friends } = state.friends;
  return withVisibleFriends({
    ...state,
    friends,
    hiddenFriendUids: changed(state.hiddenFriendUids, uid, false),
    unconfirmedUids: changed(state.unconfirmedUids, uid, false),
  });
}

export const setFriendHidden = (state: FriendsState, uid: string, hidden: boolean): FriendsState =>
  withVisibleFriends({ ...state, hiddenFriendUids: changed(state.hiddenFriendUids, uid, hidden) });

const settle = (state: FriendsState) =>
  withVisibleFriends({ ...state, isLoading: state.isLoading && state.pendingProfileUids.size > 0 });

const withVisibleFriends = (state: FriendsState): FriendsState => ({
  ...state,
  friendsMinusHidden: byUid(
    Object.values(state.friends).filter(({ uid }) => !state.hiddenFriendUids.has(uid)),
  ),
});

const byUid = (users: readonly User[]): FriendsByUid =>
  Object.fromEntries(users.map((user) => [user.uid, user]));

function changed(set: ReadonlySet<string>, item: string, isIn: boolean) {
  const copy = new Set(set);
  if (isIn) copy.add(item);
  else copy.delete(item);
  return copy;
}

const isSameSet = (a: ReadonlySet<string>, b: ReadonlySet<string>) =>
  a.size === b.size && [...a].every((item) => b.has(item));
