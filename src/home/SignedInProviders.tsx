// Stand-in: friends, contacts, blocked users, history, places, conversations and groups aren't loaded yet.
import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import type { ReactNode } from 'react';
import { DeviceOrientationProvider } from '../camera/DeviceOrientationProvider';
import { FriendsContext, type FriendsContextValue } from '../friends/FriendsProvider';
import { JournalingProvider } from '../journal/JournalingProvider';
import { ReactionsProvider } from '../moments/ReactionsProvider';
import { HomeTabsChromeProvider } from './chrome/HomeTabsChromeProvider';

const ignore = () => {};
const noFriends: FriendsContextValue = {
  isLoading: false,
  friends: {},
  friendsMinusHidden: {},
  friendsCount: 0,
  loadingFriendsCount: 0,
  hiddenFriendUids: new Set(),
  addFriend: ignore,
  removeFriend: ignore,
  setFriendHidden: ignore,
  incomingFriendRequests: [],
  setIncomingFriendRequests: ignore,
  outgoingFriendRequests: [],
  setOutgoingFriendRequests: ignore,
  recentlyInvitedUids: new Set(),
  markRecentlyInvited: ignore,
  markPendingSuggestionRequest: ignore,
  unmarkPendingSuggestionRequest: ignore,
};

/** What belongs to the signed-in user. All of it goes with the sign-out. */
export const SignedInProviders = ({ children }: { children: ReactNode }) => (
  <FriendsContext.Provider value={noFriends}>
    <JournalingProvider>
      <ReactionsProvider>
        <DeviceOrientationProvider>
          <BottomSheetModalProvider>
            <HomeTabsChromeProvider>{children}</HomeTabsChromeProvider>
          </BottomSheetModalProvider>
        </DeviceOrientationProvider>
      </ReactionsProvider>
    </JournalingProvider>
  </FriendsContext.Provider>
);
