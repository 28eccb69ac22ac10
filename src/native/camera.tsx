import { useMemo } from 'react';
import {
  type CameraOutput,
  Camera as PhoneCamera,
  type CameraDevice as PhoneCameraDevice,
  useOrientation,
  useCameraDevice as usePhoneCameraDevice,
  useCameraDevices as usePhoneCameraDevices,
  usePhotoOutput as usePhonePhotoOutput,
  useVideoOutput as usePhoneVideoOutput,
} from 'react-native-vision-camera';
import type {
  CameraDevice,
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
export function Camera({ ref, device, output, ...props }: CameraProps) {
  const phoneOutput = phoneOutputs.get(output);
  const outputs = useMemo(() => (phoneOutput ? [phoneOutput] : []), [phoneOutput]);
  return (
    <PhoneCamera
      {...props}
      ref={(camera) => {
        const handle = camera && {
          async takeSnapshot() {
            const image = await camera.takeSnapshot();
            return {
              width: image.width,
              height: image.height,
              saveToTemporaryFile: (format: 'jpg', quality: number) =>
                image.saveToTemporaryFileAsync(format, quality),
              release: () => image.dispose(),
            };
          },
          focusTo: (point: { x: number; y: number }) => camera.focusTo(point),
        };
        if (typeof ref === 'function') ref(handle);
        else if (ref) ref.current = handle;
      }}
      // Every device of this seam is one that the library gave out.
      device={device as PhoneCameraDevice}
      outputs={outputs}
    />
  );
}
