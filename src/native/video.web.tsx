import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { useFileUri } from './files';
import type { VideoProps } from './videoTypes';

/** A video without controls that leaves other apps' sound alone. */
export function Video({
  ref,
  uri,
  style,
  contentFit = 'cover',
  paused = false,
  muted = false,
  loop = false,
  onReady,
  onFirstFrame,
  onPlayingChange,
  onEnd,
  onError,
}: VideoProps) {
  const video = useRef<HTMLVideoElement>(null);
  const source = useFileUri(uri);

  const play = () => {
    // Refused until the page was touched once, or cut short by a pause: the video then just stands still.
    video.current?.play()?.catch(() => {});
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new source starts like the first
  useEffect(() => {
    if (paused) video.current?.pause();
    else play();
  }, [paused, source]);

  useImperativeHandle(ref, () => ({
    play,
    pause: () => video.current?.pause(),
    seek(seconds) {
      if (video.current) video.current.currentTime = seconds;
    },
  }));

  return (
    <View style={style}>
      <video
        ref={video}
        src={source}
        muted={muted}
        playsInline
        style={{ width: '100%', height: '100%', objectFit: contentFit }}
        onLoadedData={() => {
          onReady?.();
          onFirstFrame?.();
        }}
        onPlaying={() => onPlayingChange?.(true)}
        onPause={() => onPlayingChange?.(false)}
        // With the element's own `loop` no end would ever be reported.
        onEnded={({ currentTarget }) => {
          onEnd?.();
          // It can have been paused in the moment in which it ended.
          if (!loop || paused) return;
          currentTarget.currentTime = 0;
          play();
        }}
        onError={({ currentTarget }) =>
          onError?.(new Error(currentTarget.error?.message || `The video ${uri} does not play.`))
        }
      />
    </View>
  );
}
