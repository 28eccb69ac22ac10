import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { CaptureGate } from './CaptureGate';
import { areControlsOpen } from './capture/capture';
import { StageLayer } from './StageLayer';

export interface SideButtonProps {
  /** 1 shows the face for the viewfinder, 0 that for the captured photo. */
  controlsOpacity: SharedValue<number>;
}

interface Props extends SideButtonProps {
  /** The whole button takes no touches, whatever the stage. */
  isDisabled?: boolean;
  /** For the viewfinder. */
  firstFace: ReactNode;
  /** For the captured photo. */
  secondFace: ReactNode;
}

/** A button beside the capture button, with two faces that fade into one another. */
export const SideButton = ({ controlsOpacity, isDisabled = false, firstFace, secondFace }: Props) => (
  <CaptureGate isOpen={(capture) => !isDisabled && areControlsOpen(capture)} style={styles.button}>
    <StageLayer showsWith="viewfinder" controlsOpacity={controlsOpacity} style={styles.face}>
      {firstFace}
    </StageLayer>
    <StageLayer showsWith="photo" controlsOpacity={controlsOpacity} style={styles.face}>
      {secondFace}
    </StageLayer>
  </CaptureGate>
);

const styles = StyleSheet.create({
  button: { width: 44, height: 44 },
  face: { alignItems: 'center', justifyContent: 'center' },
});
