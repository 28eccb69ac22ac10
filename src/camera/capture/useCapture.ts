import { useStore } from 'jotai';
import { useEffect, useMemo } from 'react';
import { captureStageAtom, type HomeCaptureStage } from '../../navigation/captureStage';
import { pressGroup, pressRecipient } from '../recipients/recipients';
import {
  type Capture,
  type CaptureChoices,
  type CaptureEvent,
  captureReducer,
  initialCapture,
} from './capture';
import { captureAtom } from './captureAtom';

export interface CaptureControl {
  /** The capture as it is now, for steps that finish long after the press that began them. */
  getCapture(): Capture;
  /** Answers whether the event came at its time. One that came late changes nothing. */
  dispatch(event: CaptureEvent): boolean;
}

/**
 * Moves the capture on, without drawing the page again. `onStageChange` runs in the same turn as the change, so
 * that what fades with the stage starts with it.
 */
export function useCapture(onStageChange: (stage: HomeCaptureStage) => void) {
  const store = useStore();
  // The capture outlives the page, and one that was left in the middle would lock the tabs.
  useEffect(
    () => () => {
      store.set(captureAtom, initialCapture);
      store.set(captureStageAtom, initialCapture.stage);
    },
    [store],
  );

  return useMemo(() => {
    const capture: CaptureControl = {
      getCapture: () => store.get(captureAtom),
      dispatch(event) {
        const before = store.get(captureAtom);
        const after = captureReducer(before, event);
        store.set(captureAtom, after);
        if (after.stage !== before.stage) {
          onStageChange(after.stage);
          store.set(captureStageAtom, after.stage);
        }
        return after !== before;
      },
    };
    return { ...capture, choose: createChoosers(capture) };
  }, [store, onStageChange]);
}

/** One function for each choice, for the components that make it. */
function createChoosers({ getCapture, dispatch }: CaptureControl) {
  const chooser =
    <Key extends keyof CaptureChoices>(key: Key) =>
    (choice: CaptureChoices[Key]) =>
      void dispatch({ type: 'chosen', choices: { [key]: choice } });
  return {
    recipient: (id: string) => void dispatch({ type: 'chosen', choices: pressRecipient(getCapture(), id) }),
    group: (id: string) => void dispatch({ type: 'chosen', choices: pressGroup(getCapture(), id) }),
    overlay: chooser('overlayIndex'),
    caption: chooser('textCaption'),
    captionInput: chooser('textCaptionInputVisible'),
    captionLines: chooser('textCaptionLinesCount'),
    review: chooser('review'),
    commenting: chooser('isCommenting'),
    music: chooser('music'),
    weather: chooser('weather'),
  };
}

export type CaptureChoosers = ReturnType<typeof createChoosers>;
