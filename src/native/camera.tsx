import { useCallback, useImperativeHandle, useMemo, useState } from 'react';
import { useAnimatedReaction } from 'react-native-reanimated';
import {
  type CameraOutput,
  type CameraRef,
  Camera as PhoneCamera,
  type CameraDevice as PhoneCameraDevice,
  useOrientation,
  useCameraDevice as usePhoneCameraDevice,
  useCameraDevices as usePhoneCameraDevices,
  usePhotoOutput as usePhonePhotoOutput,
  useVideoOutput as usePhoneVideoOutput,
} from 'react-native-vision-camera';
import { scheduleOnRN } from 'react-native-worklets';
import type {
  CameraDevice,
  CameraHandle,
  CameraPosition,
  CameraProps,
  DeviceOrientation,
  PhotoOutput,
  PhotoOutputOptions,
  VideoOutput,
  VideoOutputOptions,
} from './cameraTypes';

export const useCameraDevice = (position: CameraPosition): CameraDevice | undefined =>
  usePhoneCameraDevice(position);

export const useCameraDevices = (): CameraDevice[] => usePhoneCameraDevices();

export const useDeviceOrientation = (): DeviceOrientation | undefined => useOrientation('device');

/** The library's own output behind each of ours, which is what its view wants. */
const phoneOutputs = new WeakMap<PhotoOutput | VideoOutput, CameraOutput>();

export function usePhotoOutput(options: PhotoOutputOptions): PhotoOutput {
  const phoneOutput = usePhonePhotoOutput(options);
  return useMemo(() => {
    const output: PhotoOutput = {
      get currentResolution() {
        return phoneOutput.currentResolution;
      },
      async capture(captureOptions) {
        const photo = await phoneOutput.capturePhoto(captureOptions, {});
        return {
          width: photo.width,
          height: photo.height,
          isMirrored: photo.isMirrored,
          saveToTemporaryFile: () => photo.saveToTemporaryFileAsync(),
          release: () => photo.dispose(),
        };
      },
    };
    phoneOutputs.set(output, phoneOutput);
    return output;
  }, [phoneOutput]);
}

export function useVideoOutput(options: VideoOutputOptions): VideoOutput {
  const phoneOutput = usePhoneVideoOutput(options);
  return useMemo(() => {
    const output: VideoOutput = {
      get currentResolution() {
        return phoneOutput.currentResolution;
      },
      async createRecorder() {
        const recorder = await phoneOutput.createRecorder({});
        return {
          start: (onFinished, onError) => recorder.startRecording((path) => onFinished(path), onError),
          stop: () => recorder.stopRecording(),
          cancel: () => recorder.cancelRecording(),
        };
      },
    };
    phoneOutputs.set(output, phoneOutput);
    return output;
  }, [phoneOutput]);
}

/** The live picture of the camera, covering its view. */
export function Camera({ ref, device, output, zoom, ...props }: CameraProps) {
  const phoneOutput = phoneOutputs.get(output);
  const outputs = useMemo(() => (phoneOutput ? [phoneOutput] : []), [phoneOutput]);
  // The library gives a new one whenever it has set up the camera anew.
  const [camera, setCamera] = useState<CameraRef | null>(null);
  useImperativeHandle(
    ref,
    (): CameraHandle => ({
      async takeSnapshot() {
        const image = await camera?.takeSnapshot();
        return (
          image && {
            width: image.width,
            height: image.height,
            saveToTemporaryFile: (format, quality) => image.saveToTemporaryFileAsync(format, quality),
            release: () => image.dispose(),
          }
        );
      },
      async focusTo(point) {
        await camera?.focusTo(point);
      },
    }),
    [camera],
  );

  const setZoom = useCallback(
    // A newer zoom rejects those that it overtakes.
    (ratio: number) => void camera?.controller?.setZoom(ratio).catch(() => {}),
    [camera],
  );
  // Handed a shared value, the library wants one more package for following it.
  useAnimatedReaction(
    () => zoom.value,
    (ratio) => scheduleOnRN(setZoom, ratio),
  );

  return (
    <PhoneCamera
      {...props}
      ref={setCamera}
      // By default it has a window of its own, which neither fades, moves nor is cut with the page.
      implementationMode="compatible"
      // Every device of this seam is one that the library gave out.
      device={device as PhoneCameraDevice}
      outputs={outputs}
    />
  );
}
