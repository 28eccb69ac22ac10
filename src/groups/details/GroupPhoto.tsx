import { View } from 'react-native';
import { t } from '../../i18n/t';
import type { Group } from '../../messaging/groups/group';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { Popover, type PopoverMenuOption } from '../../ui/menu/Popover';
import { usePopover } from '../../ui/menu/usePopover';
import { useViewLayout } from '../../ui/useViewLayout';
import { AnimatedGroupAvatar } from './AnimatedGroupAvatar';
import { useEditGroupPhoto } from './useEditGroupPhoto';

interface Props {
  group: Group;
  disabled: boolean;
}

/** A group's picture, and the menu that changes it. */
export function GroupPhoto({ group: { id, imageUrl }, disabled }: Props) {
  const { viewRef, onLayout, measureLayout } = useViewLayout();
  const popover = usePopover(measureLayout);
  const { busy, pickOrTakeGroupPhoto, deleteGroupPhoto } = useEditGroupPhoto(id);

  const options: PopoverMenuOption[] = [
    {
      text: t('choose_from_library'),
      icon: 'ic_photo_library',
      onPress: () => pickOrTakeGroupPhoto('library'),
    },
    { text: t('take_a_photo'), icon: 'ic_photo_camera', onPress: () => pickOrTakeGroupPhoto('camera') },
  ];
  if (imageUrl) {
    options.push({
      text: t('remove_group_photo'),
      icon: 'ic_delete',
      type: 'destructive',
      onPress: () => deleteGroupPhoto(imageUrl),
    });
  }
  return (
    <View ref={viewRef} onLayout={onLayout} collapsable={false}>
      <HapticPressable
        disabled={busy || disabled}
        onPress={popover.handlePopoverOpen}
        accessibilityLabel={t('edit_photo')}
      >
        <AnimatedGroupAvatar groupId={id} size={100} isLoading={busy} />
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
