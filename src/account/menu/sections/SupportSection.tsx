/*
 * Builds the support rows: up to three web pages switched on by remote values, then a suggestion
 * and a problem report. The pages open through `WebPageCell`, while the last two rows act through
 * `onPress`.
 */
import { t } from '../../../i18n/t';
import { SettingsSection } from '../../../ui/settings/SettingsSection';
import { openSheet } from '../../../ui/sheets/openSheets';
import {
  helpCenterEnabled,
  helpCenterUrl,
  parentCenterEnabled,
  parentCenterUrl,
  safetyCenterEnabled,
  safetyCenterUrl,
} from '../../remoteValues';
import { openProblemReport } from '../../support/ReportProblemSheet';
import { supportMessageSheet } from '../../support/SendSupportMessageSheet';
import { MenuCell } from '../MenuCell';
import { WebPageCell } from '../WebPageCell';

/**
 * The address of a page is read after its switch has passed, because `&&` stops at a false one.
 * The last two rows have no switch, so the section is never empty. Suggestions share a sheet that
 * is told the kind of message through `supportType`.
 */
export const SupportSection = () => (
  <SettingsSection title={t('support')}>
    {helpCenterEnabled() && (
      <WebPageCell title={t('help_center')} icon="ic_help" uri={helpCenterUrl()} hideCloseButton />
    )}
    {parentCenterEnabled() && (
      <WebPageCell title={t('parent_center')} icon="ic_family" uri={parentCenterUrl()} hideCloseButton />
    )}
    {safetyCenterEnabled() && (
      <WebPageCell
        title={t('safety_center')}
        icon="ic_shield_verified"
        uri={safetyCenterUrl()}
        hideCloseButton
      />
    )}
    <MenuCell
      title={t('make_a_suggestion')}
      icon="ic_add_comment"
      item="feedback"
      onPress={() => openSheet(supportMessageSheet, { supportType: 'feedback' })}
    />
    <MenuCell
      title={t('report_a_problem')}
      icon="ic_error"
      item="reportProblem"
      onPress={openProblemReport}
    />
  </SettingsSection>
);
