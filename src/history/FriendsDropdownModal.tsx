/*
 * Lists the entries of the friend filter in a modal and writes the picked one to the history
 * store. A pick, a press on the background, the back key and the unmount all run through the same
 * close function, which lowers the open flag and then holds presses during the fade.
 */
import { useCallback, useEffect } from 'react';
import { FlatList, Modal, Pressable, StyleSheet, View } from 'react-native';
import type { FriendFilterEntry } from '../moments/feed/friendFilter';
import { useHistorySelector } from '../moments/store/HistoryProvider';
import { HapticPressable } from '../ui/buttons/HapticPressable';
import { useClosableOverlay } from '../ui/closeOverlays';
import { colors } from '../ui/colors';
import { BrivetVectorDrawable } from '../ui/icons/VectorDrawable';
import { PressGuard } from '../ui/presses/PressGuard';
import { holdPresses } from '../ui/presses/presses';
import { BrivetText } from '../ui/text/BrivetText';
import { useBackButtonListener } from '../ui/useBackButtonListener';
import { UserOrPlaceholderAvatar } from './pager/UserOrPlaceholderAvatar';
import { useFriendFilterOpen } from './useFriendFilterOpen';

/** Narrows the history to one friend's moments, one's own, or shows everybody's again. */
export function FriendsDropdownModal() {
  const [friendFilterModalVisible, setFriendFilterModalVisible] = useFriendFilterOpen();
  const friends = useHistorySelector((history) => history.friends);
  const setFriendFilterUid = useHistorySelector((history) => history.setFriendFilterUid);
  const scrollHistoryToTop = useHistorySelector((history) => history.scrollHistoryToTop);
  // Has to stay the same function between renders. The unmount effect below depends on it, so a
  // new one would run the old cleanup and shut the list as soon as it had opened.
  const close = useCallback(() => {
    setFriendFilterModalVisible(false);
    // It fades for a while before it is gone, and lets presses through.
    holdPresses();
    // In React Native's back handling, true means that the key press is used up. The unmount
    // effect drops the value.
    return true;
  }, [setFriendFilterModalVisible]);
  // A browser tells the modal of the back key too late: the history beneath it has gone by then.
  useBackButtonListener(close, !friendFilterModalVisible);
  useClosableOverlay(close, !friendFilterModalVisible);
  // The server can end the session meanwhile, and the next user has opened nothing.
  useEffect(() => () => void close(), [close]);

  const pick = ({ uid }: FriendFilterEntry) => {
    // A place in the old feed means nothing in the filtered one, which may hold fewer moments, so
    // the scroll is asked for before the filter changes.
    scrollHistoryToTop();
    setFriendFilterUid(uid);
    close();
  };
  // The background comes before the panel and so lies beneath it: a press on the panel stays
  // there, and only one beside it closes the list.
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="fade"
      visible={friendFilterModalVisible}
      onRequestClose={close}
    >
      <PressGuard>
        <Pressable aria-hidden tabIndex={-1} style={styles.background} onPress={close} />
        <View style={styles.panel}>
          <FlatList
            data={friends}
            keyExtractor={({ uid }) => String(uid)}
            initialNumToRender={15}
            maxToRenderPerBatch={15}
            windowSize={10}
            renderItem={({ item }) => <FilterRow entry={item} onPress={() => pick(item)} />}
          />
        </View>
      </PressGuard>
    </Modal>
  );
}

/**
 * A missing first or last name is dropped before the join, so that a single name gets no stray
 * space.
 */
function FilterRow({ entry, onPress }: { entry: FriendFilterEntry; onPress: () => void }) {
  return (
    <HapticPressable style={styles.row} onPress={onPress}>
      <UserOrPlaceholderAvatar userOrPlaceholder={entry} />
      <BrivetText weight={700} fontSize={16} numberOfLines={1} style={styles.name}>
        {[entry.first_name, entry.last_name].filter(Boolean).join(' ')}
      </BrivetText>
      <BrivetVectorDrawable resourceName="ic_chevron_right" style={styles.chevron} />
    </HapticPressable>
  );
}

/**
 * The panel grows with its rows up to 300 and scrolls from there on; its hidden overflow cuts the
 * rows off at the round corners.
 */
const styles = StyleSheet.create({
  background: { ...StyleSheet.absoluteFill, backgroundColor: colors.BLACK40 },
  panel: {
    alignSelf: 'center',
    width: 280,
    maxHeight: 300,
    marginTop: 80,
    borderRadius: 24,
    overflow: 'hidden',
    backgroundColor: '#505050',
    boxShadow: '0 8px 24px rgba(0, 0, 0, 0.4)',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.MODAL_BACKGROUND,
  },
  name: { flex: 1 },
  chevron: { width: 7, height: 12, opacity: 0.5 },
});
