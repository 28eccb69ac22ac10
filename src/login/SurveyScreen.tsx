// Stand-in: it asks nothing.
import { StyleSheet, View } from 'react-native';
import type { SurveyQuestion } from '../core/remoteConfig/schemas';
import { t } from '../i18n/t';
import { BrivetButton } from '../ui/BrivetButton';
import { BrivetText } from '../ui/BrivetText';

interface Props {
  questions: SurveyQuestion[];
  onComplete: () => void;
}

/**
 * The heading is the title of the first question. With an empty list `questions[0]` is undefined,
 * and `?.` leaves the heading blank instead of throwing. One press calls `onComplete` for the
 * whole list.
 */
export function SurveyScreen({ questions, onComplete }: Props) {
  return (
    <View style={styles.page}>
      <BrivetText variant="title1" weight={700} textAlign="center">
        {questions[0]?.surveyTitle}
      </BrivetText>
      <BrivetButton size="large" backgroundColor="gold" textColor="dark" fullWidth onPress={onComplete}>
        {t('continue')}
      </BrivetButton>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center', gap: 24, padding: 24 } });
