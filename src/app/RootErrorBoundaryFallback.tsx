/*
 * Draws an apology in the middle of an otherwise empty screen. It uses none of the props that the
 * error boundary passes to it, so neither the error nor a way to reset is offered.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../i18n/t';
import { colors } from '../ui/colors';
import { BrivetVectorDrawable } from '../ui/icons/VectorDrawable';
import { BrivetText } from '../ui/text/BrivetText';

/** Shown in place of the whole app after an error while drawing. Only a restart leads on. */
export function RootErrorBoundaryFallback() {
  return (
    <View style={styles.screen}>
      <BrivetVectorDrawable resourceName="ic_broken_heart" style={styles.heart} />
      <BrivetText variant="title1" weight={700} textAlign="center" style={styles.title}>
        {t('something_went_wrong')}
      </BrivetText>
      <BrivetText variant="body" weight={400} color="WHITE70" textAlign="center">
        {t('were_sorry_please_try_restarting_the_app')}
      </BrivetText>
    </View>
  );
}

/**
 * The heart scales with its container: at a width of 400, the padding leaves 336, and 35% of that
 * is about 118.
 */
const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 32,
    backgroundColor: colors.BACKGROUND,
  },
  heart: { width: '35%', height: '10%', marginBottom: 24, tintColor: colors.GOLD_PRIMARY },
  title: { marginBottom: 8 },
});
