// Stand-in: it explains nothing.
import { StyleSheet, View } from 'react-native';

import { t } from '../i18n/t';
import { BrivetButton } from '../ui/BrivetButton';
import { BrivetText } from '../ui/BrivetText';

interface Props {
  onboarding?: boolean;
  isFocused?: boolean;
  isWidgetPinningAvailable?: boolean;
  /**
   * Without it the button is still drawn, but pressing it does nothing.
   */
  onContinue?: () => void;
}

/**
 * Pressing the button is taken at its word: nothing here checks that a widget was added before
 * `onContinue` is called.
 */
export function HowToAddWidgetContent({ onContinue }: Props) {
  return (
    <View style={styles.page}>
      <BrivetText variant="title1" weight={700} textAlign="center">
        {t('add_the_widget_to_your_home_screen')}
      </BrivetText>
      <BrivetButton size="large" backgroundColor="gold" textColor="dark" fullWidth onPress={onContinue}>
        {t('ive_enabled_the_widget')}
      </BrivetButton>
    </View>
  );
}

/**
 * Text and button sit together in the vertical middle of whatever height the parent gives.
 */
const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center', gap: 24, padding: 24 } });
