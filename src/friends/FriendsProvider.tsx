import { createContext, type Dispatch, type SetStateAction, useContext } from 'react';
import type { User } from '../core/users';

export type FriendsByUid = Readonly<Record<string, User>>;

export interface FriendsContextValue {
  isLoading: boolean;
  /** Every friend, hidden ones too. */
  friends: FriendsByUid;
  friendsMinusHidden: FriendsByUid;
  /** Friends that are not hidden. */
  friendsCount: number;
  /** Friends whose profile is still on its way. */
  loadingFriendsCount: number;
  hiddenFriendUids: ReadonlySet<string>;
  addFriend: (user: User) => void;
  removeFriend: (uid: string) => void;
  setFriendHidden: (uid: string, hidden: boolean) => void;
  incomingFriendRequests: User[];
  setIncomingFriendRequests: Dispatch<SetStateAction<User[]>>;
  outgoingFriendRequests: User[];
  setOutgoingFriendRequests: Dispatch<SetStateAction<User[]>>;
  recentlyInvitedUids: ReadonlySet<string>;
  markRecentlyInvited: (uid: string) => void;
  /** Call before a request goes to a phone number, whose owner the server only names later. */
  markPendingSuggestionRequest: () => void;
  /** Call when such a request failed or became a text message. */
  unmarkPendingSuggestionRequest: () => void;
}

export const FriendsContext = createContext<FriendsContextValue | null>(null);

export function useFriends(): FriendsContextValue {
  const value = useContext(FriendsContext);
  if (!value) throw new Error('useFriends must be used within a FriendsProvider');
  return value;
}
