/*
 * Draws a card with the title of a rewind and a play label, and opens the rewind screen when it is
 * pressed. The whole card is one button; the play label has no press handler of its own. The title
 * comes from the event's playback settings, with a translated text when there is none.
 */
import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { logTappedTimeTravelEntry } from '../../telemetry/events/journal';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';
import type { RewindEvent } from './rewindRecords';

/**
 * Shared by the card and its picture, whose width follows from it: 3.64 times 100 gives 364.
 */
const HEIGHT = 100;

/** Offers the film of the month below the calendar. */
export function JournalRewindBanner({ event: { playbackConfig } }: { event: RewindEvent }) {
  const navigation = useNavigation();
  const open = () => {
    // The same value goes to the log and to the screen, so that what the screen logs can be
    // matched with this tap.
    const location = 'journaling_banner';
    logTappedTimeTravelEntry({ location, campaign: playbackConfig.campaign });
    navigation.navigate('MonthlyRewind', { location });
  };
  // The gradient and the picture are positioned absolutely and come first, so they lie behind the
  // title and the play label and take no room in the row.
  return (
    <HapticPressable style={styles.card} onPress={open}>
      <LinearGradient colors={['transparent', colors.GOLD_PRIMARY20]} style={StyleSheet.absoluteFill} />
      <BrivetVectorDrawable resourceName="img_rewind_banner" style={styles.picture} />
      <BrivetText variant="title3" weight={700} style={styles.title}>
        {playbackConfig.title ?? t('rewind_banner_title')}
      </BrivetText>
      <View style={styles.play}>
        <BrivetVectorDrawable resourceName="ic_play" style={styles.playIcon} />
        <BrivetText variant="chatMessage" weight={700} style={styles.playLabel}>
          {t('rewind_banner_play')}
        </BrivetText>
      </View>
    </HapticPressable>
  );
}

/**
 * Hiding the overflow cuts the gradient and the picture at the round corners, and the picture also
 * at the right edge of a card narrower than 364.
 */
const styles = StyleSheet.create({
  card: {
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 24,
    borderRadius: 32,
    overflow: 'hidden',
    backgroundColor: colors.JOURNALING_REWIND_BANNER_BACKGROUND,
  },
  // From the left, so that a narrow card covers its pictures with the button and not with the title.
  picture: { position: 'absolute', left: 0, top: 0, height: HEIGHT, width: 3.64 * HEIGHT },
  title: { maxWidth: 150 },
  play: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 30,
    backgroundColor: colors.GOLD_PRIMARY,
  },
  playIcon: { width: 12.5, height: 14, tintColor: colors.BLACK },
  playLabel: { color: colors.BLACK },
});
