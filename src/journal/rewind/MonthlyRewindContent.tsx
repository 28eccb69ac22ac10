/*
 * Leads through a rewind in up to three phases: a countdown if the event asks for one, the film,
 * and the view with the sharing options. The video card stays mounted in all of them, and the
 * phase decides whether it is visible, paused or can be pressed. The countdown moves the phase on
 * when it begins to fade, the card does so when the film ends, and each move logs its event.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { logBeganTimeTravel, logFinishedTimeTravel } from '../../telemetry/events/journal';
import { colors } from '../../ui/colors';
import type { RewindVideo } from './makeRewindVideo';
import { RewindCountdownView } from './RewindCountdownView';
import { RewindDoneView } from './RewindDoneView';
import { RewindVideoCard } from './RewindVideoCard';
import type { RewindEvent } from './rewindRecords';

const SHRINK = { duration: 560, dampingRatio: 0.8 };
const RISE = { mass: 1, stiffness: 100, damping: 18 };
const RISES_FROM = 30;

interface Props extends RewindVideo {
  event: RewindEvent;
  /** From where people came. */
  location: string;
  onClose: () => void;
}

/** A countdown, the film, and at its end the ways to keep and share it. */
export function MonthlyRewindContent({ moments, videoPath, event, location, onClose }: Props) {
  const { playsCountdown, campaign } = event.playbackConfig;
  const [phase, setPhase] = useState<'countdown' | 'playing' | 'done'>(
    playsCountdown ? 'countdown' : 'playing',
  );
  // Kept apart from the phase, because the countdown has to stay mounted while it fades out over a
  // film that already plays.
  const [isCounting, setCounting] = useState(playsCountdown);
  const [isPaused, setPaused] = useState(false);

  const isDone = phase === 'done';
  // Two values, because the shrinking of the card and the rising of the view around it follow
  // different springs.
  const shrunkProgress = useSharedValue(0);
  const doneProgress = useSharedValue(0);
  useEffect(() => {
    if (!isDone) return;
    shrunkProgress.value = withSpring(1, SHRINK);
    doneProgress.value = withSpring(1, RISE);
  }, [isDone, shrunkProgress, doneProgress]);
  // The view starts invisible and 30 points too low; at a progress of 0.5 it is half opaque and 15
  // points below its place.
  const done = useAnimatedStyle(() => ({
    opacity: doneProgress.value,
    transform: [{ translateY: RISES_FROM * (1 - doneProgress.value) }],
  }));

  const momentsCount = moments.length;
  useEffect(() => {
    if (phase === 'playing') logBeganTimeTravel({ location, campaign, momentsCount, prefetched: false });
    if (phase === 'done') logFinishedTimeTravel({ location, campaign, momentsCount });
  }, [phase, location, campaign, momentsCount]);

  // Both callbacks have to keep their identity: the countdown's effect depends on them, and a new
  // one would clear its timers and start them again.
  const startFilm = useCallback(() => setPhase('playing'), []);
  const endCountdown = useCallback(() => setCounting(false), []);

  return (
    <View style={styles.screen}>
      <RewindVideoCard
        videoPath={videoPath}
        lastMoment={moments.at(-1)}
        shrunkProgress={shrunkProgress}
        visible={phase !== 'countdown'}
        paused={phase === 'countdown' || isPaused}
        onPress={isDone ? () => setPaused((paused) => !paused) : undefined}
        onEnd={() => setPhase('done')}
      />
      {isCounting && <RewindCountdownView onFadeOut={startFilm} onComplete={endCountdown} />}
      {isDone && (
        <Animated.View pointerEvents="box-none" style={[StyleSheet.absoluteFill, done]}>
          <RewindDoneView
            title={event.widgetConfig?.title}
            videoPath={videoPath}
            location={location}
            campaign={campaign}
            onClose={onClose}
          />
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.BLACK } });
