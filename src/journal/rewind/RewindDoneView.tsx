/*
 * Draws the controls around an ended rewind: a header with closing, titles and saving, a row for
 * sharing, and a confirmation that covers everything for a moment after saving. One download state
 * drives the button's icon, whether it can be pressed, and the confirmation. It goes from idle to
 * loading, then to saved or straight back to idle, and saved ends by a timer.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { toFileUri } from '../../media/toFileUri';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';
import { useDimensions } from '../../ui/useDimensions';
import { RewindShareRow } from './RewindShareRow';
import { type RewindFile, saveRewindVideo } from './shareRewindVideo';

/**
 * Includes the 300 ms in which the confirmation fades in, so it stands fully visible for about
 * 1200 ms.
 */
const SAVED_SIGN_MS = 1500;

/**
 * The address is left out because it is derived below from the path of the video.
 */
interface Props extends Omit<RewindFile, 'uri'> {
  title?: string;
  videoPath: string;
  onClose: () => void;
}

/** Around the film when it has ended. */
export function RewindDoneView({ title, videoPath, location, campaign, onClose }: Props) {
  const { insets } = useDimensions();
  // One description of the film serves both saving and the share row, so both handle the same file
  // and carry the same location and campaign.
  const file = { uri: toFileUri(videoPath), location, campaign };
  const [downloadState, setDownloadState] = useState<'idle' | 'loading' | 'saved'>('idle');
  // Leaving the saved state also enables the button again. The cleanup stops the timer if the view
  // goes away earlier.
  useEffect(() => {
    if (downloadState !== 'saved') return;
    const timer = setTimeout(() => setDownloadState('idle'), SAVED_SIGN_MS);
    return () => clearTimeout(timer);
  }, [downloadState]);
  const save = async () => {
    // Set before the wait, so that the spinner shows and the button is disabled while the file is
    // saved.
    setDownloadState('loading');
    // A result that is not truthy leads back to idle without the confirmation, and saving can be
    // tried again.
    setDownloadState((await saveRewindVideo(file)) ? 'saved' : 'idle');
  };
  // The view fills the screen but takes no touches itself, so a press between the header and the
  // share row reaches the film below, where it pauses or resumes.
  return (
    <View pointerEvents="box-none" style={styles.view}>
      <View style={[styles.header, { paddingTop: insets.top + 12 }]}>
        <HapticPressable
          style={styles.button}
          resetAnimationOnPress
          accessibilityLabel={t('dismiss')}
          onPress={onClose}
        >
          <BrivetVectorDrawable resourceName="ic_close" style={styles.close} />
        </HapticPressable>
        <View style={styles.titles}>
          <BrivetText variant="footnote" weight={700} fontSize={15} color="WHITE40" textAlign="center">
            {title ?? t('rewind_title')}
          </BrivetText>
          <BrivetText variant="body" weight={700} textAlign="center">
            {t('rewind_share_with_friends')}
          </BrivetText>
        </View>
        <HapticPressable
          style={styles.button}
          disabled={downloadState !== 'idle'}
          accessibilityLabel={t('download')}
          onPress={save}
        >
          {downloadState === 'loading' ? (
            <ActivityIndicator size={24} color={colors.WHITE} />
          ) : (
            <BrivetVectorDrawable
              resourceName={downloadState === 'saved' ? 'ic_checkmark' : 'ic_save'}
              style={styles.icon}
            />
          )}
        </HapticPressable>
      </View>
      <RewindShareRow file={file} />
      <SavedConfirmation shown={downloadState === 'saved'} />
    </View>
  );
}

/**
 * Stays mounted while hidden, so that it can fade out as well as in. It therefore lets touches
 * through and is hidden from screen readers until it is shown.
 */
function SavedConfirmation({ shown }: { shown: boolean }) {
  const opacity = useSharedValue(0);
  useEffect(() => {
    opacity.value = withTiming(shown ? 1 : 0, { duration: 300 });
  }, [shown, opacity]);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.value }));
  return (
    <Animated.View pointerEvents="none" aria-hidden={!shown} style={[styles.confirmation, fade]}>
      <View style={styles.circle}>
        <BrivetVectorDrawable resourceName="ic_checkmark" style={styles.checkmark} />
      </View>
      <BrivetText variant="body" weight={600} fontSize={18}>
        {t('rewind_save_to_gallery')}
      </BrivetText>
    </Animated.View>
  );
}

/**
 * The space between pushes the header to the top and the share row to the bottom. The confirmation
 * is positioned absolutely and does not disturb that.
 */
const styles = StyleSheet.create({
  view: { flex: 1, justifyContent: 'space-between' },
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, paddingBottom: 16 },
  button: { width: 52, height: 52, alignItems: 'center', justifyContent: 'center' },
  close: { width: 32, height: 32 },
  icon: { width: 18, height: 18 },
  titles: { flex: 1, marginHorizontal: 8, gap: 4 },
  confirmation: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
  circle: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
    backgroundColor: colors.WHITE,
  },
  checkmark: { width: 22, height: 22, tintColor: colors.BLACK },
});
