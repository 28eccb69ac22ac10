/*
 * Wraps the signed-in part of the app in one fixed stack of providers, with the children
 * innermost, below all of them. React context reaches downwards only, so each provider can use
 * those around it but none of those inside it; moving one changes what it and its neighbours can
 * reach. GroupMoments stands beside the children rather than around them: it sits under the
 * friends, history, conversations and groups, but outside journaling, reactions and the providers
 * further in. Unmounting this tree drops the state that React holds for it.
 */
import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import type { ReactNode } from 'react';
import { DeviceOrientationProvider } from '../camera/viewfinder/DeviceOrientationProvider';
import { LocationProvider } from '../captions/editors/location/LocationProvider';
import { BlockedUsersProvider } from '../friends/blocked/BlockedUsersProvider';
import { FriendsProvider } from '../friends/FriendsProvider';
import { JournalingProvider } from '../journal/JournalingProvider';
import { ConversationsProvider } from '../messaging/chats/ConversationsProvider';
import { GroupsProvider } from '../messaging/groups/GroupsProvider';
import { HistoryProvider } from '../moments/store/HistoryProvider';
import { ScreenProvider } from '../navigation/ScreenProvider';
import { ContactsProvider } from '../people/contacts/ContactsProvider';
import { QuorvaleProvider } from '../quorvale/QuorvaleProvider';
import { ReactionsProvider } from '../reactions/ReactionsProvider';
import { HomeTabsChromeProvider } from './chrome/HomeTabsChromeProvider';
import { GroupMoments } from './GroupMoments';
import { load } from './later/lazyParts';

/**
 * Calls load() only when GroupsProvider asks, then takes openGroups from what it resolves to; a
 * failed load rejects this promise too. Being defined outside the component, it is the same
 * function on each render, so an effect depending on it isn't run again.
 */
const loadGroups = async () => (await load()).openGroups;

/** What belongs to the signed-in user. All of it goes with the sign-out. */
export const SignedInProviders = ({ children }: { children: ReactNode }) => (
  <ScreenProvider>
    <FriendsProvider>
      <ContactsProvider requestPermissionsOnMount>
        <BlockedUsersProvider>
          <LocationProvider>
            <HistoryProvider>
              <ConversationsProvider>
                <GroupsProvider load={loadGroups}>
                  <GroupMoments />
                  <JournalingProvider>
                    <ReactionsProvider>
                      <DeviceOrientationProvider>
                        <QuorvaleProvider>
                          <BottomSheetModalProvider>
                            <HomeTabsChromeProvider>{children}</HomeTabsChromeProvider>
                          </BottomSheetModalProvider>
                        </QuorvaleProvider>
                      </DeviceOrientationProvider>
                    </ReactionsProvider>
                  </JournalingProvider>
                </GroupsProvider>
              </ConversationsProvider>
            </HistoryProvider>
          </LocationProvider>
        </BlockedUsersProvider>
      </ContactsProvider>
    </FriendsProvider>
  </ScreenProvider>
);
