/*
 * Shows the photo's song, or a button that picks one. The song itself belongs to the parent; only
 * the pick in progress lives here, as a flag for display and a timer that delivers the song.
 * Without a chosen service the button opens the sheet to choose one. A change of the capturing
 * state or an unmount cancels the pick.
 */
import { useStore } from 'jotai';
import { useEffect, useRef, useState } from 'react';
import { LinearTransition } from 'react-native-reanimated';
import { LocalCaptionType } from '../../../core/captionTypes';
import { t } from '../../../i18n/t';
import { isCapturingAtom } from '../../../navigation/captureStage';
import { logMusicCaptionPickSongTapped } from '../../../telemetry/events/captions';
import { HapticPressable } from '../../../ui/buttons/HapticPressable';
import { colors } from '../../../ui/colors';
import { openSheet } from '../../../ui/sheets/openSheets';
import { Caption } from '../../display/Caption';
import { MusicInfo } from '../../display/music/MusicInfo';
import type { MusicCaptionData } from '../../display/music/musicCaptionData';
import { describeCaption } from '../describeCaption';
import { chooseMusicProviderSheet } from './ChooseMusicProviderSheet';
import { useMusicCaptionContext } from './MusicCaptionProvider';
import { sampleSong } from './sampleSong';

interface Props {
  musicCaptionData: MusicCaptionData | null;
  setMusicCaptionData(song: MusicCaptionData | null): void;
}

const PICK_DURATION = 2000;

/** The song that goes with the photo; a press picks what is playing now. */
export function MusicCaptionOverlayWritePath({ musicCaptionData, setMusicCaptionData }: Props) {
  const { currentMusicProvider } = useMusicCaptionContext();
  const [isPicking, setPicking] = useState(false);
  // A ref, because pick and the effect's cleanup need the same handle and a change to it need not
  // render anything.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  // A song that was asked for one photo must not land on the next.
  const store = useStore();
  useEffect(() => {
    const stopPicking = () => {
      clearTimeout(timer.current);
      setPicking(false);
    };
    // Subscribes to the store directly, so the timer is cleared as the atom changes rather than
    // after a later render.
    const stopFollowing = store.sub(isCapturingAtom, stopPicking);
    return () => {
      stopFollowing();
      // Without this, the timer could still hand a song to the parent after the component has
      // gone.
      stopPicking();
    };
  }, [store]);

  function pick() {
    if (currentMusicProvider !== 'spotify') return;
    // Leaves at most one timer pending, so a repeated pick can't deliver twice.
    clearTimeout(timer.current);
    // The old song goes first: if the pick is cancelled halfway, the photo has no song rather than
    // the previous one.
    setMusicCaptionData(null);
    setPicking(true);
    timer.current = setTimeout(() => {
      setPicking(false);
      setMusicCaptionData(sampleSong);
    }, PICK_DURATION);
  }

  // While a pick runs, the loading button has priority over any song the parent still passes.
  if (musicCaptionData && !isPicking) {
    return (
      <MusicInfo
        isAnimated
        musicCaptionData={musicCaptionData}
        onPress={() => {
          pick();
          if (currentMusicProvider) {
            logMusicCaptionPickSongTapped(currentMusicProvider === 'spotify' ? 'spotify' : 'apple');
          }
        }}
      />
    );
  }
  return (
    <NowPlayingButton
      loading={isPicking}
      onPress={() => (currentMusicProvider ? pick() : openSheet(chooseMusicProviderSheet))}
    />
  );
}

interface NowPlayingProps {
  loading: boolean;
  onPress(): void;
}

/**
 * Disabled while loading, so a press can't restart the wait. The label is replaced only during
 * that time; otherwise the caption inside speaks for the button.
 */
const NowPlayingButton = ({ loading, onPress }: NowPlayingProps) => (
  <HapticPressable
    accessibilityLabel={loading ? t('loading') : undefined}
    disabled={loading}
    onPress={onPress}
    layout={LinearTransition}
  >
    <Caption
      isAnimated
      loading={loading}
      backgroundColors={[colors.CAPTION_REGULAR_BG]}
      {...describeCaption(LocalCaptionType.MUSIC)}
    />
  </HapticPressable>
);
