import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface VideoHandle {
  play(): void;
  pause(): void;
  /** In seconds from the start. */
  seek(seconds: number): void;
}

export interface VideoProps {
  ref?: Ref<VideoHandle>;
  uri: string;
  style?: StyleProp<ViewStyle>;
  contentFit?: 'cover' | 'contain';
  /** Plays while false. */
  paused?: boolean;
  muted?: boolean;
  loop?: boolean;
  onReady?(): void;
  onFirstFrame?(): void;
  onPlayingChange?(isPlaying: boolean): void;
  /** At each end, also when the video starts again by itself. */
  onEnd?(): void;
  onError?(error: Error): void;
}
