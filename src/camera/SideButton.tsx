import type { ReactNode } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import type { AnimatedStyle } from 'react-native-reanimated';
import { TouchGate } from '../native/TouchGate';
import { StageLayer } from './StageLayer';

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
  <TouchGate open={!isDisabled} style={styles.button}>
    <StageLayer isOpen={isFirstStage} opacityStyle={firstStageOpacityStyle} style={styles.face}>
      {firstFace}
    </StageLayer>
    <StageLayer isOpen={!isFirstStage} opacityStyle={secondStageOpacityStyle} style={styles.face}>
      {secondFace}
    </StageLayer>
  </TouchGate>
);

const styles = StyleSheet.create({
  button: { width: 44, height: 44 },
  face: { alignItems: 'center', justifyContent: 'center' },
});
