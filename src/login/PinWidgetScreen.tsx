// Stand-in: it shows no picture.
import { StyleSheet, View } from 'react-native';

import { t } from '../i18n/t';
import { BrivetButton } from '../ui/BrivetButton';
import { BrivetText } from '../ui/BrivetText';

interface Props {
  onPinSuccessful: () => void;
  /** Shows how to add the widget by hand. */
  onContinue: () => void;
}

/**
 * Puts a title above one button, centred as a group. It keeps no state and doesn't know the step
 * that follows: a press only calls `onContinue`.
 */
export function PinWidgetScreen({ onContinue }: Props) {
  return (
    <View style={styles.page}>
      <BrivetText variant="title1" weight={700} textAlign="center">
        {t('add_the_widget_to_your_home_screen')}
      </BrivetText>
      <BrivetButton size="large" backgroundColor="gold" textColor="dark" fullWidth onPress={onContinue}>
        {t('continue')}
      </BrivetButton>
    </View>
  );
}

/**
 * The `gap` is the whole distance between title and button, because centring puts the spare height
 * above and below the pair, not between them.
 */
const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center', gap: 24, padding: 24 } });
