/*
 * Draws a settings sheet with up to three sections: whether others can find the user, an opt-out
 * of targeted ads, and a way into the data export sheet. Both switches take their value from the
 * current user's record and give useRecordSwitch an edit for the phone's copy and a send for the
 * server, so a press shows at once and goes back if the server refuses. Each section has its own
 * condition, and hasPrivacyChoices tests the same three, so the two have to change together.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { showToast } from '../../native/toast';
import { changeProfileInfo } from '../../profile/changeProfileInfo';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { setHasOptedOutTargetedAds } from '../../telemetry/userProperties';
import { BottomInsetPlaceholder } from '../../ui/BottomInsetPlaceholder';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { Label } from '../../ui/settings/Label';
import { LabeledToggleButton } from '../../ui/settings/LabeledToggleButton';
import { defineSheet, openSheet } from '../../ui/sheets/openSheets';
import { BrivetText } from '../../ui/text/BrivetText';
import {
  androidPrivacyChoicesOptOutDescription,
  androidPrivacyChoicesOptOutTitle,
  androidPrivacyChoicesSettingEnabled,
  androidUserDataExportEnabled,
} from '../remoteValues';
import { dataExportSheet } from './DataExportSheet';
import { useRecordSwitch } from './useRecordSwitch';

/** Whether the sheet has anything to show. */
export const hasPrivacyChoices = (username: string | null | undefined) =>
  Boolean(username) || androidPrivacyChoicesSettingEnabled() || androidUserDataExportEnabled();

function PrivacyAndDataSheet() {
  const { currentUser } = useCurrentUser();
  // The function itself is passed, so React calls it once at mount and keeps the answer: the
  // export section can't come or go while the sheet stays mounted. The condition for the ads
  // section is read again at every render.
  const [isExportOffered] = useState(androidUserDataExportEnabled);
  return (
    <View style={styles.sheet}>
      {currentUser?.username && <VisibilityChoice username={currentUser.username} />}
      {androidPrivacyChoicesSettingEnabled() && <AdvertisingChoice />}
      {isExportOffered && (
        <View style={styles.section}>
          <HapticPressable
            accessibilityLabel={t('user_data_export_label')}
            onPress={() => openSheet(dataExportSheet)}
          >
            <Label label={t('user_data_export_label')}>
              <BrivetVectorDrawable resourceName="ic_arrow_right" style={styles.arrow} />
            </Label>
          </HapticPressable>
          <Explanation text={t('user_data_export_explanation')} />
        </View>
      )}
      <BottomInsetPlaceholder />
    </View>
  );
}

function VisibilityChoice({ username }: { username: string }) {
  const { currentUser, mutateUser, updateCurrentUser } = useCurrentUser();
  // A missing user or an unset field counts as not hidden.
  const isHidden = currentUser?.username_discoverability_disabled ?? false;
  // The record holds the opposite of what the switch shows. With isHidden false the switch is on;
  // a press calls edit(true) and send(true), and once the record says true the switch shows off.
  const toggle = useRecordSwitch({
    value: isHidden,
    edit: (value) =>
      mutateUser((user) => {
        user.username_discoverability_disabled = value;
      }),
    send: (value) => changeProfileInfo({ username_discoverability_disabled: value }),
    reload: updateCurrentUser,
    // Called only if the refused value is still the one wanted. The hook then puts the old value
    // back, and the toast tells the user why the switch moved.
    onRefused(cause) {
      logger.error(new Error('Failed to change who can find the user', { cause }));
      showToast(t('error_saving_profile'));
    },
  });
  return (
    <View style={styles.section}>
      <LabeledToggleButton label={t('account_visibility_toggle_label')} value={!isHidden} onToggle={toggle} />
      <Explanation text={t('account_visibility_explanation', { username })} />
    </View>
  );
}

function AdvertisingChoice() {
  const { currentUser, mutateUser, updateCurrentUser } = useCurrentUser();
  // Unset counts as not opted out. Unlike the visibility, this field is shown as it is stored: the
  // switch is on when the user has opted out.
  const hasOptedOut = currentUser?.targeted_ads_opt_out ?? false;
  const toggle = useRecordSwitch({
    value: hasOptedOut,
    edit: (value) =>
      mutateUser((user) => {
        user.targeted_ads_opt_out = value;
      }),
    async send(value) {
      setHasOptedOutTargetedAds(value);
      // Awaited so that a refusal also rejects send. Otherwise the hook would take the value for
      // one that the server has.
      await changeProfileInfo({ targeted_ads_opt_out: value });
    },
    reload: updateCurrentUser,
    // The user gets no toast here; the switch going back is the only sign.
    onRefused: (error) => logger.warn(`The server refused a privacy choice: ${error}`),
  });
  return (
    <View style={styles.section}>
      <LabeledToggleButton label={androidPrivacyChoicesOptOutTitle()} value={hasOptedOut} onToggle={toggle} />
      <Explanation text={androidPrivacyChoicesOptOutDescription()} />
    </View>
  );
}

/** Each line is a paragraph. */
const Explanation = ({ text }: { text: string }) => (
  <View style={styles.explanation}>
    {text.split('\n').map((paragraph) => (
      <BrivetText key={paragraph} variant="footnote" weight={500} color="WHITE50">
        {paragraph}
      </BrivetText>
    ))}
  </View>
);

/**
 * The sheet's content is a plain View that doesn't scroll by itself, so the container's scrolling
 * isn't switched off as it is for the sheets that bring their own list.
 */
export const privacyAndDataSheet = defineSheet(PrivacyAndDataSheet, () => ({
  title: t('privacy_and_data'),
  titleSize: 'large',
  fullScreen: true,
}));

const styles = StyleSheet.create({
  sheet: { gap: 28, padding: 18 },
  section: { gap: 12 },
  explanation: { gap: 8, paddingHorizontal: 18 },
  arrow: { width: 18, height: 18, marginStart: 'auto', tintColor: colors.WHITE50 },
});
