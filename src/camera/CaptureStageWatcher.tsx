import { HomeCaptureStage } from '../navigation/captureStage';
import { useBackButtonListener } from '../ui/useBackButtonListener';
import { useCaptureSelector } from './capture/captureAtom';
import { type CaptionKeyboard, useCaptionKeyboard } from './useCaptionKeyboard';

const { VIDEO_RECORDING, MEDIA_LOADING, POSTCAPTURE } = HomeCaptureStage;

interface Props extends Omit<CaptionKeyboard, 'isActive'> {
  /** Leaves the recording or the photo. Answers whether there was anything to leave. */
  goBack(): boolean;
}

/** What changes with the stage of the capture without being drawn. */
export function CaptureStageWatcher({ goBack, ...keyboard }: Props) {
  const stage = useCaptureSelector((capture) => capture.stage);
  useBackButtonListener(goBack, stage !== POSTCAPTURE && stage !== VIDEO_RECORDING);
  useCaptionKeyboard({ ...keyboard, isActive: stage === MEDIA_LOADING || stage === POSTCAPTURE });
  return null;
}
