/*
 * Asks one survey question and logs the answer before it reports `onAnswered`. With a single
 * choice the press itself answers, unless the option wants free text, which a dialog collects
 * first. With several choices presses only change the selection, and the button below answers.
 * Each of these paths ends in `finish`, which locks the page.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import {
  logCompletedSurveyQuestionMultiSelect,
  logCompletedSurveyQuestionSingleSelect,
} from '../../telemetry/events/account';
import { BrivetButtonV2 } from '../../ui/buttons/BrivetButtonV2';
import { OpacityPressable } from '../../ui/buttons/OpacityPressable';
import { colors } from '../../ui/colors';
import { BrivetText } from '../../ui/text/BrivetText';
import { SurveyFreeTextDialog } from './SurveyFreeTextDialog';
import type { SurveyQuestion } from './signupSurvey';
import { randomizeOptions, toggleOption } from './surveyAnswer';

/**
 * Turns each line break, with the blanks around it, into one space: 'Where did you \n hear of us'
 * becomes 'Where did you hear of us'.
 */
const onOneLine = (text: string) => text.replace(/\s*\n\s*/g, ' ');

interface Props {
  question: SurveyQuestion;
  onAnswered: () => void;
}

export function SurveyQuestionScreen({ question, onAnswered }: Props) {
  const { surveyOptions, analyticsPropertyName: propertyName, isMultiSelect, promptUserInput } = question;
  // The initializer runs on the first render only. Shuffling during each render would move the
  // options under the finger whenever one is pressed. It also means that another question needs a
  // fresh mount to get its own options.
  const [options] = useState(() => (question.isRandomized ? randomizeOptions(surveyOptions) : surveyOptions));
  // Holds at most one option for a single choice, and any number for a multiple one.
  const [response, setResponse] = useState<readonly string[]>([]);
  const [isTyping, setTyping] = useState(false);
  const [isAnswered, setAnswered] = useState(false);
  const title = onOneLine(question.surveyTitle);

  // Logs a single choice. `input` is there only when the option came with free text.
  function answer(option: string, input?: string) {
    logCompletedSurveyQuestionSingleSelect({ propertyName, response: option, input });
    finish();
  }

  // Locks the page as well as telling the parent, because the page may stay on screen while the
  // next one arrives.
  function finish() {
    setAnswered(true);
    onAnswered();
  }

  function press(option: string) {
    if (isMultiSelect) {
      setResponse(toggleOption(options, response, option));
      return;
    }
    // Set before the dialog opens, because submitting reads the chosen option back from here.
    setResponse([option]);
    // Only the last option, in the order shown, can ask for free text. With 'Friend', 'Advert' and
    // 'Other' in that order, 'Other' opens the dialog and logs nothing yet, while 'Friend' is
    // logged at once.
    if (promptUserInput && option === options.at(-1)) setTyping(true);
    else answer(option);
  }

  return (
    // A second tap while the next question is on its way would answer this one twice.
    <View style={styles.page} pointerEvents={isAnswered ? 'none' : 'auto'}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.question}>
          <BrivetText variant="title1" weight={700} textAlign="center" accessibilityRole="header">
            {title}
          </BrivetText>
          <BrivetText variant="body" weight={600} color="WHITE60" textAlign="center">
            {onOneLine(question.surveySubtitle)}
          </BrivetText>
        </View>
        {options.map((option) => (
          <OpacityPressable
            key={option}
            role={isMultiSelect ? 'checkbox' : 'radio'}
            aria-checked={response.includes(option)}
            onPress={() => press(option)}
            style={[styles.option, response.includes(option) && styles.selected]}
          >
            <BrivetText variant="body" weight={700} textAlign="center">
              {option}
            </BrivetText>
          </OpacityPressable>
        ))}
      </ScrollView>
      {isMultiSelect && (
        <View style={styles.footer}>
          <BrivetButtonV2
            size="large"
            backgroundColor="gold"
            textColor="dark"
            fullWidth
            disabled={response.length === 0}
            onPress={() => {
              // The state is a readonly list, so the log gets a copy of its own.
              logCompletedSurveyQuestionMultiSelect({ propertyName, response: [...response] });
              finish();
            }}
          >
            {t('continue')}
          </BrivetButtonV2>
        </View>
      )}
      {isTyping && (
        <SurveyFreeTextDialog
          title={title}
          onSubmit={(text) => {
            setTyping(false);
            // The dialog opens only after a press has stored its option, so the first entry is
            // there. The cast tells the compiler so.
            answer(response[0] as string, text);
          }}
          onCancel={() => {
            setTyping(false);
            // Takes the selection back, so that no option looks chosen while nothing has been
            // answered.
            setResponse([]);
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'center', gap: 16, padding: 24 },
  question: { gap: 8, marginBottom: 16 },
  option: {
    minHeight: 58,
    justifyContent: 'center',
    paddingHorizontal: 24,
    paddingVertical: 14,
    // The thicker border of a selected option takes its room from here, so that nothing moves.
    margin: 2,
    borderWidth: 1,
    borderColor: colors.WHITE20,
    borderRadius: 1000,
    backgroundColor: colors.WHITE05,
  },
  selected: { margin: 0, borderWidth: 3, borderColor: colors.YELLOW },
  footer: { paddingHorizontal: 24, paddingTop: 12, paddingBottom: 20 },
});
