import { useMemo } from 'react';
import { type SharedValue, withTiming } from 'react-native-reanimated';
import type { HomeCaptureStage } from '../navigation/captureStage';
import { UI_TRANSITION_DURATION } from './captureButton/captureButtonConstants';

/** Each drives what fades together. */
export interface StageOpacities {
  /** The side buttons and what lies under the capture button. */
  uiOpacity: SharedValue<number>;
  /** The shell's floating header. */
  topLevelHeaderOpacity: SharedValue<number>;
  /** The camera page's own header. */
  headerOpacity: SharedValue<number>;
  overlayDotsOpacity: SharedValue<number>;
  cameraOverlayButtonsOpacity: SharedValue<number>;
  borderProgressBarOpacity: SharedValue<number>;
  captureOverlaysOpacity: SharedValue<number>;
  /** 1 shows the controls of the viewfinder, 0 those of the captured photo. */
  controlsOpacity: SharedValue<number>;
  navBarOpacity: SharedValue<number>;
}

type Targets = Partial<Record<keyof StageOpacities, number>>;

const photoOnScreen: Targets = {
  uiOpacity: 1,
  topLevelHeaderOpacity: 0,
  headerOpacity: 1,
  overlayDotsOpacity: 1,
  cameraOverlayButtonsOpacity: 0,
  borderProgressBarOpacity: 0,
  captureOverlaysOpacity: 1,
  controlsOpacity: 0,
  navBarOpacity: 0,
};

/** What a stage doesn't name stays as it is. */
export const STAGE_OPACITIES: Record<HomeCaptureStage, Targets> = {
  PRECAPTURE: {
    uiOpacity: 1,
    topLevelHeaderOpacity: 1,
    headerOpacity: 0,
    overlayDotsOpacity: 0,
    cameraOverlayButtonsOpacity: 1,
    borderProgressBarOpacity: 1,
    captureOverlaysOpacity: 0,
    controlsOpacity: 1,
    navBarOpacity: 1,
  },
  VIDEO_RECORDING: {
    uiOpacity: 0.5,
    topLevelHeaderOpacity: 0.5,
    headerOpacity: 0,
    overlayDotsOpacity: 0,
    cameraOverlayButtonsOpacity: 0.5,
    borderProgressBarOpacity: 1,
    captureOverlaysOpacity: 0,
    controlsOpacity: 1,
    navBarOpacity: 0.5,
  },
  MEDIA_PROCESSING: {
    uiOpacity: 0.5,
    topLevelHeaderOpacity: 0.5,
    headerOpacity: 0,
    overlayDotsOpacity: 0,
    cameraOverlayButtonsOpacity: 0,
    borderProgressBarOpacity: 0,
    captureOverlaysOpacity: 0,
    controlsOpacity: 1,
    navBarOpacity: 0.5,
  },
  MEDIA_LOADING: photoOnScreen,
  POSTCAPTURE: photoOnScreen,
  SENDING: { overlayDotsOpacity: 0, controlsOpacity: 0, navBarOpacity: 0 },
  SENT: { controlsOpacity: 0, navBarOpacity: 0 },
};

/** Captions leave faster, so that none hangs over the live picture. */
const getDuration = (key: string, target: number) =>
  key === 'captureOverlaysOpacity' && target === 0 ? UI_TRANSITION_DURATION / 2 : UI_TRANSITION_DURATION;

/** Gives the function that fades everything from where it stands to where a stage wants it. */
export function useAnimateToStage(opacities: StageOpacities) {
  return useMemo(
    () => (stage: HomeCaptureStage) => {
      for (const [key, target] of Object.entries(STAGE_OPACITIES[stage])) {
        opacities[key as keyof StageOpacities].value = withTiming(target, {
          duration: getDuration(key, target),
        });
      }
    },
    [opacities],
  );
}
