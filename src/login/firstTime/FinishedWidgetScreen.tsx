/*
 * Closes the sign-up with a heading, a line about friends, a picture and one button. It holds no
 * state, and the button hands over to `onContinue`. The picture is hidden from screen readers,
 * since the texts already say what matters.
 */
import { StyleSheet, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { t } from '../../i18n/t';
import { BrivetButton } from '../../ui/buttons/BrivetButton';
import { colors } from '../../ui/colors';
import { widgetInstallFinished } from '../../ui/icons/icons';
import { BrivetText } from '../../ui/text/BrivetText';

interface Props {
  onContinue?: () => void;
}

/** The last page of the sign-up. */
export const FinishedWidgetScreen = ({ onContinue }: Props) => (
  <View style={styles.page}>
    <View style={styles.picture} aria-hidden>
      <SvgXml xml={widgetInstallFinished} width="100%" height="100%" />
    </View>
    <View style={styles.texts}>
      <BrivetText variant="title1" weight={700} textAlign="center" accessibilityRole="header">
        {t('your_brivet_is_set_up')}
      </BrivetText>
      <BrivetText variant="body" weight={600} color="WHITE70" textAlign="center">
        {t('well_notify_you_once_your_friends_have_set_up_theirs')}
      </BrivetText>
    </View>
    <BrivetButton size="large" backgroundColor="gold" textColor="dark" fullWidth onPress={onContinue}>
      {t('finish')}
    </BrivetButton>
  </View>
);

/**
 * The picture is positioned absolutely, so it takes no room in the column. `space-between` then
 * sees only the texts and the button, and pushes one to the top and the other to the bottom. As
 * the first child the picture is also drawn beneath them.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    justifyContent: 'space-between',
    paddingHorizontal: 24,
    paddingTop: 60,
    paddingBottom: 20,
  },
  texts: { gap: 12 },
  picture: {
    position: 'absolute',
    top: 240,
    bottom: 110,
    left: 0,
    right: 0,
    transform: [{ rotate: '-6deg' }],
    filter: `drop-shadow(0px 0px 40px ${colors.YELLOW20})`,
  },
});
