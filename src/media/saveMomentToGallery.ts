import { fetchMedia } from './fetchMedia';
import { saveToDCIMFolder } from './saveToGallery';

/** Keeps a moment's video, or its photo, among the phone's own pictures. */
export const saveMomentToGallery = async (moment: { thumbnail_url: string; video_url?: string }) =>
  saveToDCIMFolder(
    await (moment.video_url
      ? fetchMedia(moment.video_url, 'video')
      : fetchMedia(moment.thumbnail_url, 'photo')),
  );
