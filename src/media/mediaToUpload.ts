import type { MediaTypes } from '../core/mediaTypes';
import type { CropRectangle } from '../native/deviceTypes';

interface CapturedImage {
  type: typeof MediaTypes.capturedImage;
  uri: string;
  width: number;
  height: number;
}

export interface CameraRollImage {
  type: typeof MediaTypes.cameraRollImage;
  uri: string;
  width: number;
  height: number;
  /** The square that is sent; null until the sender has chosen it. */
  crop: CropRectangle | null;
}

interface CapturedVideo {
  type: typeof MediaTypes.capturedVideo;
  /** The camera's recording. */
  uri: string;
  /** The square cut from it, which is what is sent. */
  croppedUri: string;
  /** Seconds. */
  duration: number;
  /** Bytes of the square video. */
  fileSize?: number;
}

export type MediaToUpload = CapturedImage | CameraRollImage | CapturedVideo;
