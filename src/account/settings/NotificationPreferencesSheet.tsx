/*
 * Lists a switch for each kind of notification that the user is offered. A switch shows the value
 * in the current user's record, and `useRecordSwitch` gets what it needs to change it: the local
 * edit, the sending to the server, a reload and the handling of a refusal. No switch keeps a state
 * of its own here, so the record remains the single source of what is shown.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ensureDone } from '../../core/ensureDone';
import { logger } from '../../core/logger';
import { serverFunction } from '../../core/serverFunction';
import { t } from '../../i18n/t';
import { showToast } from '../../native/toast';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { readOwnProfile } from '../../session/readOwnProfile';
import { logToggledNotificationPreference } from '../../telemetry/events/app';
import { BottomInsetPlaceholder } from '../../ui/BottomInsetPlaceholder';
import { colors } from '../../ui/colors';
import { ToggleCell } from '../../ui/settings/ToggleCell';
import { defineSheet } from '../../ui/sheets/openSheets';
import * as contract from '../contract';
import { getOfferedNotifications } from './offeredNotifications';
import { useRecordSwitch } from './useRecordSwitch';

const setUserPreferences = serverFunction('setUserPreferences', contract.setUserPreferences);

function NotificationPreferencesSheet() {
  // Falls back to an empty text while there is no current user.
  const uid = useCurrentUser().currentUser?.uid ?? '';
  // Worked out again only when another user is current, so the list of rows stays stable while
  // switches are flipped.
  const kinds = useMemo(() => getOfferedNotifications(uid), [uid]);
  return (
    <View style={styles.sheet}>
      <View style={styles.rows}>
        {kinds.map(({ key, title }) => (
          <PreferenceCell key={key} preference={key} title={t(title)} />
        ))}
      </View>
      <BottomInsetPlaceholder />
    </View>
  );
}

interface PreferenceCellProps {
  preference: contract.NotificationPreference;
  title: string;
}

function PreferenceCell({ preference, title }: PreferenceCellProps) {
  const { currentUser, mutateUser, updateCurrentUser } = useCurrentUser();
  // A preference that was never stored counts as on.
  const isOn = currentUser?.notification_preferences?.[preference] ?? true;
  const toggle = useRecordSwitch({
    value: isOn,
    edit: (value) =>
      mutateUser((user) => {
        // Builds a new object with the other preferences kept. Spreading undefined adds nothing,
        // so this also works for a user who has no preferences yet.
        user.notification_preferences = { ...user.notification_preferences, [preference]: value };
      }),
    async send(value) {
      // The server takes a path as the type: the prefix, a dot and the preference's key. `as
      // const` keeps the literal type that the contract asks for.
      const preferences = [{ type: `notification_preferences.${preference}` as const, value }];
      // The second function looks for the wanted value in the stored profile, so a change whose
      // answer got lost can still count as done. The comparison is strict: a missing preference
      // doesn't pass for true there, although the switch shows it as on.
      await ensureDone(
        () => setUserPreferences({ preferences }),
        async () => (await readOwnProfile())?.notification_preferences?.[preference] === value,
      );
      // Reached only once the change is known to be done; a failure is thrown past it and isn't
      // logged as a toggle.
      logToggledNotificationPreference(preference, value);
    },
    reload: updateCurrentUser,
    // The log entry names the preference and keeps the cause, while the user gets only a general
    // message.
    onRefused(cause) {
      logger.error(new Error(`Failed to update notification preference: ${preference}`, { cause }));
      showToast(t('notification_preference_toast_error'));
    },
  });
  return <ToggleCell title={title} isChecked={isOn} onToggle={toggle} />;
}

export const notificationPreferencesSheet = defineSheet(NotificationPreferencesSheet, () => ({
  title: t('notifications'),
  titleSize: 'large',
  fullScreen: true,
}));

const styles = StyleSheet.create({
  sheet: { padding: 18 },
  rows: { paddingVertical: 8, borderRadius: 26, backgroundColor: colors.WHITE10 },
});
