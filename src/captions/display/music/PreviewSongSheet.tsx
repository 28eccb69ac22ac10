/*
 * Defines the sheet that opens from a song caption: a player if there is a preview, the song's
 * name, and a button to the music service. The player starts by itself as soon as it is there.
 * Pressing the button closes the sheet first and then opens the address, which is checked at that
 * moment.
 */
import { Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { lazyPart } from '../../../core/lazyPart';
import { logger } from '../../../core/logger';
import { openURL } from '../../../native/links';
import { logMusicCaptionOpenedSong } from '../../../telemetry/events/captions';
import { BackdropOpacity } from '../../../ui/sheets/backdropOpacity';
import { closeSheet, defineSheet } from '../../../ui/sheets/openSheets';
import { isValidMusicUrl } from './isValidMusicUrl';
import { ListenOnMusicProviderButton } from './ListenOnMusicProviderButton';
import type { MusicCaptionData } from './musicCaptionData';
import { SongInfoWithMarquee } from './SongInfoWithMarquee';

/**
 * Imported on demand, so the player's module and its audio library aren't pulled in along with
 * this one. Until it arrives `Suspense` shows nothing, but the 72 by 72 box around it keeps its
 * place.
 */
const AudioPlayerWithControls = lazyPart(
  async () => (await import('./AudioPlayerWithControls')).AudioPlayerWithControls,
);

/** Lets friends hear a song that came with a photo, and find it where there is all of it. */
function PreviewSongSheet({ song }: { song: MusicCaptionData }) {
  const { artist, song_title, preview_url, spotify_url } = song;
  return (
    <View style={styles.content}>
      {preview_url && (
        <View style={styles.player}>
          <Suspense>
            <AudioPlayerWithControls key={preview_url} audioUri={preview_url} autoPlay />
          </Suspense>
        </View>
      )}
      <SongInfoWithMarquee artist={artist} song_title={song_title} />
      <ListenOnMusicProviderButton
        musicProvider={spotify_url ? 'spotify' : 'apple_music'}
        onPress={() => {
          closeSheet(previewSongSheet);
          void openSong(song);
        }}
      />
    </View>
  );
}

/**
 * Takes the Spotify address if it passes the check and otherwise turns to Apple's. Missing ones
 * become '', which fails the check like any malformed address.
 */
async function openSong({ spotify_url = '', apple_music_url = '' }: MusicCaptionData) {
  const [provider, address] = isValidMusicUrl(spotify_url)
    ? (['spotify', spotify_url] as const)
    : (['apple', apple_music_url] as const);
  // Spotify's address has already passed by now, so this stops the Apple one: with `spotify_url`
  // 'spotify' and no Apple address, nothing is opened and an error is logged.
  if (!isValidMusicUrl(address)) {
    logger.error(new Error('Invalid or untrusted music URL'), 'PreviewSongSheet');
    return;
  }
  // Logged ahead of the opening, so it counts attempts, including those that fail.
  logMusicCaptionOpenedSong(provider);
  await openURL(address).catch((cause) =>
    logger.error(new Error('Failed to open music url', { cause }), 'openURL'),
  );
}

const styles = StyleSheet.create({
  content: { padding: 24, paddingBottom: 48, gap: 20, alignItems: 'center' },
  player: { width: 72, height: 72 },
});

export const previewSongSheet = defineSheet(PreviewSongSheet, ({ song }) => ({
  accessibilityLabel: song.song_title,
  backdropOpacity: BackdropOpacity.SEE_THROUGH,
}));
