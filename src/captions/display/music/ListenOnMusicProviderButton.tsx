/*
 * A wide button whose name, colour, icon and icon size all come from one table entry, looked up by
 * the provider. What happens on a press is left to the caller.
 */
import { StyleSheet } from 'react-native';
import type { MusicProvider } from '../../../core/stores/userPreferences';
import { t } from '../../../i18n/t';
import { HapticPressable } from '../../../ui/buttons/HapticPressable';
import { BrivetVectorDrawable } from '../../../ui/icons/VectorDrawable';
import { BrivetText } from '../../../ui/text/BrivetText';

/**
 * The keys must cover every `MusicProvider`, because the lookup below has no fallback. Colours
 * have to stay in six-digit form, since the button's glow appends two more digits for its opacity:
 * #1ED760 becomes #1ED76066, and hex 66 is 102 of 255, or 40%.
 */
const SERVICES = {
  spotify: { name: 'Spotify', color: '#1ED760', icon: 'ic_spotify', size: { width: 24, height: 24 } },
  apple_music: {
    name: 'Apple Music',
    color: '#FA233B',
    icon: 'ic_apple_music_icon',
    size: { width: 17.28, height: 22 },
  },
} as const;

interface Props {
  onPress(): void;
  musicProvider: MusicProvider;
}

/** Leads to the whole song, in the colour of the service that has it. */
export function ListenOnMusicProviderButton({ onPress, musicProvider }: Props) {
  const { name, color, icon, size } = SERVICES[musicProvider];
  return (
    <HapticPressable
      onPress={onPress}
      style={[styles.button, { backgroundColor: color, boxShadow: `0 0 24px ${color}66` }]}
    >
      <BrivetVectorDrawable resourceName={icon} style={size} />
      <BrivetText variant="body" weight={700}>
        {t('listen_on_music_provider', { provider: name })}
      </BrivetText>
    </HapticPressable>
  );
}

const styles = StyleSheet.create({
  button: {
    height: 56,
    alignSelf: 'stretch',
    borderRadius: 28,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
  },
});
