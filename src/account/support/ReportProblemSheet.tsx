/*
 * Shows known problems and a form for a new one as two slides of one sheet. The current page is a
 * prop of the sheet, not state, so going from one slide to the other means opening the same sheet
 * with another page.
 */
import { t } from '../../i18n/t';
import { Slide, Slides } from '../../ui/Slides';
import { defineSheet, openSheet } from '../../ui/sheets/openSheets';
import { reportProblemSuggestions } from '../remoteValues';
import { ReportProblemSuggestions } from './ReportProblemSuggestions';
import { SendSupportMessage, supportMessageSheet } from './SendSupportMessageSheet';

/**
 * Gives Slides its order and Props its allowed values, so a new page needs an entry here and a
 * Slide with the same name.
 */
const PAGES = ['suggestions', 'message'] as const;

interface Props {
  page: (typeof PAGES)[number];
}

/**
 * May name reportProblemSheet ahead of its declaration, because it is only called once the module
 * has loaded.
 */
const showPage = (page: Props['page']) => openSheet(reportProblemSheet, { page });

/** Known problems with their help, and behind them the way to report another one. */
const ReportProblemSheet = ({ page }: Props) => (
  <Slides current={page} order={PAGES}>
    <Slide name="suggestions">
      <ReportProblemSuggestions
        suggestions={reportProblemSuggestions()}
        onReportNewProblem={() => showPage('message')}
      />
    </Slide>
    <Slide name="message">
      <SendSupportMessage
        supportType="help"
        location="report_problem_suggestions"
        title={t('report_a_new_problem')}
        active={page === 'message'}
      />
    </Slide>
  </Slides>
);

/**
 * Back leads from the message to the suggestions; on the suggestions it isn't redirected.
 */
const reportProblemSheet = defineSheet(ReportProblemSheet, ({ page }: Props) => ({
  accessibilityLabel: t('report_a_problem'),
  fullScreen: true,
  disableContainerScroll: true,
  onBackPress: page === 'message' ? () => showPage('suggestions') : undefined,
}));

/** With no known problems there is only the message to write. */
export const openProblemReport = () =>
  reportProblemSuggestions().length > 0
    ? showPage('suggestions')
    : openSheet(supportMessageSheet, { supportType: 'help' });
