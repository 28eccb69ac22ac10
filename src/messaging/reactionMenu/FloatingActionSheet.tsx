/*
 * Draws a floating card of actions in groups, with a line between the groups, and works out its
 * height before it is laid out. The caller needs that height to place the card, passes the place
 * back as `positionStyle`, and drives opening and closing through one shared progress value.
 * Height and drawing both skip empty groups and use the same row and separator measures, so a
 * change to one has to be made in the other.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable, type VectorDrawableName } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';

export interface FloatingActionItem {
  /** Tells it from the others in its card. */
  id: string;
  icon: VectorDrawableName;
  label: string;
  isDestructive?: boolean;
  isDisabled?: boolean;
  /** Also closes the card when it should. */
  onPress: () => void;
}

export type FloatingActionGroups = readonly (readonly FloatingActionItem[])[];

const ROW_HEIGHT = 48;
const SEPARATOR_MARGIN = 4;
/**
 * The card grows from this scale, not from nothing: halfway, at progress 0.5, it is at 0.4 + 0.6 *
 * 0.5 = 0.7.
 */
const BASE_SCALE = 0.4;

/**
 * Two groups of three and one actions give 4 * 48 + 1 * (2 * 4 + 1) = 201: four rows and one
 * separator of 1 with a margin of 4 on both sides. Without any action it is 0; `Math.max` keeps
 * the separator count from becoming -1.
 */
export function getFloatingActionSheetHeight(groups: FloatingActionGroups) {
  const shown = groups.filter(({ length }) => length > 0);
  return shown.flat().length * ROW_HEIGHT + Math.max(0, shown.length - 1) * (2 * SEPARATOR_MARGIN + 1);
}

interface Props {
  actionGroups: FloatingActionGroups;
  /** 0 while closed, 1 while open. */
  animationProgress: SharedValue<number>;
  positionStyle: Pick<ViewStyle, 'top' | 'left' | 'right'> | null;
  /** The corner out of which it grows. */
  transformOrigin?: string;
}

/** A card of actions that floats beside what they are about. */
export function FloatingActionSheet({
  actionGroups,
  animationProgress,
  positionStyle,
  transformOrigin = 'top left',
}: Props) {
  const groups = actionGroups.filter(({ length }) => length > 0);
  const entrance = useAnimatedStyle(() => ({
    opacity: animationProgress.value,
    transform: [{ scale: BASE_SCALE + (1 - BASE_SCALE) * animationProgress.value }],
  }));
  // Comes after `useAnimatedStyle`, since hooks must run in the same order on every render.
  if (!positionStyle || groups.length === 0) return null;
  // A group's key is the id of its first action, so those ids must differ between groups too.
  return (
    <Animated.View
      accessibilityRole="menu"
      style={[styles.card, positionStyle, { transformOrigin }, entrance]}
    >
      {groups.map((items, index) => (
        <View key={items[0]?.id}>
          {index > 0 && <View style={styles.separator} />}
          {items.map((item) => (
            <ActionRow key={item.id} {...item} />
          ))}
        </View>
      ))}
    </Animated.View>
  );
}

function ActionRow({ icon, label, isDestructive, isDisabled, onPress }: FloatingActionItem) {
  // Destructive wins over disabled: such a row stays red and is only dimmed by the halved opacity
  // of its content.
  const tintColor = isDestructive ? colors.RED : isDisabled ? colors.WHITE40 : colors.WHITE80;
  return (
    <HapticPressable
      accessibilityRole="menuitem"
      accessibilityLabel={label}
      disabled={isDisabled}
      onPress={onPress}
      style={styles.row}
    >
      <View style={[styles.content, isDisabled && styles.disabled]}>
        <BrivetVectorDrawable resourceName={icon} style={[styles.icon, { tintColor }]} />
        <BrivetText variant="body" weight={500} fontSize={14} color={isDestructive ? 'RED' : 'WHITE90'}>
          {label}
        </BrivetText>
      </View>
    </HapticPressable>
  );
}

/**
 * The height calculation counts on the fixed row height and the separator's height of 1. Padding
 * or a border on the card would make it taller than calculated.
 */
const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    minWidth: 200,
    borderRadius: 16,
    backgroundColor: colors.BOTTOM_SHEET_SURFACE,
    boxShadow: '0px 4px 16px rgba(0, 0, 0, 0.5)',
    overflow: 'hidden',
  },
  separator: {
    height: 1,
    marginHorizontal: 12,
    marginVertical: SEPARATOR_MARGIN,
    backgroundColor: colors.WHITE10,
  },
  row: { height: ROW_HEIGHT, paddingHorizontal: 16, justifyContent: 'center' },
  content: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  disabled: { opacity: 0.5 },
  icon: { width: 20, height: 20 },
});
