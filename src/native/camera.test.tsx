/*
 * Mounts the camera in a small host component, keeps its callbacks as a list of strings and takes
 * pictures both ways, through the photo output and through the ref. The host hands its output out
 * through a module variable set on each render, so nothing can be captured before the first
 * render. A rerender with `isActive` off then shows how each way refuses: the snapshot gives
 * undefined, the capture rejects.
 */
import { render, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import { makeMutable } from 'react-native-reanimated';
import { Camera, useCameraDevice, usePhotoOutput } from './camera';
import type { CameraHandle, PhotoOutput } from './cameraTypes';
import { readAsBase64 } from './files';
import { getImageSize } from './images';

const camera = createRef<CameraHandle>();
const zoom = makeMutable(1);
let output: PhotoOutput;

function Viewfinder({ isActive, onEvent }: { isActive: boolean; onEvent(event: string): void }) {
  output = usePhotoOutput({});
  const device = useCameraDevice('front');
  if (!device) return null;
  return (
    <Camera
      ref={camera}
      device={device}
      output={output}
      isActive={isActive}
      zoom={zoom}
      mirrorMode="on"
      exposure={0}
      onError={(error) => onEvent(error.message)}
      onConfigured={() => onEvent('configured')}
      onStarted={() => onEvent('started')}
      onPreviewStarted={() => onEvent('preview started')}
      onPreviewStopped={() => onEvent('preview stopped')}
    />
  );
}

test('takes photos that differ while it runs, and none when it is off', async () => {
  const events: string[] = [];
  const page = render(<Viewfinder isActive onEvent={(event) => events.push(event)} />);
  await waitFor(() => expect(events).toEqual(['configured', 'started', 'preview started']));

  const photo = await output.capture({ flashMode: 'off', enableShutterSound: false });
  // Photos and snapshots answer a bare path, so the scheme is put in front for the file helpers.
  const first = `file://${await photo.saveToTemporaryFile()}`;
  const snapshot = await camera.current?.takeSnapshot();
  const second = `file://${await snapshot?.saveToTemporaryFile('jpg', 85)}`;
  expect(await getImageSize(first)).toEqual({ width: photo.width, height: photo.height });
  expect(await readAsBase64(first)).not.toBe(await readAsBase64(second));

  page.rerender(<Viewfinder isActive={false} onEvent={(event) => events.push(event)} />);
  // No waiting is needed here: `rerender` runs the effects and their cleanups before it returns.
  expect(events.at(-1)).toBe('preview stopped');
  expect(await camera.current?.takeSnapshot()).toBeUndefined();
  await expect(output.capture({ flashMode: 'off', enableShutterSound: false })).rejects.toThrow(
    'not yet ready',
  );
});
