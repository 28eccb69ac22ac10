import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoMomentProps {
  videoUrl: string;
  thumbnailUrl: string;
  shouldVideoPlay: boolean;
  /** The moment has not left the phone yet, so its video is a local file. */
  isLocalMoment: boolean;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

export function VideoMoment(_props: VideoMomentProps) {
  return null;
}
