import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

export type CameraPosition = 'front' | 'back';
export type DeviceOrientation = 'up' | 'right' | 'down' | 'left';

export interface Size {
  width: number;
  height: number;
}

export interface DynamicRange {
  bitDepth: string;
  colorSpace: string;
}

export interface CameraDevice {
  readonly id: string;
  readonly modelID: string;
  readonly localizedName: string;
  readonly type: string;
  readonly position: string;
  readonly isVirtualDevice: boolean;
  readonly physicalDevices: readonly CameraDevice[];
  readonly minZoom: number;
  readonly maxZoom: number;
  readonly zoomLensSwitchFactors: readonly number[];
  readonly minExposureBias: number;
  readonly maxExposureBias: number;
  readonly hasFlash: boolean;
  readonly hasTorch: boolean;
  readonly supportsFocusMetering: boolean;
  readonly supportsLowLightBoost: boolean;
  readonly supportsExposureBias: boolean;
  readonly supportsPhotoHDR: boolean;
  readonly focalLength?: number;
  readonly lensAperture: number;
  readonly supportedFPSRanges: readonly { min: number; max: number }[];
  readonly supportedVideoDynamicRanges: readonly DynamicRange[];
  getSupportedResolutions(kind: 'video' | 'photo' | 'stream'): Size[];
}

export interface PhotoOutputOptions {
  targetResolution?: Size;
  qualityPrioritization?: 'speed' | 'balanced' | 'quality';
}

interface CaptureOptions {
  flashMode: 'on' | 'off';
  enableShutterSound: boolean;
}

export interface Photo extends Size {
  readonly isMirrored: boolean;
  /** Answers the file's path, without a scheme. */
  saveToTemporaryFile(): Promise<string>;
  /** Gives the picture's memory back. Call it when the photo is saved or not wanted. */
  release(): void;
}

export interface PhotoOutput {
  readonly currentResolution?: Size;
  capture(options: CaptureOptions): Promise<Photo>;
}

export interface VideoOutputOptions {
  targetResolution: Size;
  targetBitRate?: number;
  enableAudio: boolean;
  fileType: 'mp4' | 'mov';
}

export interface Recorder {
  /** `onFinished` gets the path of the video. */
  start(onFinished: (path: string) => void, onError: (error: Error) => void): Promise<void>;
  stop(): Promise<void>;
  /** Stops and drops what was recorded. */
  cancel(): Promise<void>;
}

export interface VideoOutput {
  readonly currentResolution?: Size;
  createRecorder(): Promise<Recorder>;
}

/** A picture of what the viewfinder shows. */
export interface Snapshot extends Size {
  /** `quality` from 0 to 100. Answers the file's path, without a scheme. */
  saveToTemporaryFile(format: 'jpg', quality: number): Promise<string>;
  release(): void;
}

export interface CameraHandle {
  takeSnapshot(): Promise<Snapshot | undefined>;
  /** A point of the view, in its own coordinates. */
  focusTo(point: { x: number; y: number }): Promise<void>;
}

/** What the camera has settled on, of all that was asked of it. */
export interface CameraSession {
  readonly selectedFPS?: number;
  readonly selectedVideoStabilizationMode?: string;
  readonly selectedPreviewStabilizationMode?: string;
  readonly selectedVideoDynamicRange?: DynamicRange;
  readonly isPhotoHDREnabled: boolean;
  readonly nativePixelFormat: string;
  readonly autoFocusSystem: string;
  readonly isBinned: boolean;
}

export interface CameraProps {
  ref?: Ref<CameraHandle>;
  style?: StyleProp<ViewStyle>;
  device: CameraDevice;
  /** One at a time. */
  output: PhotoOutput | VideoOutput;
  isActive: boolean;
  zoom: SharedValue<number>;
  mirrorMode: 'on' | 'auto';
  exposure: number;
  torchMode?: 'on' | 'off';
  onError(error: Error): void;
  onConfigured(): void;
  onSessionConfigSelected?(session: CameraSession): void;
  onStarted(): void;
  onPreviewStarted(): void;
  onPreviewStopped(): void;
}
