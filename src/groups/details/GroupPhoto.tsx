/*
 * Joins a group's picture with the menu that picks, takes or removes it. A press opens the
 * popover, which is placed by the measured layout of the view around the picture. The choices go
 * to useEditGroupPhoto, whose busy flag blocks further presses and shows as loading on the avatar.
 */
import { View } from 'react-native';
import { t } from '../../i18n/t';
import type { Group } from '../../messaging/groups/group';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { usePopover } from '../../ui/menu/usePopover';
import { useViewLayout } from '../../ui/useViewLayout';
import { AnimatedGroupAvatar } from './AnimatedGroupAvatar';
import { PhotoMenu } from './PhotoMenu';
import { useEditGroupPhoto } from './useEditGroupPhoto';

interface Props {
  group: Group;
  disabled: boolean;
}

/** A group's picture, and the menu that changes it. */
export function GroupPhoto({ group: { id, imageUrl }, disabled }: Props) {
  // The view that carries this ref is not collapsable, since Android may otherwise flatten it away
  // and leave nothing to measure. The menu waits for that layout as well as for the popover to be
  // visible.
  const { viewRef, onLayout, measureLayout } = useViewLayout();
  const popover = usePopover(measureLayout);
  const { busy, pickOrTakeGroupPhoto, deleteGroupPhoto } = useEditGroupPhoto(id, imageUrl);
  return (
    <View ref={viewRef} onLayout={onLayout} collapsable={false}>
      <HapticPressable
        disabled={busy || disabled}
        onPress={popover.handlePopoverOpen}
        accessibilityLabel={t('edit_photo')}
      >
        <AnimatedGroupAvatar groupId={id} size={100} isLoading={busy} />
      </HapticPressable>
      {popover.popoverVisible && popover.popoverButtonLayout && (
        <PhotoMenu
          layout={popover.popoverButtonLayout}
          hasPhoto={imageUrl !== null}
          onPick={() => pickOrTakeGroupPhoto('library')}
          onTake={() => pickOrTakeGroupPhoto('camera')}
          onRemove={deleteGroupPhoto}
          onClose={popover.handlePopoverClose}
        />
      )}
    </View>
  );
}
