/*
 * Shows known problems as rows, with a box below them for reporting a new one. Pressing a known
 * problem logs it and opens its help page in a web view, while the last row only calls the parent,
 * which decides what comes next.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { localizeString } from '../../core/localizedString';
import { t } from '../../i18n/t';
import { logOpenedProblemSuggestion } from '../../telemetry/events/app';
import { BottomInsetPlaceholder } from '../../ui/BottomInsetPlaceholder';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetText } from '../../ui/text/BrivetText';
import { WebViewModal } from '../../ui/WebViewModal';
import type { ReportProblemSuggestion } from '../remoteValues';

interface Props {
  /**
   * Shown in the order given. Each uid has to be unique, as it is the key of its row.
   */
  suggestions: readonly ReportProblemSuggestion[];
  onReportNewProblem: () => void;
}

export function ReportProblemSuggestions({ suggestions, onReportNewProblem }: Props) {
  // Kept apart from isOpen, so closing the web view leaves the address as it is until another row
  // is pressed.
  const [uri, setUri] = useState('');
  const [isOpen, setOpen] = useState(false);

  // React applies both state changes in one render, so the web view doesn't open with the address
  // of the problem pressed before.
  function openHelp({ uid, helpCenterUrl }: ReportProblemSuggestion) {
    logOpenedProblemSuggestion(uid);
    setUri(helpCenterUrl);
    setOpen(true);
  }

  // A title that can't be localized leaves an empty text, but its row stays and still opens the
  // help. Only rows after the first have a line above them, so three problems are divided by two
  // lines.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <BrivetText variant="title1" weight={700} textAlign="center" accessibilityRole="header">
        {t('report_a_problem')}
      </BrivetText>
      <View style={styles.box}>
        {suggestions.map((suggestion, index) => (
          <HapticPressable
            key={suggestion.uid}
            style={[styles.row, index > 0 ? styles.divided : undefined]}
            onPress={() => openHelp(suggestion)}
          >
            <Title text={localizeString(suggestion.title) ?? ''} />
          </HapticPressable>
        ))}
      </View>
      <View style={styles.box}>
        <HapticPressable style={styles.row} onPress={onReportNewProblem}>
          <Title text={t('report_a_new_problem')} />
        </HapticPressable>
      </View>
      <BottomInsetPlaceholder />
      <WebViewModal visible={isOpen} setVisible={setOpen} uri={uri} hideCloseButton />
    </ScrollView>
  );
}

const Title = ({ text }: { text: string }) => (
  <BrivetText variant="body" weight={600}>
    {text}
  </BrivetText>
);

/**
 * The box clips its rows to the rounded corners. A row has a least height and not a fixed one, so
 * it grows with a title that wraps.
 */
const styles = StyleSheet.create({
  page: { gap: 20, padding: 18 },
  box: { borderRadius: 26, overflow: 'hidden', backgroundColor: colors.WHITE10 },
  row: { minHeight: 56, justifyContent: 'center', paddingVertical: 14, paddingHorizontal: 20 },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.WHITE20 },
});
