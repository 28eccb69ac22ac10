/*
 * Lays two layers over the live picture: a progress line around its edge, and the buttons for
 * mode, flash and zoom. The line is driven from outside through progressBarRef, while the buttons
 * read their values and handlers from the camera setup. The two layers fade apart from each other,
 * because they take different opacities from motion.
 */
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { canCropVideo } from '../../native/videoTransformer';
import { HomeCaptureStage } from '../../navigation/captureStage';
import { useCameraThemeProps } from '../../ui/cameraThemes';
import { useDimensions } from '../../ui/useDimensions';
import { CaptureGate } from '../CaptureGate';
import type { PageMotion } from '../usePageMotion';
import { BorderProgressBar, type BorderProgressBarHandle } from './BorderProgressBar';
import { CameraFlashOverlay } from './CameraFlashOverlay';
import { CameraToggleOverlay } from './CameraToggleOverlay';
import { CameraZoomOverlay } from './CameraZoomOverlay';
import { FadingOverlay } from './FadingOverlay';
import type { CameraSetup } from './useCameraSetup';
import { VIEWFINDER_RADIUS } from './viewfinderRadius';

interface Props {
  camera: CameraSetup;
  motion: PageMotion;
  /**
   * Passed straight to BorderProgressBar, so whoever owns the ref can drive the line without
   * redrawing these controls.
   */
  progressBarRef: Ref<BorderProgressBarHandle>;
}

/** The buttons laid on the live picture, and the line that runs around it during a recording. */
export function ViewfinderControls({ camera, motion, progressBarRef }: Props) {
  const { cameraWidth } = useDimensions();
  const { accent } = useCameraThemeProps();
  // The zoom button needs a camera that goes wider than neutral. With a range of 0.5 to 8 neutral
  // is 1 and the button shows; with 2 to 4 neutral is 2, equal to the minimum, and it stays away,
  // as it does without a device, when both are 1.
  const { zoomProps } = camera;
  const opacity = motion.cameraOverlayButtonsOpacity;
  // The line's layer takes no touches, since it covers the whole picture, and it stands outside
  // CaptureGate so that the test for PRECAPTURE does not apply to it.
  return (
    <>
      <View pointerEvents="none" style={StyleSheet.absoluteFill}>
        <FadingOverlay opacity={motion.borderProgressBarOpacity}>
          <BorderProgressBar
            ref={progressBarRef}
            size={cameraWidth}
            borderRadius={VIEWFINDER_RADIUS}
            color={accent}
          />
        </FadingOverlay>
      </View>
      <CaptureGate
        isOpen={({ stage }) => stage === HomeCaptureStage.PRECAPTURE}
        style={StyleSheet.absoluteFill}
      >
        {canCropVideo && (
          <CameraToggleOverlay
            cameraType={camera.cameraType}
            onCameraTypeChange={camera.onCameraTypeChange}
            opacity={opacity}
          />
        )}
        {camera.flashAvailable && (
          <CameraFlashOverlay
            flashMode={camera.flashMode}
            onToggleFlash={camera.onToggleFlash}
            opacity={opacity}
          />
        )}
        {zoomProps.minZoom < zoomProps.neutralZoom && (
          <CameraZoomOverlay
            zoomProps={zoomProps}
            backFacing={camera.cameraPosition === 'back'}
            opacity={opacity}
          />
        )}
      </CaptureGate>
    </>
  );
}
