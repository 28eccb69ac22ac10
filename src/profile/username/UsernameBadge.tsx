/*
 * Draws a row with the profile picture and a username whose letters are cut out of a gold surface.
 * One effect starts both shared values, scale for the row and light for the gradient strip behind
 * the letters, and later hands light to an endless sequence, which the cleanup cancels.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { MaskedView } from '../../native/MaskedView';
import { colors } from '../../ui/colors';
import { BrivetText } from '../../ui/text/BrivetText';
import { ProfilePicture } from '../ProfilePicture';

const POP = { mass: 0.2, stiffness: 100, damping: 5 };
const LIGHT = ['transparent', colors.WHITE40, 'transparent'] as const;
/**
 * In percent of the name's width, as pass uses them for left: 150 is half a width past the end.
 */
const LIGHT_START = -50;
const LIGHT_END = 150;
const REST_MS = 1500;

/** Presents a new username: it pops up, and a light passes through its letters now and then. */
export function UsernameBadge({ username }: { username: string }) {
  const scale = useSharedValue(0.5);
  const light = useSharedValue(LIGHT_START);

  useEffect(() => {
    // 3 letters give 1800 ms, 20 letters 5200 ms.
    const sweep = { duration: 200 * username.length + 1200 };
    scale.value = withDelay(100, withSpring(1, POP));
    light.value = withDelay(300, withTiming(LIGHT_END, sweep));
    // With 3 letters the first pass would last until 2100 ms, so the sequence carries the light on
    // from where it is.
    const timer = setTimeout(() => {
      // The jump back takes no time; without it, later rounds would run from the end to the end
      // and show nothing.
      const again = withSequence(
        withTiming(LIGHT_START, { duration: 0 }),
        withDelay(REST_MS, withTiming(LIGHT_END, sweep)),
      );
      light.value = withSequence(withTiming(LIGHT_END, sweep), withRepeat(again, -1));
    }, REST_MS);
    return () => {
      clearTimeout(timer);
      cancelAnimation(light);
    };
  }, [username, scale, light]);

  const pop = useAnimatedStyle(() => ({ transform: [{ rotate: '1deg' }, { scale: scale.value }] }));
  const pass = useAnimatedStyle(() => ({ left: `${light.value}%` }));
  // Used twice: the transparent copy gives the box its size, which the absolutely placed mask
  // can't do.
  const letters = (
    <BrivetText weight={700} fontSize={26}>
      {username}
    </BrivetText>
  );

  return (
    <Animated.View style={[styles.badge, pop]}>
      <ProfilePicture />
      <View style={styles.name}>
        <View style={styles.size}>{letters}</View>
        <MaskedView style={StyleSheet.absoluteFill} maskElement={letters}>
          <View style={styles.gold} />
          <Animated.View style={[styles.light, pass]}>
            <LinearGradient colors={LIGHT} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.fill} />
          </Animated.View>
        </MaskedView>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: 12,
    marginHorizontal: 16,
    paddingVertical: 18,
    paddingHorizontal: 22,
    borderRadius: 32,
    borderWidth: 3,
    borderColor: colors.WHITE20,
    backgroundColor: colors.WHITE10,
  },
  name: { flexShrink: 1 },
  size: { opacity: 0 },
  gold: { ...StyleSheet.absoluteFill, backgroundColor: colors.YELLOW },
  light: { position: 'absolute', top: 0, bottom: 0, width: 50 },
  fill: { flex: 1 },
});
