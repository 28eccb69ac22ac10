/*
 * Draws two modals whose open flags live in the shared home tabs state, so that other components
 * can open them by setting a flag.
 */
import { Friends } from '../friendsPage/Friends';
import { FriendsDropdownModal } from '../history/FriendsDropdownModal';
import { useHomeTabsState } from '../navigation/HomeTabsState';
import { DynamicBottomSheetModal } from '../ui/sheets/DynamicBottomSheetModal';

/** The sheets that people open from the camera and the history. */
export function HomeSheets({ presentFriendsSheet }: { presentFriendsSheet: (silent: boolean) => void }) {
  const { friendsSheetOpen, setFriendsSheetOpen, friendFilterModalVisible, setFriendFilterModalVisible } =
    useHomeTabsState();
  // The friends sheet is controlled from outside: it calls back on closing, and it is the flag set
  // to false there that hides it. The same flag tells Friends whether it can be seen, as it is a
  // prop of the content too.
  return (
    <>
      <DynamicBottomSheetModal
        visible={friendsSheetOpen}
        onOpen={() => presentFriendsSheet(true)}
        onClose={() => setFriendsSheetOpen(false)}
        fullScreen
        enableCloseOnOpenFromWidget
      >
        <Friends visible={friendsSheetOpen} />
      </DynamicBottomSheetModal>
      <FriendsDropdownModal
        friendFilterModalVisible={friendFilterModalVisible}
        setFriendFilterModalVisible={setFriendFilterModalVisible}
      />
    </>
  );
}
