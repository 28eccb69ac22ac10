import { cacheDirectory, fileExists, toPath, writeText } from '../../native/files';
import { discardCapture } from './discardCapture';

test('the camera leaves no files behind, and people keep the pictures that they have picked', async () => {
  const files = ['photo.jpg', 'recording.mp4', 'square.mp4', 'picked.jpg'].map(
    (name) => cacheDirectory + name,
  );
  const [photo = '', recording = '', square = '', picked = ''] = files;
  await Promise.all(files.map((uri) => writeText(uri, uri)));
  const size = { width: 1, height: 1 };
  await discardCapture({ ...size, type: 'capturedImage', uri: toPath(photo) });
  await discardCapture({ type: 'capturedVideo', uri: toPath(recording), croppedUri: square, duration: 1 });
  await discardCapture({ ...size, type: 'cameraRollImage', uri: picked, crop: null });
  expect(await Promise.all(files.map(fileExists))).toEqual([false, false, false, true]);
});
