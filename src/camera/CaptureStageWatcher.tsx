import { useEffect } from 'react';
import { HomeCaptureStage } from '../navigation/captureStage';
import { useIsCurrentScreen, useSetCurrentScreen } from '../navigation/ScreenProvider';
import { useBackButtonListener } from '../ui/useBackButtonListener';
import { useCaptureSelector } from './capture/captureAtom';
import { type CaptionKeyboard, useCaptionKeyboard } from './useCaptionKeyboard';

const { VIDEO_RECORDING, POSTCAPTURE, SENDING, SENT } = HomeCaptureStage;
const PHOTO_STAGES: HomeCaptureStage[] = [POSTCAPTURE, SENDING, SENT];

interface Props extends Omit<CaptionKeyboard, 'isActive'> {
  /** Leaves the recording or the photo. Answers whether there was anything to leave. */
  goBack(): boolean;
}

/** What changes with the stage of the capture without being drawn. */
export function CaptureStageWatcher({ goBack, ...keyboard }: Props) {
  const stage = useCaptureSelector((capture) => capture.stage);
  useScreenInStep(stage);
  useBackButtonListener(goBack, stage !== POSTCAPTURE && stage !== VIDEO_RECORDING);
  useCaptionKeyboard({ ...keyboard, isActive: stage === POSTCAPTURE });
  return null;
}

/**
 * A notification or the widget may lead away from a photo that is yet to be sent. It waits here, and whoever comes
 * back finds it as they left it.
 */
function useScreenInStep(stage: HomeCaptureStage) {
  const setCurrentScreen = useSetCurrentScreen();
  const hasPhoto = PHOTO_STAGES.includes(stage);
  const isOutOfStep = useIsCurrentScreen(hasPhoto ? 'camera' : 'capture');
  useEffect(() => {
    if (isOutOfStep) setCurrentScreen(hasPhoto ? 'capture' : 'camera');
  }, [isOutOfStep, hasPhoto, setCurrentScreen]);
}
