import type { ImageStyle, StyleProp } from 'react-native';

export interface CachedImageSource {
  uri?: string;
  priority?: 'low' | 'normal' | 'high';
}

export interface CachedImageProps {
  source: CachedImageSource;
  /** What a recycled view shows now: with a new key, the picture before is gone at once. */
  recyclingKey?: string;
  /** How the picture fills its box; "cover" unless given. */
  contentFit?: 'cover' | 'contain';
  /** In points; sharp unless given. */
  blurRadius?: number;
  style?: StyleProp<ImageStyle>;
  accessibilityLabel?: string;
  testID?: string;
  /** Reports come only while the picture is fetched from the network. */
  onProgress?: () => void;
  onLoad?: () => void;
  onError?: () => void;
  /** Comes once for each load, whether it succeeded or failed. */
  onLoadEnd?: () => void;
}
