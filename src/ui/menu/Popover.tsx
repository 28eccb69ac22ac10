import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { colors } from '../colors';
import { Overlay } from '../Overlay';
import { useDimensions } from '../useDimensions';
import type { MeasuredLayout } from '../useViewLayout';
import { MenuItem, type PopoverMenuOption } from './MenuItem';
import { placePopover, VERTICAL_PADDING } from './popoverPlacement';

export type { PopoverMenuOption } from './MenuItem';

const POPUP_BASE_SCALE = 0.6;

interface PopoverProps {
  /** Where the button stands that opened the menu. */
  viewLayout: MeasuredLayout | null;
  menuOptions?: PopoverMenuOption[];
  onClose: () => void;
}

/** A menu next to its button. Render it only while it is open, so that each opening plays its entrance. */
export function Popover({ viewLayout, menuOptions = [], onClose }: PopoverProps) {
  const screen = useDimensions();
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.value = withTiming(1, { duration: 200 });
  }, [progress]);
  const entrance = useAnimatedStyle(() => ({
    opacity: progress.value,
    transform: [{ scale: POPUP_BASE_SCALE + (1 - POPUP_BASE_SCALE) * progress.value }],
  }));

  if (!viewLayout) return null;
  return (
    <Overlay onClose={onClose}>
      <View style={styles.screen}>
        <Pressable
          style={StyleSheet.absoluteFill}
          onPress={onClose}
          accessibilityRole="button"
          accessibilityLabel={t('dismiss')}
        />
        <Animated.View
          accessibilityRole="menu"
          style={[styles.popup, placePopover(viewLayout, menuOptions.length, screen), entrance]}
        >
          {menuOptions.map((option) => (
            <MenuItem
              key={option.text}
              option={option}
              onPress={({ onPress }) => {
                onClose();
                onPress();
              }}
            />
          ))}
        </Animated.View>
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  popup: {
    position: 'absolute',
    minWidth: 160,
    paddingVertical: VERTICAL_PADDING,
    borderRadius: 8,
    backgroundColor: colors.DARK_GRAY,
    boxShadow: '0px 4px 16px rgba(0, 0, 0, 0.5)',
    overflow: 'hidden',
  },
});
