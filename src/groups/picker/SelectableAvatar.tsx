/*
 * Draws a friend's face and first name as a checkbox. One spring value between 0 and 1 follows the
 * selected prop, and both the ring's opacity and the picture's scale are taken from it, so the two
 * move together. The component holds no selection of its own: a press reports the uid, and the
 * look changes when the parent hands back a new prop.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import type { User } from '../../people/users';
import { AvatarV2InnerCircle } from '../../ui/avatars/AvatarV2InnerCircle';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetText } from '../../ui/text/BrivetText';
import { getLineHeight } from '../../ui/text/textMetrics';

/**
 * Width of the whole cell as well as the face, so a long first name is cut off at the edge of the
 * picture.
 */
const SIZE = 90;
/** Leaves a gap as wide as the ring. */
const SELECTED_SIZE = 74;
const SPRING = { damping: 12, stiffness: 160, mass: 1 };

interface Props {
  user: User;
  selected: boolean;
  onPress: (uid: string) => void;
}

/** A large face that shrinks into a ring when it is picked. */
export const SelectableAvatar = memo(({ user, selected, onPress }: Props) => {
  // Starts at 0 even for a friend who is already picked, so a face that mounts selected, say after
  // a search is cleared, springs into its ring.
  const selection = useSharedValue(0);
  useEffect(() => {
    selection.value = withSpring(selected ? 1 : 0, SPRING);
  }, [selection, selected]);
  const ring = useAnimatedStyle(() => ({ opacity: selection.value }));
  // At 1 the scale is 74 / 90, about 0.82, which leaves 8 on each side: 4 for the ring and 4 for
  // the gap. Scaling leaves the layout alone, so the neighbours don't move.
  const picture = useAnimatedStyle(() => ({
    transform: [{ scale: 1 + (SELECTED_SIZE / SIZE - 1) * selection.value }],
  }));
  // The uid is handed over here, so that a parent can give one and the same callback to a whole
  // grid and the memo holds.
  return (
    <HapticPressable
      disableScaleAnimation
      onPress={() => onPress(user.uid)}
      accessibilityLabel={`${user.first_name} ${user.last_name}`.trim()}
      accessibilityRole="checkbox"
      aria-checked={selected}
      style={styles.cell}
    >
      <View style={styles.face}>
        <Animated.View style={[StyleSheet.absoluteFill, styles.ring, ring]} />
        <Animated.View style={[styles.picture, picture]}>
          <AvatarV2InnerCircle
            contactOrUser={user}
            innerCircleExactSize={SIZE}
            placeholderBgColor={colors.WHITE10}
          />
        </Animated.View>
      </View>
      <BrivetText
        variant="body"
        weight={700}
        lineHeight={getLineHeight(17)}
        numberOfLines={1}
        textAlign="center"
        style={styles.name}
      >
        {user.first_name}
      </BrivetText>
    </HapticPressable>
  );
});

const styles = StyleSheet.create({
  cell: { width: SIZE, alignItems: 'center', gap: 8 },
  face: { width: SIZE, height: SIZE },
  ring: { borderRadius: SIZE / 2, borderWidth: 4, borderColor: colors.YELLOW },
  picture: { borderRadius: SIZE / 2, overflow: 'hidden' },
  name: { maxWidth: SIZE },
});
