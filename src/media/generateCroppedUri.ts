import { cropVideo } from '../native/videoTransformer';
import { toFileUri } from './toFileUri';

/** Cuts a recording to a square of that side. Takes and gives a path without a scheme. */
export const generateCroppedUri = (path: string, size: number) => cropVideo(toFileUri(path), size, size);
