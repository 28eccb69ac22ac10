/*
 * Plays one sound and draws its state as a button inside a progress ring. `useSound` owns the
 * player and turns its status into three display values and two actions; the component only picks
 * the icon, the label and the action from them. Effects start playback, rewind at the end and log
 * load errors.
 */
import { type AudioMode, setAudioModeAsync, useAudioPlayer, useAudioPlayerStatus } from 'expo-audio';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { logger } from '../../../core/logger';
import { t } from '../../../i18n/t';
import { AnimatedCircularProgress } from '../../../ui/AnimatedCircularProgress';
import { BrivetSpinner } from '../../../ui/BrivetSpinner';
import { HapticPressable } from '../../../ui/buttons/HapticPressable';
import { BrivetVectorDrawable } from '../../../ui/icons/VectorDrawable';

interface Props {
  audioUri: string;
  autoPlay?: boolean;
}

/** Plays a sound, with a ring that shows how much of it has been heard. */
export function AudioPlayerWithControls(props: Props) {
  const { isLoadingSound, isPlaying, progressPercentage, play, pause } = useSound(props);
  return (
    <HapticPressable
      onPress={isPlaying ? pause : play}
      accessibilityLabel={t(isPlaying ? 'stop' : 'now_playing')}
    >
      <AnimatedCircularProgress percentage={progressPercentage} />
      <View style={styles.center}>
        {isLoadingSound ? (
          <BrivetSpinner size={30} />
        ) : (
          <BrivetVectorDrawable {...(isPlaying ? STOP : PLAY)} />
        )}
      </View>
    </HapticPressable>
  );
}

/** Other apps grow quiet meanwhile, and do not stop. */
const AUDIO_MODE: AudioMode = {
  interruptionMode: 'duckOthers',
  playsInSilentMode: true,
  allowsRecording: false,
  shouldPlayInBackground: false,
  shouldRouteThroughEarpiece: false,
};

function useSound({ audioUri, autoPlay = false }: Props) {
  // The status refreshes every 150 ms, which sets how finely the ring advances.
  const player = useAudioPlayer(audioUri, { updateInterval: 150 });
  const status = useAudioPlayerStatus(player);
  const { duration, currentTime, didJustFinish, error } = status;

  // The audio mode holds for the whole app, not just for this player. Playback doesn't wait for
  // it, and a failure to set it is only logged.
  useEffect(() => {
    setAudioModeAsync(AUDIO_MODE).catch(logger.error);
    if (autoPlay) player.play();
  }, [player, autoPlay]);

  // A finished player stays at its end, where another play would have nothing left to sound.
  // Pausing first and then seeking to 0 leaves it ready to be heard again, without starting over
  // by itself.
  useEffect(() => {
    if (!didJustFinish) return;
    player.pause();
    player.seekTo(0).catch(logger.error);
  }, [didJustFinish, player]);

  useEffect(() => {
    if (error) logger.error(new Error('Failed to load sound.', { cause: error }), 'AudioPlayer');
  }, [error]);

  // A known duration counts as loaded too, so the spinner goes as soon as either sign arrives.
  const isLoaded = status.isLoaded || duration > 0;
  // Progress is a percentage with one decimal: 10 s of 30 s gives Math.round(333.3) / 10 = 33.3.
  // While the duration is still 0 it stays 0, which avoids a division by zero.
  return {
    isLoadingSound: !isLoaded,
    isPlaying: isLoaded && status.playing,
    progressPercentage: duration > 0 ? Math.round((currentTime / duration) * 1000) / 10 : 0,
    play: () => player.play(),
    pause: () => player.pause(),
  };
}

const styles = StyleSheet.create({
  center: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  stop: { width: 24, height: 24, top: -2 },
  play: { width: 25, height: 28, left: 3 },
});

/**
 * The small offsets in these styles shift each icon within the ring: stop 2 up, play 3 to the
 * right.
 */
const STOP = { resourceName: 'ic_stop', style: styles.stop } as const;
const PLAY = { resourceName: 'ic_play', style: styles.play } as const;
