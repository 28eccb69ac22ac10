/*
 * Takes an email address and a message and passes them to sendSupportMessage with the debug info
 * of the history. useSaveAndClose runs the sending, and its two flags lock the fields, show
 * progress on the button and then turn its text into a confirmation. The form serves both as a
 * sheet of its own and as a slide of the problem report, where active says whether it is in view.
 */
import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { logger } from '../../core/logger';
import { ServerRefusal } from '../../core/serverFunction';
import { isStrictlyValidEmail } from '../../core/text';
import { t } from '../../i18n/t';
import { useHistoryGetter } from '../../moments/store/HistoryProvider';
import { dismissKeyboard, focusField } from '../../native/keyboard';
import { LoginTextInput } from '../../profile/credentials/LoginTextInput';
import { logSentSupportMessage } from '../../telemetry/events/app';
import { alert } from '../../ui/dialog/alert';
import { KeyboardOffset } from '../../ui/KeyboardOffset';
import { defineSheet } from '../../ui/sheets/openSheets';
import { SheetButton } from '../../ui/sheets/SheetButton';
import { useSaveAndClose } from '../../ui/sheets/useSaveAndClose';
import { BrivetText } from '../../ui/text/BrivetText';
import { sendSupportMessage } from './sendSupportMessage';

/**
 * The keys are also the tag that goes to the server and the kind that is logged, so renaming one
 * changes more than the texts here.
 */
const KINDS = {
  help: { title: 'report_a_problem', placeholder: 'tell_us_your_problem' },
  feedback: { title: 'make_a_suggestion', placeholder: 'your_suggestion' },
} as const;
type SupportType = keyof typeof KINDS;

interface Props {
  supportType: SupportType;
  /** Where the user came from, for analytics. */
  location?: 'profile_menu' | 'report_problem_suggestions';
  /**
   * Without it the title belongs to supportType. That default reads supportType, which therefore
   * has to come before title in the parameter list.
   */
  title?: string;
  /** The page is the one in view. */
  active?: boolean;
}

/** A message to those who make Brivet. */
export function SendSupportMessage({
  supportType,
  location = 'profile_menu',
  title = t(KINDS[supportType].title),
  active = true,
}: Props) {
  // A getter, so that the debug info is read when the message is sent and not when the form is
  // drawn.
  const getHistory = useHistoryGetter();
  const [email, setEmail] = useState('');
  const [message, setMessage] = useState('');
  const emailField = useRef<TextInput>(null);
  const messageField = useRef<TextInput>(null);
  // Runs at mount and when active changes, not at each render, so typing doesn't send the focus
  // back to the email field. In a sheet of its own active is true from the start, and the field
  // gets the focus right after mounting.
  useEffect(() => {
    if (active) focusField(emailField.current);
    else dismissKeyboard();
  }, [active]);

  const { isSaved, isSaving, submit } = useSaveAndClose({
    async save() {
      await sendSupportMessage({ email, message, tag: supportType, debugInfo: getHistory().debugInfo });
      // Reached only if the sending didn't throw, so failed attempts aren't logged as sent.
      logSentSupportMessage(location, [supportType]);
    },
    onFailure(cause) {
      // Only a ServerRefusal has a text to add. It goes to the log, and the user sees the same
      // alert for every cause.
      const reason = cause instanceof ServerRefusal ? ` ${cause.text}` : '';
      logger.error(new Error(`Couldn't send feedback:${reason}`, { cause }), 'SendSupportMessageSheet');
      alert({ title: t('couldnt_send_feedback'), message: t('connectivity') });
    },
    goodbyeMs: 1500,
  });

  // A message of nothing but spaces and line breaks is empty after trim and keeps the button
  // disabled.
  const isComplete = isStrictlyValidEmail(email) && message.trim() !== '';
  // Locked after a success too, so the fields can't change between the confirmation and the
  // closing of the sheet.
  const isEditable = !isSaving && !isSaved;
  // With "handled", a tap on something pressable works while the keyboard is up instead of only
  // closing it. With submitBehavior "submit" the email field doesn't blur on its own, so the focus
  // passes straight to the message.
  return (
    <View style={styles.page}>
      <BottomSheetScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.fields}>
        <BrivetText variant="title1" weight={700} textAlign="center" accessibilityRole="header">
          {title}
        </BrivetText>
        <LoginTextInput
          ref={emailField}
          value={email}
          onChangeText={setEmail}
          editable={isEditable}
          placeholder={t('your_email_address')}
          keyboardType="email-address"
          autoComplete="email"
          autoCapitalize="none"
          spellCheck={false}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => focusField(messageField.current)}
        />
        <LoginTextInput
          ref={messageField}
          value={message}
          onChangeText={setMessage}
          editable={isEditable}
          placeholder={t(KINDS[supportType].placeholder)}
          autoComplete="off"
          multiline
          style={styles.message}
        />
      </BottomSheetScrollView>
      <SheetButton disabled={!isComplete || isSaved} loading={isSaving} onPress={submit}>
        {t(isSaved ? 'sent_exclamation' : 'send')}
      </SheetButton>
      <KeyboardOffset />
    </View>
  );
}

/**
 * The heading is part of the form, so the sheet itself only gets a label for screen readers.
 */
export const supportMessageSheet = defineSheet(SendSupportMessage, ({ supportType }: Props) => ({
  accessibilityLabel: t(KINDS[supportType].title),
  fullScreen: true,
  disableContainerScroll: true,
  contentContainerStyle: styles.page,
}));

/**
 * On Android a multiline field centres its text vertically unless textAlignVertical says
 * otherwise.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  fields: { gap: 16, paddingHorizontal: 24, paddingVertical: 20 },
  message: { height: 180, paddingVertical: 18, textAlignVertical: 'top' },
});
