/*
 * Leads the user from typing a phone number to typing the code sent to it, and reports once the
 * number is proved. The owner holds the current step and supplies the calls that send and check;
 * the number, the code and the outcome are kept here. The footer button and the last digit of the
 * code share one submission, which sends on the phone page and checks on the code page. A sending
 * stores the number it went to before it asks for the code page, because the check relies on it.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type TextInput, View, type ViewStyle } from 'react-native';
import { formatPhoneForDisplay, isValidE164 } from '../../core/phoneNumbers';
import { capitalize } from '../../core/text';
import { t } from '../../i18n/t';
import { dismissKeyboard, focusField } from '../../native/keyboard';
import { BrivetButtonV2 } from '../../ui/buttons/BrivetButtonV2';
import { KeyboardOffset } from '../../ui/KeyboardOffset';
import { Slide, Slides } from '../../ui/Slides';
import { BrivetText } from '../../ui/text/BrivetText';
import { useBackButtonListener } from '../../ui/useBackButtonListener';
import { useSubmission } from '../../ui/useSubmission';
import { PhoneNumberInput } from './PhoneNumberInput';
import { ResendCodeButton } from './ResendCodeButton';
import { useVerificationFailure } from './useVerificationFailure';
import { VERIFICATION_CODE_LENGTH, VerificationCodeInput } from './VerificationCodeInput';

/**
 * The order is handed to `Slides`, and the step type is derived from the same list, so a new step
 * is added here first.
 */
const STEPS = ['phone', 'code'] as const;
export type VerificationStep = (typeof STEPS)[number];

const SLIDE_MS = 500;
/** The check mark is to be seen before the owner goes on. */
const GOODBYE_MS = 1000;

/** Answers how the code was sent, if people are to read that: "whatsapp". Null: the number is proved without one. */
// biome-ignore lint/suspicious/noConfusingVoidType: a sender that doesn't tell returns nothing.
type SendCode = (phone: string) => Promise<string | null | void>;

interface Props {
  onSendCode: SendCode;
  onVerify: (phone: string, code: string) => Promise<void>;
  /** Without it the code can't be asked for again. */
  onResend?: SendCode;
  /**
   * Called a second after the success, and not at all if the component unmounts before that.
   */
  onVerified?: () => void;
  copy: { phoneTitle: string; phoneSubtitle?: string };
  initialPhone?: string;
  /**
   * The owner has to pass back what `onStepChange` asks for, or the page stays as it is.
   */
  step: VerificationStep;
  onStepChange: (step: VerificationStep) => void;
  /**
   * Concerns the first page shown only; after a change of step the field takes the cursor in
   * either case.
   */
  autoFocus?: boolean;
  /**
   * Without it the code page has no back arrow.
   */
  onBack?: () => void;
  withKeyboardOffset?: boolean;
  /**
   * Called for a press on the disabled button of the phone page, but not on the code page.
   */
  onInvalidPress?: () => void;
  onResendConfirm?: (isConfirmed: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Proves that a phone number is the user's: they type it, and then the code that is sent to it. A
 * `PhoneVerificationError` that the owner throws is shown in its own words.
 */
export function PhoneVerificationSteps({ step, ...owner }: Props) {
  const [phone, setPhone] = useState('');
  /** The code proves this number, and no other that the field comes to hold meanwhile. */
  const [sentTo, setSentTo] = useState('');
  const [code, setCode] = useState('');
  // Undefined selects the sentence that names no channel.
  const [channel, setChannel] = useState<string>();
  // Nothing sets it back to false. It marks the button as successful, starts the report and keeps
  // later edits of the code from being submitted.
  const [isVerified, setVerified] = useState(false);
  const showFailure = useVerificationFailure();
  const fields = useFieldOfStep(step, owner.autoFocus ?? false);
  useVerifiedReport(isVerified, owner.onVerified);

  // `phone` is the value from the render in which the submission began. An edit during the wait
  // therefore changes neither the number stored as `sentTo` nor the one that is checked at once.
  async function send() {
    try {
      const sentBy = await owner.onSendCode(phone);
      // Returning the check keeps the submission going until it ends. If it fails, the user stays
      // on the phone page and reads the message for a failed check.
      if (sentBy === null) return check(phone, '');
      setSentTo(phone);
      // A sender that tells nothing also clears the channel left by an earlier sending.
      setChannel(sentBy ?? undefined);
      // A new sending makes the earlier digits useless, so the code page opens with an empty
      // field.
      setCode('');
      owner.onStepChange('code');
    } catch (failure) {
      showFailure('send', failure);
    }
  }

  // Takes the number as an argument because there are two sources: `sentTo` on the code page, and
  // the number just typed when no code is needed. A failure leaves the code in its field, so it
  // can be corrected or submitted again.
  async function check(number: string, typed: string) {
    try {
      await owner.onVerify(number, typed);
      dismissKeyboard();
      setVerified(true);
    } catch (failure) {
      showFailure('check', failure);
    }
  }

  // The code comes as an argument, since the state doesn't hold the last digit yet when `editCode`
  // submits. Sending ignores it.
  const [isLoading, submit] = useSubmission((typed: string) =>
    step === 'code' ? check(sentTo, typed) : send(),
  );
  useBackButtonListener(blockBack, !isLoading);

  function editCode(typed: string) {
    setCode(typed);
    // With "12345" in the state, typing 6 passes "123456" on directly; reading `code` here would
    // still give five digits. A whole code that is filled in at once is submitted in the same way.
    if (typed.length === VERIFICATION_CODE_LENGTH && !isVerified) submit(typed);
  }

  // On the code page "12345" leaves the button disabled and "123456" enables it. The phone page
  // asks for a valid number in international form instead.
  const isComplete = step === 'code' ? code.length === VERIFICATION_CODE_LENGTH : isValidE164(phone);

  return (
    <View style={[styles.steps, owner.style]}>
      <View style={styles.steps}>
        <Slides current={step} order={STEPS}>
          <Slide name="phone">
            <Page title={owner.copy.phoneTitle}>
              <PhoneNumberInput
                initialValue={owner.initialPhone}
                onChange={setPhone}
                inputRef={fields.phone}
              />
              {owner.copy.phoneSubtitle && <Note>{owner.copy.phoneSubtitle}</Note>}
            </Page>
          </Slide>
          <Slide name="code">
            {owner.onBack && (
              <BrivetButtonV2
                size="large"
                backgroundColor="gray"
                textColor="mediumGray"
                vectorDrawableLeft="ic_arrow_back"
                accessibilityLabel={t('go_back')}
                disabled={isLoading}
                onPress={owner.onBack}
                style={[styles.back, isLoading && styles.faded]}
              />
            )}
            <Page title={t('verify_your_number')}>
              <Note>{describeSending(sentTo, channel)}</Note>
              <VerificationCodeInput value={code} onChangeText={editCode} inputRef={fields.code} />
              {owner.onResend && (
                <ResendCodeButton
                  // Counts down anew whenever the page is asked for.
                  key={step}
                  phone={sentTo}
                  onResend={async (number) => setChannel((await owner.onResend?.(number)) ?? undefined)}
                  onResendConfirm={owner.onResendConfirm}
                />
              )}
            </Page>
          </Slide>
        </Slides>
      </View>
      <View style={styles.footer}>
        <BrivetButtonV2
          size="large"
          fullWidth
          backgroundColor="gold"
          textColor="dark"
          disabledBackgroundColor="white10"
          disabled={!isComplete}
          loading={isLoading}
          success={isVerified}
          onPress={() => submit(code)}
          onDisabledPress={step === 'phone' ? owner.onInvalidPress : undefined}
        >
          {t(step === 'code' ? 'verify' : 'continue')}
        </BrivetButtonV2>
      </View>
      {owner.withKeyboardOffset && <KeyboardOffset />}
    </View>
  );
}

/** What is being sent or checked has to end before anybody leaves. */
const blockBack = () => true;

/**
 * The channel arrives in lower case: "whatsapp" is shown as "Whatsapp".
 */
function describeSending(number: string, channel: string | undefined) {
  const phone = formatPhoneForDisplay(number);
  return channel
    ? t('verification_code_sent_via_channel_to', { channel: capitalize(channel), phone })
    : t('verification_code_sent_to', { phone });
}

/** Gives each page's field the cursor once the page has slid in; the first one only when the owner wants it. */
function useFieldOfStep(step: VerificationStep, autoFocus: boolean) {
  // The object is new in each render, but the two refs in it stay the same, so the first object
  // kept in `latest` remains good.
  const fields = { phone: useRef<TextInput>(null), code: useRef<TextInput>(null) };
  const latest = useRef(fields);
  const takesFocus = useRef(autoFocus);
  useEffect(() => {
    const field = latest.current[step];
    // Holds false when the first page is not to take the cursor, which is why the cleanup turns it
    // into undefined.
    const timer = takesFocus.current && setTimeout(() => focusField(field.current), SLIDE_MS);
    takesFocus.current = true;
    // A change of step within the half second cancels the pending focus, so the cursor doesn't go
    // to a page that has been left.
    return () => clearTimeout(timer || undefined);
  }, [step]);
  return fields;
}

/**
 * The ref holds the newest callback, so the effect can depend on `isVerified` alone. With
 * `onVerified` among the dependencies, an owner that passes a new function in each render would
 * restart the delay.
 */
function useVerifiedReport(isVerified: boolean, onVerified?: () => void) {
  const latest = useRef(onVerified);
  latest.current = onVerified;
  useEffect(() => {
    if (!isVerified) return undefined;
    const timer = setTimeout(() => latest.current?.(), GOODBYE_MS);
    return () => clearTimeout(timer);
  }, [isVerified]);
}

const Page = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.page}>
    <BrivetText variant="title1" weight={700} textAlign="center" accessibilityRole="header">
      {title}
    </BrivetText>
    {children}
  </View>
);

const Note = ({ children }: { children: string }) => (
  <BrivetText variant="callout" weight={700} color="WHITE70" textAlign="center">
    {children}
  </BrivetText>
);

const styles = StyleSheet.create({
  steps: { flex: 1 },
  page: { flex: 1, justifyContent: 'center', gap: 20, paddingHorizontal: 28 },
  back: { position: 'absolute', top: 20, left: 20, zIndex: 1 },
  faded: { opacity: 0.5 },
  footer: { paddingHorizontal: 28, paddingBottom: 20 },
});
