/*
 * Shows the one music service on offer and connects it at a press. The choice goes through the
 * music caption context, which both saves it as a preference and updates the components that read
 * it, so the sheet has nothing to return to whoever opened it.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { PrimaryActionButton } from '../../../ui/buttons/PrimaryActionButton';
import { BrivetVectorDrawable } from '../../../ui/icons/VectorDrawable';
import { BackdropOpacity } from '../../../ui/sheets/backdropOpacity';
import { closeSheet, defineSheet } from '../../../ui/sheets/openSheets';
import { BrivetText } from '../../../ui/text/BrivetText';
import { useMusicCaptionContext } from './MusicCaptionProvider';

function ChooseMusicProviderSheet() {
  // Throws outside a MusicCaptionProvider, so the sheet has to be rendered below one.
  const { setCurrentMusicProvider } = useMusicCaptionContext();
  return (
    <View style={styles.row}>
      <BrivetVectorDrawable resourceName="ic_spotify" style={styles.logo} />
      <BrivetText variant="body" weight={700} style={styles.name}>
        Spotify
      </BrivetText>
      <PrimaryActionButton
        onPress={() => {
          setCurrentMusicProvider('spotify');
          // The constant is defined further down; that works because it is read at the press, when
          // the module has long been loaded.
          closeSheet(chooseMusicProviderSheet);
        }}
      >
        {t('connect')}
      </PrimaryActionButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 20, paddingBottom: 48 },
  logo: { width: 40, height: 40, tintColor: '#1ED760' },
  name: { flex: 1 },
});

/** From where songs for photos come. */
export const chooseMusicProviderSheet = defineSheet(ChooseMusicProviderSheet, () => ({
  title: t('choose_service'),
  backdropOpacity: BackdropOpacity.SEE_THROUGH,
}));
