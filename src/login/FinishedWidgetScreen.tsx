// Stand-in: it shows no picture.
import { StyleSheet, View } from 'react-native';

import { t } from '../i18n/t';
import { BrivetButton } from '../ui/BrivetButton';
import { BrivetText } from '../ui/BrivetText';

interface Props {
  /**
   * Without it the button still shows, but has nothing to call.
   */
  onContinue?: () => void;
}

export function FinishedWidgetScreen({ onContinue }: Props) {
  return (
    <View style={styles.page}>
      <BrivetText variant="title1" weight={700} textAlign="center">
        {t('your_brivet_is_set_up')}
      </BrivetText>
      <BrivetButton size="large" backgroundColor="gold" textColor="dark" fullWidth onPress={onContinue}>
        {t('finish')}
      </BrivetButton>
    </View>
  );
}

/**
 * `flex: 1` makes the page as tall as its parent. Without it there would be no spare height for
 * `justifyContent` to centre the title and the button in.
 */
const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center', gap: 24, padding: 24 } });
