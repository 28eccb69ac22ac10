/*
 * Writes real text files through the files module, discards captures that point at them, and
 * checks which files are left. The photo library is mocked, and its mock is slowed down in the
 * second test to make a save overlap with a discard of the same video.
 */
import { delay } from '../../core/async';
import { cacheDirectory, fileExists, toPath, writeText } from '../../native/files';
import { saveToLibrary } from '../../native/photoLibrary';
import { saveCapture } from '../library/saveCapture';
import { discardCapture } from './discardCapture';

jest.mock('../../native/photoLibrary');

test('the camera leaves no files behind, and people keep the pictures that they have picked', async () => {
  const files = ['photo.jpg', 'recording.mp4', 'square.mp4', 'picked.jpg'].map(
    (name) => cacheDirectory + name,
  );
  const [photo = '', recording = '', square = '', picked = ''] = files;
  await Promise.all(files.map((uri) => writeText(uri, uri)));
  const size = { width: 1, height: 1 };
  // The uri goes in as `toPath` returns it, so the file is found only because `discardCapture`
  // puts each one through `toFileUri`.
  await discardCapture({ ...size, type: 'capturedImage', uri: toPath(photo) });
  await discardCapture({ type: 'capturedVideo', uri: toPath(recording), croppedUri: square, duration: 1 });
  await discardCapture({ ...size, type: 'cameraRollImage', uri: picked, crop: null });
  expect(await Promise.all(files.map(fileExists))).toEqual([false, false, false, true]);
});

test('a video that is closed while it is being saved is saved first', async () => {
  const square = `${cacheDirectory}saved.mp4`;
  await writeText(square, square);
  const video = {
    type: 'capturedVideo',
    uri: `${cacheDirectory}whole.mp4`,
    croppedUri: square,
    duration: 1,
  } as const;
  let wasThere = false;
  jest.mocked(saveToLibrary).mockImplementation(async (uri) => {
    await delay(50);
    wasThere = await fileExists(uri);
  });
  // `saveCapture` is called first, so there is a save to wait for. The mock looks for the file
  // only after 50 ms: a discard that didn't wait would have deleted it by then.
  await Promise.all([saveCapture(video), discardCapture(video)]);
  expect(wasThere).toBe(true);
  expect(await fileExists(square)).toBe(false);
});
