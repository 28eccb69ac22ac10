import { logger } from '../../core/logger';
import { deleteFile, documentDirectory, downloadFile } from '../../native/files';
import { shareFile } from '../../native/share';
import { watermarkImage } from '../../native/watermark';
import { logSharedMoment } from '../../telemetry/events/moments';

const isLocal = (uri: string) => uri.startsWith('file:');

/** Offers a moment's still picture, with the app's mark on it, to the other apps. Resolves once they are shown. */
export async function shareMoment({ thumbnail_url }: { thumbnail_url: string }): Promise<void> {
  const ownCopies: string[] = [];
  let picture = thumbnail_url;
  if (!isLocal(picture)) {
    try {
      picture = await downloadPicture(picture);
      ownCopies.push(picture);
    } catch (cause) {
      logger.error(new Error('Error downloading image to share', { cause }), 'History');
      return;
    }
  }
  try {
    picture = await watermarkImage(picture);
    ownCopies.push(picture);
  } catch (error) {
    console.error(`Error watermarking image ${picture}`, error);
  }
  // People may look at the share sheet for as long as they like; nothing waits for them.
  shareImage(picture).finally(() => Promise.all(ownCopies.map(deleteFile)));
}

async function downloadPicture(url: string) {
  // Two shares at once each need their own file.
  const { status, uri } = await downloadFile(url, `${documentDirectory}temp_${Date.now()}.jpg`);
  if (status !== 200) throw new Error(`${url} answered ${status}.`);
  return uri;
}

async function shareImage(uri: string) {
  try {
    await shareFile(uri, 'image/*');
    logSharedMoment();
  } catch (error) {
    console.error(error);
  }
}
