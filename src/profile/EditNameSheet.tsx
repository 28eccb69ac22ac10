/*
 * Lets the signed-in user change their first and last name in a full-screen sheet. Both fields
 * start from the current record and then live in local state. Submitting, from the button or from
 * the last field's keyboard, sends the trimmed pair through `changeProfileInfo` and has the
 * session read the user again. `useSaveAndClose` runs the save, and its flags drive the button's
 * loading state and label.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { logger } from '../core/logger';
import { t } from '../i18n/t';
import { focusField } from '../native/keyboard';
import { useCurrentUser } from '../session/CurrentUserProvider';
import { logUpdatedProfileInfo } from '../telemetry/events/app';
import { alert } from '../ui/dialog/alert';
import { KeyboardOffset } from '../ui/KeyboardOffset';
import { defineSheet } from '../ui/sheets/openSheets';
import { SheetButton } from '../ui/sheets/SheetButton';
import { useSaveAndClose } from '../ui/sheets/useSaveAndClose';
import { BrivetText } from '../ui/text/BrivetText';
import { changeProfileInfo } from './changeProfileInfo';
import { LoginTextInput } from './credentials/LoginTextInput';

/** Changes the name that friends see. */
function EditNameSheet() {
  const { currentUser, updateCurrentUser } = useCurrentUser();
  // The record only seeds the state, so a later refresh of the current user doesn't overwrite what
  // is being typed. Without a user both fields start empty.
  const [firstName, setFirstName] = useState(currentUser?.first_name ?? '');
  const [lastName, setLastName] = useState(currentUser?.last_name ?? '');
  const firstField = useRef<TextInput>(null);
  const lastField = useRef<TextInput>(null);
  // The empty list ties this to mounting, so typing never pulls the focus back to the first field.
  useEffect(() => focusField(firstField.current), []);

  const { isSaved, isSaving, submit } = useSaveAndClose({
    async save() {
      try {
        await changeProfileInfo({ first_name: firstName.trim(), last_name: lastName.trim() });
      } finally {
        // Also after a failure: perhaps only the answer got lost.
        updateCurrentUser().catch(logger.error);
      }
      // Reached only when the change didn't throw. The refresh above is not awaited, so it can
      // neither delay nor fail the save.
      logUpdatedProfileInfo();
    },
    onFailure(error) {
      console.error(error);
      alert({ title: t('error_saving_profile'), message: '' });
    },
    goodbyeMs: 500,
  });

  // Tested on the trimmed text, so a name of spaces alone counts as empty. It guards both ways to
  // submit.
  const isComplete = firstName.trim() !== '' && lastName.trim() !== '';
  return (
    <View style={styles.sheet}>
      <View style={styles.fields}>
        <BrivetText variant="title1" weight={700} textAlign="center" accessibilityRole="header">
          {t('edit_your_name')}
        </BrivetText>
        <LoginTextInput
          ref={firstField}
          value={firstName}
          onChangeText={setFirstName}
          onSubmitEditing={() => focusField(lastField.current)}
          submitBehavior="submit"
          placeholder={t('first_name')}
          autoComplete="off"
          spellCheck={false}
        />
        <LoginTextInput
          ref={lastField}
          value={lastName}
          onChangeText={setLastName}
          onSubmitEditing={isComplete ? submit : undefined}
          placeholder={t('last_name')}
          autoComplete="off"
          spellCheck={false}
        />
      </View>
      <SheetButton disabled={!isComplete} loading={isSaving} onPress={submit}>
        {t(isSaved ? 'changes_saved' : 'save')}
      </SheetButton>
      <KeyboardOffset />
    </View>
  );
}

/**
 * The options sit in a function, and `styles` is declared below it: reading it while the module
 * loads would throw.
 */
export const editNameSheet = defineSheet(EditNameSheet, () => ({
  accessibilityLabel: t('edit_your_name'),
  fullScreen: true,
  contentContainerStyle: styles.fill,
}));

const styles = StyleSheet.create({
  fill: { flexGrow: 1 },
  sheet: { flexGrow: 1 },
  fields: { flexGrow: 1, justifyContent: 'center', gap: 16, paddingHorizontal: 24, paddingVertical: 20 },
});
