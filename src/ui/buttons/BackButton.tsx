import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { TouchGate } from '../../native/TouchGate';
import { BackArrowButton } from './BackArrowButton';

interface Props {
  visible: boolean;
  onPress: () => void;
}

/** Leads from the second page of a sheet back to its first; it fades away while there is none to go back to. */
export function BackButton({ visible, onPress }: Props) {
  const fade = useAnimatedStyle(
    () => ({ opacity: withTiming(visible ? 1 : 0, { duration: 200 }) }),
    [visible],
  );
  return (
    <Animated.View style={[styles.place, fade]}>
      <TouchGate open={visible}>
        <BackArrowButton onPress={onPress} />
      </TouchGate>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ place: { alignSelf: 'flex-start', marginTop: 20, marginLeft: 20 } });
