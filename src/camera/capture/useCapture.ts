import { atom, useAtomValue, useStore } from 'jotai';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { HomeCaptureStage, useCaptureStage } from '../../navigation/captureStage';
import { pressRecipient } from '../recipients/recipients';
import {
  type Capture,
  type CaptureChoices,
  type CaptureEvent,
  captureReducer,
  initialCapture,
} from './capture';

export interface CaptureControl {
  /** The capture as it is now, for steps that finish long after the drawing that began them. */
  getCapture(): Capture;
  /** Answers whether the event came at its time. One that came late changes nothing. */
  dispatch(event: CaptureEvent): boolean;
}

/**
 * Holds the one capture of the camera page. `onStageChange` runs in the same turn as the change, so
 * that what fades with the stage starts with it.
 */
export function useCapture(onStageChange: (stage: HomeCaptureStage) => void) {
  const store = useStore();
  const [captureAtom] = useState(() => atom(initialCapture));
  const capture = useAtomValue(captureAtom);
  const [, publishStage] = useCaptureStage();

  const goToCaptureStage = useCallback(
    (stage: HomeCaptureStage) => {
      onStageChange(stage);
      publishStage(stage);
    },
    [onStageChange, publishStage],
  );
  // The published stage outlives the page, and a page that left in the middle would lock the tabs.
  useEffect(() => publishStage(HomeCaptureStage.PRECAPTURE), [publishStage]);

  const control = useMemo(
    (): CaptureControl => ({
      getCapture: () => store.get(captureAtom),
      dispatch(event: CaptureEvent) {
        const before = store.get(captureAtom);
        const after = captureReducer(before, event);
        store.set(captureAtom, after);
        if (after.stage !== before.stage) goToCaptureStage(after.stage);
        return after !== before;
      },
    }),
    [store, captureAtom, goToCaptureStage],
  );
  const choose = useMemo(() => createChoosers(control), [control]);
  return { capture, choose, ...control };
}

/** One function for each choice, for the components that make it. */
function createChoosers({ getCapture, dispatch }: CaptureControl) {
  const chooser =
    <Key extends keyof CaptureChoices>(key: Key) =>
    (choice: CaptureChoices[Key]) =>
      void dispatch({ type: 'chosen', choices: { [key]: choice } });
  return {
    recipient: (id: string) => void dispatch({ type: 'chosen', choices: pressRecipient(getCapture(), id) }),
    overlay: chooser('overlayIndex'),
    caption: chooser('textCaption'),
    captionInput: chooser('textCaptionInputVisible'),
    captionLines: chooser('textCaptionLinesCount'),
  };
}
