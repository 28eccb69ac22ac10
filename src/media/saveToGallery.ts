import { getApiLevel } from '../native/device';
import { saveToLibrary } from '../native/photoLibrary';

const FIRST_API_LEVEL_WITH_ALBUMS = 29;

/** Saves a photo or video file among the pictures that the phone took itself. */
export const saveToDCIMFolder = (uri: string): Promise<void> =>
  saveToLibrary(uri, (getApiLevel() ?? 0) >= FIRST_API_LEVEL_WITH_ALBUMS ? 'Camera' : undefined);

/** A name for a photo or video that leaves the app; `extension` comes without its dot. */
export const createFileName = (extension: string) =>
  `Brivet_${Date.now()}_${Math.floor(Math.random() * 101)}.${extension}`;
