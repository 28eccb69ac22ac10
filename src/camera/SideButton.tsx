import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';

export interface SideButtonProps {
  /** The whole button takes no touches. */
  isDisabled: boolean;
  /** The viewfinder is on screen, so the first face takes the touches. */
  isFirstStage: boolean;
  firstStageOpacityStyle: AnimatedStyle<ViewStyle>;
  secondStageOpacityStyle: AnimatedStyle<ViewStyle>;
}

interface Props extends SideButtonProps {
  /** For the viewfinder. */
  firstFace?: ReactNode;
  /** For the captured photo. */
  secondFace: ReactNode;
}

/** A button beside the capture button, with two faces that fade into one another. */
export const SideButton = ({
  isDisabled,
  isFirstStage,
  firstStageOpacityStyle,
  secondStageOpacityStyle,
  firstFace,
  secondFace,
}: Props) => (
  <View pointerEvents={isDisabled ? 'none' : 'auto'} style={styles.button}>
    <Animated.View
      pointerEvents={isFirstStage ? 'auto' : 'none'}
      aria-hidden={!isFirstStage}
      style={[styles.face, firstStageOpacityStyle]}
    >
      {firstFace}
    </Animated.View>
    <Animated.View
      pointerEvents={isFirstStage ? 'none' : 'auto'}
      aria-hidden={isFirstStage}
      style={[styles.face, secondStageOpacityStyle]}
    >
      {secondFace}
    </Animated.View>
  </View>
);

const styles = StyleSheet.create({
  button: { width: 44, height: 44 },
  face: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
