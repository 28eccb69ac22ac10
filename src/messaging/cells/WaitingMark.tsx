import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';

/** Stands beside an own message that the server doesn't have yet. Most have arrived before it would show. */
export const WaitingMark = () => (
  <Animated.View entering={FadeIn.delay(1500)} exiting={FadeOut.duration(150)} style={styles.mark}>
    <BrivetVectorDrawable resourceName="ic_time" style={styles.clock} />
  </Animated.View>
);

const styles = StyleSheet.create({
  mark: { alignSelf: 'flex-end', marginRight: 8, marginBottom: 4 },
  clock: { width: 14, height: 14, tintColor: colors.WHITE50 },
});
