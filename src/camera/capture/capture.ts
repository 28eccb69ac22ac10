import type { MusicCaptionData } from '../../captions/display/music/musicCaptionData';
import type { ReviewCaptionData } from '../../captions/display/review/reviewCaptionData';
import type { WeatherCaptionData } from '../../captions/display/weather/weatherCaptionData';
import type { CameraRollImage, MediaToUpload } from '../../media/mediaToUpload';
import { HomeCaptureStage } from '../../navigation/captureStage';
import type { CaptureTrigger } from '../captureButton/captureTrigger';
import { everyone, type Recipients } from '../recipients/recipients';

/** How the media came about, for the statistics of the send. Times are in milliseconds. */
export interface CaptureInformation {
  tapToRender: number;
  methodCallToRender: number;
  captureMethod: 'takePhoto' | 'takeSnapshot' | 'takeSnapshotFallback';
  isMirrored: boolean;
  captureTriggerStart: CaptureTrigger;
  captureTriggerEnd: CaptureTrigger | null;
}

/** What people choose while their photo is on screen. */
export interface CaptureChoices extends Recipients {
  /** The caption in view, counted in the captions on offer. */
  overlayIndex: number;
  textCaption: string;
  textCaptionInputVisible: boolean;
  textCaptionLinesCount: number;
  review: ReviewCaptionData;
  /** The keyboard is up for the comment of the review. */
  isCommenting: boolean;
  music: MusicCaptionData | null;
  weather: WeatherCaptionData | null;
}

/** Everything about one capture, from the live viewfinder to the photo on its way. */
export interface Capture extends CaptureChoices {
  stage: HomeCaptureStage;
  /** Shown over the viewfinder; after a cancel it stays until the controls have faded. */
  mediaToUpload: MediaToUpload | null;
  information: CaptureInformation;
}

export type CaptureEvent =
  | { type: 'photoStarted' }
  /** From the phone's library. */
  | { type: 'photoPicked'; media: CameraRollImage }
  | { type: 'recordingStarted'; trigger: CaptureTrigger }
  | { type: 'recordingStopped'; trigger: CaptureTrigger }
  | { type: 'mediaReady'; media: MediaToUpload; information?: CaptureInformation }
  | { type: 'mediaLoaded' }
  | { type: 'cancelled' }
  | { type: 'sendStarted' }
  | { type: 'sendAccepted' }
  | { type: 'sendFailed' }
  /** The page has played its farewell to the sent photo. */
  | { type: 'sendFinished' }
  /** The preview may go; a newer one stays. */
  | { type: 'mediaHidden'; media: MediaToUpload | null }
  | { type: 'chosen'; choices: Partial<CaptureChoices> };

type StageEvent = Exclude<CaptureEvent['type'], 'mediaHidden' | 'chosen'>;

const { PRECAPTURE, VIDEO_RECORDING, MEDIA_PROCESSING, MEDIA_LOADING, POSTCAPTURE, SENDING, SENT } =
  HomeCaptureStage;

/** An event that comes in any other stage is late or pressed twice, and changes nothing. */
const TRANSITIONS: Record<StageEvent, { from: readonly HomeCaptureStage[]; to: HomeCaptureStage }> = {
  photoStarted: { from: [PRECAPTURE], to: MEDIA_PROCESSING },
  photoPicked: { from: [PRECAPTURE], to: MEDIA_PROCESSING },
  recordingStarted: { from: [PRECAPTURE], to: VIDEO_RECORDING },
  recordingStopped: { from: [VIDEO_RECORDING], to: MEDIA_PROCESSING },
  mediaReady: { from: [MEDIA_PROCESSING], to: MEDIA_LOADING },
  mediaLoaded: { from: [MEDIA_PROCESSING, MEDIA_LOADING], to: POSTCAPTURE },
  cancelled: { from: [VIDEO_RECORDING, MEDIA_PROCESSING, MEDIA_LOADING, POSTCAPTURE], to: PRECAPTURE },
  sendStarted: { from: [POSTCAPTURE], to: SENDING },
  sendAccepted: { from: [SENDING], to: SENT },
  sendFailed: { from: [SENDING], to: POSTCAPTURE },
  sendFinished: { from: [SENT], to: PRECAPTURE },
};

const nothingWritten = {
  textCaption: '',
  textCaptionInputVisible: false,
  textCaptionLinesCount: 1,
  review: { rating: 0, ratingComment: '' },
  isCommenting: false,
  music: null,
};

export const initialCapture: Capture = {
  stage: PRECAPTURE,
  mediaToUpload: null,
  ...everyone,
  ...nothingWritten,
  weather: null,
  overlayIndex: 0,
  information: {
    tapToRender: 0,
    methodCallToRender: 0,
    captureMethod: 'takePhoto',
    isMirrored: false,
    captureTriggerStart: 'software-tap',
    captureTriggerEnd: null,
  },
};

export function captureReducer(capture: Capture, event: CaptureEvent): Capture {
  if (event.type === 'chosen') {
    // The input opens a moment after the press on the caption, and the photo may have gone in between.
    if (event.choices.textCaptionInputVisible && !areCaptionsOpen(capture)) return capture;
    return { ...capture, ...event.choices };
  }
  if (event.type === 'mediaHidden') {
    return capture.mediaToUpload === event.media
      ? { ...capture, mediaToUpload: null, overlayIndex: 0 }
      : capture;
  }
  const { from, to } = TRANSITIONS[event.type];
  if (!from.includes(capture.stage)) return capture;
  return { ...capture, ...getChanges(capture, event), stage: to };
}

function getChanges({ information, textCaption }: Capture, event: CaptureEvent): Partial<Capture> {
  switch (event.type) {
    case 'photoStarted':
      return { ...nothingWritten, mediaToUpload: null, overlayIndex: 0 };
    case 'photoPicked':
      return { ...nothingWritten, mediaToUpload: event.media, overlayIndex: 0 };
    case 'recordingStarted':
      return {
        ...nothingWritten,
        mediaToUpload: null,
        overlayIndex: 0,
        information: { ...information, captureTriggerStart: event.trigger, captureTriggerEnd: null },
      };
    case 'recordingStopped':
      return { information: { ...information, captureTriggerEnd: event.trigger } };
    case 'mediaReady':
      return { mediaToUpload: event.media, information: event.information ?? information };
    case 'sendStarted':
      // Whoever sends while still typing leaves the input without its last tidying.
      return { textCaption: textCaption.trim(), textCaptionInputVisible: false };
    case 'cancelled':
      return { ...everyone, textCaptionInputVisible: false };
    case 'sendFinished':
      return { ...everyone, mediaToUpload: null, overlayIndex: 0 };
    default:
      return {};
  }
}

const FIRST_STAGES: readonly HomeCaptureStage[] = [PRECAPTURE, VIDEO_RECORDING, MEDIA_PROCESSING];
/** While the photo loads, its friends can be seen and so be picked: a tap that came to nothing would leave everybody. */
const UNTOUCHABLE_STAGES: readonly HomeCaptureStage[] = [VIDEO_RECORDING, MEDIA_PROCESSING, SENDING, SENT];

/** The viewfinder is on screen, not yet a photo. */
export const isFirstStage = (stage: HomeCaptureStage) => FIRST_STAGES.includes(stage);

/** The page is at work; only the capture button takes touches. */
export const isBusy = ({ stage }: Pick<Capture, 'stage'>) => UNTOUCHABLE_STAGES.includes(stage);

/** There is a photo to write on, and nothing at work on it. */
export const areCaptionsOpen = (capture: Capture) =>
  capture.mediaToUpload !== null && capture.stage !== PRECAPTURE && !isBusy(capture);

/** While somebody writes, the controls are out of sight, and a finger there only means to end the writing. */
export const areControlsOpen = (capture: Capture) =>
  !isBusy(capture) && !capture.textCaptionInputVisible && !capture.isCommenting;
