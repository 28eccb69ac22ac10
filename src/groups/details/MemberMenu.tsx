/*
 * Renders the round dots button beside a group member and the popover it opens, with one entry to
 * take the member out of the group and one to block or unblock them. Removing and blocking go
 * through a confirmation dialog first, while unblocking starts at once. The removal itself is left
 * to the caller through onRemove; blocking and unblocking run here and share one friend operation,
 * whose loading state disables the button and swaps its dots for a spinner.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { blockFriend } from '../../friends/blocked/blockFriend';
import { unblockUser } from '../../friends/blocked/unblockUser';
import { useFriends } from '../../friends/FriendsProvider';
import { useFriendOperation } from '../../friends/useFriendOperation';
import { t } from '../../i18n/t';
import { useHistorySelector } from '../../moments/store/HistoryProvider';
import type { User } from '../../people/users';
import { logBlockedFriend } from '../../telemetry/events/friends';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { useDialog } from '../../ui/dialog/Dialog';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { Popover, type PopoverMenuOption } from '../../ui/menu/Popover';
import { usePopover } from '../../ui/menu/usePopover';
import { useViewLayout } from '../../ui/useViewLayout';

interface Props {
  member: User;
  name: string;
  /**
   * Decides the second entry of the menu: true offers unblocking, false offers blocking in the
   * destructive style.
   */
  isBlocked: boolean;
  /**
   * Kept by the caller, since the removal runs there. It disables the button just as isLoading
   * does, but shows no spinner here.
   */
  isRemoving: boolean;
  onRemove: (uid: string) => void;
}

/** Takes somebody out of the group, or blocks them altogether. */
export function MemberMenu({ member: { uid, first_name }, name, isBlocked, isRemoving, onRemove }: Props) {
  // The outer View is what gets measured to place the popover. Its collapsable={false} matters on
  // Android, where a View that only does layout can be flattened away and then leaves nothing to
  // measure.
  const { viewRef, onLayout, measureLayout } = useViewLayout();
  const popover = usePopover(measureLayout);
  const { openDialog } = useDialog();
  const { isLoading, run } = useFriendOperation();
  const { removeFriend } = useFriends();
  const dispatchHistory = useHistorySelector(({ historyDispatchV2 }) => historyDispatchV2);

  const confirmRemoving = () =>
    openDialog({
      title: t('remove_from_group_title'),
      message: t('remove_from_group_message', { name }),
      buttons: [
        { text: t('cancel') },
        { text: t('remove_from_group'), type: 'destructive', onPress: () => onRemove(uid) },
      ],
    });

  // A block has to reach three places besides the request: telemetry, the friends provider and the
  // moments history. Unblocking has no onDone, so nothing here puts the person back into the
  // friends or the history.
  const block = () =>
    run({
      run: () => blockFriend({ user_uid: uid }),
      onDone() {
        logBlockedFriend({ friendUid: uid });
        removeFriend(uid);
        dispatchHistory({ type: 'removeFriend', friendUid: uid });
      },
      failure: { text: 'couldnt_block_friend', log: 'Failed to block user from group' },
    });

  const confirmBlocking = () =>
    openDialog({
      title: t('block_friend_confirmation_title', { friend: first_name }),
      message: t('block_friend_confirmation_body'),
      buttons: [{ text: t('cancel') }, { text: t('block'), type: 'destructive', onPress: block }],
    });

  const unblock = () =>
    run({
      run: () => unblockUser({ user_uid: uid }),
      failure: { text: 'couldnt_unblock_user', log: 'Failed to unblock user from group' },
    });

  const options: PopoverMenuOption[] = [
    { text: t('remove_from_group_title'), icon: 'ic_person_remove', onPress: confirmRemoving },
    isBlocked
      ? { text: t('unblock'), icon: 'ic_block', onPress: unblock }
      : { text: t('block'), icon: 'ic_block', type: 'destructive', onPress: confirmBlocking },
  ];
  return (
    <View ref={viewRef} onLayout={onLayout} collapsable={false}>
      <HapticPressable
        disabled={isRemoving || isLoading}
        onPress={popover.handlePopoverOpen}
        accessibilityLabel={`${t('more')}: ${name}`}
        style={styles.button}
      >
        {isLoading ? (
          <ActivityIndicator size="small" color={colors.WHITE90} />
        ) : (
          <BrivetVectorDrawable resourceName="ic_dots_horizontal" style={styles.dots} />
        )}
      </HapticPressable>
      {popover.popoverVisible && (
        <Popover
          viewLayout={popover.popoverButtonLayout}
          menuOptions={options}
          onClose={popover.handlePopoverClose}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.WHITE10,
  },
  dots: { width: 24, height: 24, tintColor: colors.WHITE },
});
