import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { TouchGate } from '../native/TouchGate';

interface Props {
  /** Whether its time has come; until then it can't be touched, focused or read out. */
  isOpen: boolean;
  opacityStyle: AnimatedStyle<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** One of two layers in the same place: the one for the viewfinder, the other for the captured photo. */
export const StageLayer = ({ isOpen, opacityStyle, style, children }: Props) => (
  <Animated.View
    pointerEvents="box-none"
    aria-hidden={!isOpen}
    style={[StyleSheet.absoluteFill, opacityStyle]}
  >
    <TouchGate open={isOpen} style={[styles.fill, style]}>
      {children}
    </TouchGate>
  </Animated.View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
