import { atom, useAtom, useAtomValue } from 'jotai';

/** Where the camera page stands, from the live viewfinder to the photo on its way. */
export const HomeCaptureStage = {
  PRECAPTURE: 'PRECAPTURE',
  VIDEO_RECORDING: 'VIDEO_RECORDING',
  MEDIA_PROCESSING: 'MEDIA_PROCESSING',
  MEDIA_LOADING: 'MEDIA_LOADING',
  POSTCAPTURE: 'POSTCAPTURE',
  SENDING: 'SENDING',
  SENT: 'SENT',
} as const;

export type HomeCaptureStage = (typeof HomeCaptureStage)[keyof typeof HomeCaptureStage];

export const captureStageAtom = atom<HomeCaptureStage>(HomeCaptureStage.PRECAPTURE);

/** Whether a photo is being taken, looked at or sent. */
export const isCapturingAtom = atom((get) => get(captureStageAtom) !== HomeCaptureStage.PRECAPTURE);
export const useIsCapturing = () => useAtomValue(isCapturingAtom);

/** Draws again with each stage. Only the camera page may call the setter: it moves everything else along with the stage. */
export const useCaptureStage = () => useAtom(captureStageAtom);
