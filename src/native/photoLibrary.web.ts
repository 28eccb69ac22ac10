/*
 * Provides a photo library in the browser. Photos come from `phone.photoLibrary` if it is set,
 * otherwise from a computed list whose files are drawn when a page first needs them. The time in a
 * drawn photo's file name determines its size and scene, so the same name leads to the same
 * picture. Saving becomes a download.
 */
import { createScene } from './browser/drawnScene';
import { phone } from './browser/phone';
import { notePhoneAction } from './browser/phoneActions';
import type { LibraryPage, LibraryPhoto, LibraryQuery } from './deviceTypes';
import { fileExists, readContent, writeContent } from './files';
import { getContext } from './images';
import { saveAsDownload } from './share';

export type { LibraryPage, LibraryPhoto, LibraryQuery } from './deviceTypes';

const FOLDER = 'file:///photos/';
const DAY = 86_400_000;
/** As phones take them: upright, across, square, and a picture of the screen. */
const SIZES = [
  { width: 810, height: 1080 },
  { width: 1080, height: 810 },
  { width: 1080, height: 1080 },
  { width: 540, height: 1170 },
] as const;

/** The photos of the library, newest first. */
export async function getPhotos({ first, after, from, to }: LibraryQuery): Promise<LibraryPage> {
  // Both bounds are inclusive, and a missing one leaves that side open.
  const photos = (phone.photoLibrary ?? listDrawnPhotos()).filter(
    ({ takenAt }) => takenAt >= (from ?? 0) && takenAt <= (to ?? Infinity),
  );
  // Without a cursor, `findIndex` gives -1 and the page starts at 0. A cursor that is no longer in
  // the list starts from the beginning too.
  const start = photos.findIndex(({ uri }) => uri === after) + 1;
  const page = photos.slice(start, start + first);
  await Promise.all(
    page.map(async ({ uri }) => {
      if (uri.startsWith(FOLDER) && !(await fileExists(uri))) await drawPhoto(uri);
    }),
  );
  return { photos: page, hasNextPage: start + first < photos.length, endCursor: page.at(-1)?.uri };
}

/** Three photos for each of the last 20 days. */
function listDrawnPhotos(): LibraryPhoto[] {
  const today = Math.floor(Date.now() / DAY);
  return Array.from({ length: 60 }, (_, index) => {
    // The three photos of a day lie six hours apart, counting back from midnight UTC. Index 4 is
    // 18:00 two days ago: one day back from today's midnight, then six hours. Times fall as the
    // index grows, which keeps the list newest first.
    const takenAt = (today - Math.floor(index / 3)) * DAY - (index % 3) * (DAY / 4);
    return { uri: `${FOLDER}${takenAt}.jpg`, ...getSize(takenAt), takenAt };
  });
}

/**
 * These times are whole multiples of six hours, so the remainder is a valid index into the sizes.
 */
const getSize = (takenAt: number) => SIZES[(takenAt / (DAY / 4)) % SIZES.length] ?? SIZES[0];

async function drawPhoto(uri: string) {
  const takenAt = Number(uri.slice(FOLDER.length, -'.jpg'.length));
  const { width, height } = getSize(takenAt);
  const side = Math.max(width, height);
  const canvas = new OffscreenCanvas(width, height);
  const context = getContext(canvas);
  // Centres the square scene so that the canvas crops it evenly: at 810 by 1080 the side is 1080
  // and the shift is -135 across and 0 down.
  context.translate((width - side) / 2, (height - side) / 2);
  createScene(takenAt / 1000).draw(context, side, 0);
  await writeContent(uri, await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 }));
}

/** Saves a local file into the named album, or into the library's default place. */
export async function saveToLibrary(uri: string, albumName?: string): Promise<void> {
  notePhoneAction('saveToLibrary', uri, albumName);
  saveAsDownload(await readContent(uri), uri.split('/').at(-1) ?? 'brivet');
}
