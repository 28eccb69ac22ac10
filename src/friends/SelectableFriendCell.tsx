/*
 * Draws one cell of a picker: a face in a ring with a name below, for a friend, a group or
 * everybody. Whether it is selected is up to the parent; the cell only reports presses and
 * animates towards the state it is given. Its width follows the system's font scale, and the
 * exported pitch is computed from the same numbers, so that a list can work out where a cell lies.
 */
import { memo, type ReactNode, useEffect } from 'react';
import { PixelRatio, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { logPickedRecipients } from '../telemetry/events/moments';
import { AvatarV2 } from '../ui/avatars/AvatarV2';
import { HapticPressable } from '../ui/buttons/HapticPressable';
import { colors } from '../ui/colors';
import { BrivetTextWithEllipsis } from '../ui/text/BrivetTextWithEllipsis';

/**
 * With cellType 'all' only firstName is drawn, as the label; lastName, profilePictureUrl and
 * renderPicture are ignored.
 */
interface Props {
  /** One friend, all of them, or a group. */
  cellType: 'individual' | 'all' | 'group';
  size: 'small' | 'medium';
  selected: boolean;
  id: string;
  /** The cell's place in its list. */
  index: number;
  firstName: string;
  lastName?: string;
  profilePictureUrl?: string | null;
  /** Of a group; keep it the same function. */
  renderPicture?: (diameter: number) => ReactNode;
  accentColor: string;
  /**
   * Gets the id and index back, so that one function can serve all cells. A new function at each
   * draw of the parent would defeat the memo.
   */
  onPress: (id: string, index: number) => void;
}

/**
 * The damping is half the critical value, 2 * sqrt(100 * 1) = 20, so the face swings a little past
 * its target before it settles.
 */
const SPRING = { damping: 10, mass: 1, stiffness: 100 };
const RING = { borderWidth: 2.5 };

/** Somebody to choose: the face grows and its ring lights up. */
export const SelectableFriendCell = memo(function SelectableFriendCell({
  cellType,
  size,
  selected,
  id,
  index,
  firstName,
  lastName,
  profilePictureUrl,
  renderPicture,
  accentColor,
  onPress,
}: Props) {
  const scale = useSharedValue(1);
  useEffect(() => {
    // Runs on mount too: a cell appears at scale 1 and then springs to 1.1 or 0.88.
    scale.value = withSpring(selected ? 1.1 : 0.88, SPRING);
  }, [scale, selected]);
  const avatarStyle = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }));

  const isSmall = size === 'small';
  // Shared by both kinds of avatar below, so that the ring looks the same on each.
  const ring = {
    size: isSmall ? ('xs' as const) : ('sm' as const),
    customSizes: RING,
    borderCustomColor: selected ? accentColor : colors.WHITE20,
    placeholderBgColor: colors.WHITE30,
  };
  return (
    <HapticPressable
      disableScaleAnimation
      accessibilityRole="checkbox"
      aria-checked={selected}
      onPress={() => {
        onPress(id, index);
        // Logged at each press on a single friend, whether it selects or deselects; groups and
        // 'all' are not logged.
        if (cellType === 'individual') logPickedRecipients();
      }}
      style={[styles.cell, { width: getCellWidth(size), minHeight: CELL_WIDTHS[size] + 6 }]}
    >
      <Animated.View style={[avatarStyle, !selected && styles.dimmed]}>
        {cellType === 'all' ? (
          <AvatarV2 {...ring} customVectorDrawable="ic_people" customVectorDrawableStyle={styles.people} />
        ) : (
          <AvatarV2
            {...ring}
            renderInner={renderPicture}
            contactOrUser={{
              first_name: firstName,
              last_name: lastName,
              profile_picture_url: profilePictureUrl,
            }}
          />
        )}
      </Animated.View>
      <BrivetTextWithEllipsis
        variant={isSmall ? 'footnote' : 'body'}
        weight={700}
        textAlign="center"
        style={[styles.name, { color: selected ? accentColor : colors.WHITE50 }]}
      >
        {firstName}
      </BrivetTextWithEllipsis>
    </HapticPressable>
  );
});

/**
 * Widths at a font scale of 1 or less. At 1.5 a small cell is 56 * 1.5 = 84 wide. The minimum
 * height, 56 + 6 = 62, does not scale.
 */
const CELL_WIDTHS = { small: 56, medium: 62 };
/**
 * Applied on both sides, so the pitch adds it twice: 84 + 18 = 102. The style and the pitch must
 * both use this constant, or computed positions drift from the drawn ones.
 */
const CELL_MARGIN = 9;

/** Grows with the name, which has one line. */
const getCellWidth = (size: keyof typeof CELL_WIDTHS) =>
  CELL_WIDTHS[size] * Math.max(1, PixelRatio.getFontScale());

/** From one cell to the next. */
export const getCellPitch = (size: keyof typeof CELL_WIDTHS) => getCellWidth(size) + 2 * CELL_MARGIN;

const styles = StyleSheet.create({
  cell: { marginHorizontal: CELL_MARGIN, alignItems: 'center', justifyContent: 'center', gap: 8 },
  dimmed: { opacity: 0.86 },
  people: { width: 15, height: 10.5, tintColor: colors.WHITE },
  name: { width: '100%' },
});
