/*
 * Draws a short row of overlapping round faces, followed by a count when there are more friends
 * than faces. Each disc is wider than the slot it stands in, which is what makes the overlap, and
 * all of them share one way of fading in and out.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { colors } from '../../ui/colors';
import { BrivetText } from '../../ui/text/BrivetText';
import { FriendFace } from './FriendFace';

const SHOWN = 3;
const SIZE = 32;
const BORDER = 3;
const OVERLAP = 8;
/** Between one face and the next as they come. */
const STAGGER = 20;

interface Props {
  userUids: readonly string[];
  disableAnimations?: boolean;
  disableExitAnimations?: boolean;
}

/** The first few friends, each lying over the one before, and how many more there are. */
export function StackedAvatars({ userUids, disableAnimations, disableExitAnimations }: Props) {
  // A 32 wide disc in a 24 wide slot sticks out by 8, and the row's right padding makes room for
  // the last one. Five friends give three faces and "+2", so 4 × 24 + 8 = 104. A single face needs
  // neither.
  const width = userUids.length > 1 ? SIZE - OVERLAP : SIZE;
  // The faces start after 0, 20 and 40 ms, the count after 60. `disableExitAnimations` still lets
  // them fade in.
  const getMotion = (index: number) => ({
    entering: disableAnimations ? undefined : FadeIn.delay(index * STAGGER),
    exiting: disableAnimations || disableExitAnimations ? undefined : FadeOut,
  });
  return (
    <View aria-hidden style={[styles.row, userUids.length > 1 && styles.overlapping]}>
      {userUids.slice(0, SHOWN).map((uid, index) => (
        <Animated.View key={uid} {...getMotion(index)} style={{ width }}>
          <View style={styles.disc}>
            <FriendFace uid={uid} innerCircleExactSize={SIZE - 2 * BORDER} placeholderBgColor="#666162" />
          </View>
        </Animated.View>
      ))}
      {userUids.length > SHOWN && (
        <Animated.View key="others" {...getMotion(SHOWN)} style={{ width }}>
          <View style={styles.disc}>
            <BrivetText variant="caption2" weight={700} color="WHITE80">
              +{userUids.length - SHOWN}
            </BrivetText>
          </View>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  overlapping: { paddingRight: OVERLAP },
  disc: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    // The pill's colour, so that each face looks cut out of the one before.
    borderWidth: BORDER,
    borderColor: colors.DARK_GRAY,
    backgroundColor: '#666162',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
});
