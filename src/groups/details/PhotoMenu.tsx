/*
 * Shows a floating sheet of actions under the group's picture: library, camera and, if there is a
 * picture, its removal. A Pressable without content fills the overlay behind the sheet, so that a
 * tap beside it closes the menu.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import {
  type FloatingActionGroups,
  type FloatingActionItem,
  FloatingActionSheet,
} from '../../messaging/reactionMenu/FloatingActionSheet';
import { Overlay } from '../../ui/Overlay';
import type { MeasuredLayout } from '../../ui/useViewLayout';

/**
 * Only centres the sheet in the sum below; it isn't passed on, so it has to agree with the width
 * that the sheet really takes.
 */
const WIDTH = 200;
const GAP = 8;

interface Props {
  /** Where the group's picture stands. */
  layout: MeasuredLayout;
  hasPhoto: boolean;
  onPick: () => void;
  onTake: () => void;
  onRemove: () => void;
  onClose: () => void;
}

/** Under a group's picture: where another one can come from. */
export function PhotoMenu({ layout, hasPhoto, onPick, onTake, onRemove, onClose }: Props) {
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.value = withTiming(1, { duration: 200 });
  }, [progress]);

  // Tells the menu to close before the action starts, so that whatever the action opens comes
  // after that call.
  const closeFirst = (item: FloatingActionItem): FloatingActionItem => ({
    ...item,
    onPress() {
      onClose();
      item.onPress();
    },
  });
  const remove: FloatingActionItem = {
    id: 'remove',
    icon: 'ic_delete',
    label: t('remove_group_photo'),
    isDestructive: true,
    onPress: onRemove,
  };
  const groups: FloatingActionGroups = [
    [
      { id: 'library', icon: 'ic_photo_library', label: t('choose_from_library'), onPress: onPick },
      { id: 'camera', icon: 'ic_photo_camera', label: t('take_a_photo'), onPress: onTake },
    ],
    hasPhoto ? [remove] : [],
  ];
  // With x = 150 and width = 100, left is 150 + (100 - 200) / 2 = 100. With x = 20 and width = 40
  // it would be -60, so GAP holds it at 8.
  const { x, y, width, height } = layout;
  return (
    <Overlay onClose={onClose}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('dismiss')}
        onPress={onClose}
        style={StyleSheet.absoluteFill}
      />
      <FloatingActionSheet
        actionGroups={groups.map((items) => items.map(closeFirst))}
        animationProgress={progress}
        positionStyle={{ top: y + height + GAP, left: Math.max(GAP, x + (width - WIDTH) / 2) }}
        transformOrigin="top center"
      />
    </Overlay>
  );
}
