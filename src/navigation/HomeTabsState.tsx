/*
 * Shares three flags through a React context: HomeTabsProvider holds them in its state, and
 * useHomeTabsState hands them, with their setters, to whoever is below it. Two setters only change
 * their flag, while the one for the friend filter also suspends widget launches.
 */
import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';
import { useDisableOpenFromWidget } from './openedFromWidget';

/** Which of the overlays above the home tabs is open. */
export interface HomeTabsState {
  friendsSheetOpen: boolean;
  setFriendsSheetOpen: (open: boolean) => void;
  friendFilterModalVisible: boolean;
  setFriendFilterModalVisible: (visible: boolean) => void;
  conversationPickerVisible: boolean;
  setConversationPickerVisible: (visible: boolean) => void;
}

/**
 * Outside a provider the flags read false and the setters do nothing; no error tells of the
 * missing provider.
 */
const HomeTabsStateContext = createContext<HomeTabsState>({
  friendsSheetOpen: false,
  setFriendsSheetOpen: () => {},
  friendFilterModalVisible: false,
  setFriendFilterModalVisible: () => {},
  conversationPickerVisible: false,
  setConversationPickerVisible: () => {},
});

export function HomeTabsProvider({ children }: { children: ReactNode }) {
  const [friendsSheetOpen, setFriendsSheetOpen] = useState(false);
  const [friendFilterModalVisible, setFilterVisible] = useState(false);
  const [conversationPickerVisible, setConversationPickerVisible] = useState(false);
  const disableOpenFromWidget = useDisableOpenFromWidget();

  const value = useMemo(
    () => ({
      friendsSheetOpen,
      setFriendsSheetOpen,
      friendFilterModalVisible,
      setFriendFilterModalVisible(visible: boolean) {
        setFilterVisible(visible);
        // While this is true, useOpenedFromWidgetFocusEffect returns before it closes overlays or
        // runs its callback. The flag has to follow the modal both ways, as only a false lets
        // launches through again.
        disableOpenFromWidget(visible);
      },
      conversationPickerVisible,
      setConversationPickerVisible,
    }),
    [friendsSheetOpen, friendFilterModalVisible, conversationPickerVisible, disableOpenFromWidget],
  );
  return <HomeTabsStateContext.Provider value={value}>{children}</HomeTabsStateContext.Provider>;
}

export const useHomeTabsState = () => useContext(HomeTabsStateContext);
