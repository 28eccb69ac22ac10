/*
 * Plays a moment's video in a square, with the thumbnail on top until the first frame is there. A
 * remote video is first fetched through the video cache, and the player is mounted only once there
 * is a file to play. A failed fetch is noted with useLoadAttempts, whose attempt number makes the
 * effect run again.
 */
import { memo, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';
import { logger } from '../core/logger';
import { CachedImage } from '../native/CachedImage';
import { useLoadAttempts } from '../native/useLoadAttempts';
import { Video } from '../native/video';
import { useDimensions } from '../ui/useDimensions';
import { cacheVideoAsync } from './videoCache';

interface VideoMomentProps {
  videoUrl: string;
  thumbnailUrl: string;
  shouldVideoPlay: boolean;
  /** The moment has not left the phone yet, so its video is a local file. */
  isLocalMoment: boolean;
  /**
   * The width; without it the square is as wide as the camera's picture. The height follows from
   * the aspect ratio.
   */
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** A muted, looping square; the thumbnail stands in until there is a picture. */
export const VideoMoment = memo(function VideoMoment({
  videoUrl,
  thumbnailUrl,
  shouldVideoPlay,
  isLocalMoment,
  size,
  style,
}: VideoMomentProps) {
  const { cameraWidth } = useDimensions();
  // Never goes back to false, so a new address does not bring the thumbnail back over the former
  // video.
  const [loaded, setLoaded] = useState(false);
  const source = useVideoSource(videoUrl, isLocalMoment);

  return (
    <View style={[styles.square, { width: size ?? cameraWidth }, style]}>
      {source && (
        <Video
          uri={source}
          paused={!shouldVideoPlay}
          muted
          loop
          contentFit="contain"
          style={StyleSheet.absoluteFill}
          onFirstFrame={() => setLoaded(true)}
          onError={(cause) =>
            logger.error(new Error(`Video playback error: ${cause.message}`, { cause }), 'VideoMoment')
          }
        />
      )}
      {!loaded && (
        <Animated.View exiting={FadeOut.duration(200)} style={StyleSheet.absoluteFill}>
          <CachedImage source={{ uri: thumbnailUrl }} style={StyleSheet.absoluteFill} />
        </Animated.View>
      )}
    </View>
  );
});

/** The former video keeps playing until the next one is there. */
function useVideoSource(videoUrl: string, isLocalMoment: boolean) {
  const [source, setSource] = useState(isLocalMoment ? videoUrl : undefined);
  const { attempt, noteFailure } = useLoadAttempts(videoUrl);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt loads it again.
  useEffect(() => {
    if (isLocalMoment) {
      // The initial state counts only at the first render, so a later change of address has to be
      // set here.
      setSource(videoUrl);
      return;
    }
    // Belongs to this run of the effect alone. The cleanup clears it, so a slow fetch of a former
    // address can't replace the newer video.
    let current = true;
    cacheVideoAsync(videoUrl).then(
      (file) => current && setSource(file),
      (cause) => {
        logger.error(new Error('Video loading error', { cause }), 'VideoMoment');
        // A failure of an outdated run is logged but must not count against the address now shown.
        if (current) noteFailure();
      },
    );
    return () => {
      current = false;
    };
  }, [videoUrl, isLocalMoment, attempt, noteFailure]);
  return source;
}

const styles = StyleSheet.create({ square: { aspectRatio: 1 } });
