/*
 * Plays one address through an expo-video player that the props steer and that reports back
 * through the callbacks. The effects and the handle hang on the player, so a new address, which
 * brings a new player, gets the same settings again.
 */
import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useImperativeHandle } from 'react';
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
  const player = useVideoPlayer(uri, (created) => {
    created.audioMixingMode = 'mixWithOthers';
  });

  useEffect(() => {
    player.muted = muted;
    player.loop = loop;
  }, [player, muted, loop]);
  // Starts playback too: a new player stands still until this effect first runs.
  useEffect(() => {
    if (paused) player.pause();
    else player.play();
  }, [player, paused]);

  useEventListener(player, 'statusChange', ({ status, error }) => {
    if (status === 'readyToPlay') onReady?.();
    // The player may report an error without a message; the address then tells which video failed.
    if (status === 'error') onError?.(new Error(error?.message ?? `The video ${uri} does not play.`));
  });
  useEventListener(player, 'playingChange', ({ isPlaying }) => onPlayingChange?.(isPlaying));
  useEventListener(player, 'playToEnd', () => onEnd?.());

  // Rebuilt with the player, so the parent's ref does not steer a replaced one.
  useImperativeHandle(
    ref,
    () => ({
      play: () => player.play(),
      pause: () => player.pause(),
      seek: (seconds) => {
        player.currentTime = seconds;
      },
    }),
    [player],
  );

  return (
    <VideoView
      player={player}
      style={style}
      contentFit={contentFit}
      nativeControls={false}
      surfaceType="textureView"
      useExoShutter={false}
      onFirstFrameRender={onFirstFrame}
    />
  );
}
