/*
 * Holds one text for the phone number and one for the address, and shows the field of the current
 * mode. The mode starts from authTypeConfig and changes by the switch button or, under conditions,
 * when the config or the operation changes. On submission the text goes to the server helper of
 * its mode, and the answer picks which of the parent's callbacks leads on. An answer counts only
 * if the text is still the one that was submitted.
 */
import { type RefObject, useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { logger } from '../../core/logger';
import { isValidE164 } from '../../core/phoneNumbers';
import { t } from '../../i18n/t';
import type { PhoneConfirmation } from '../../native/auth';
import { getNetworkCountryIso } from '../../native/countryCode';
import { EmailInput } from '../../profile/credentials/EmailInput';
import { isValidEmail } from '../../profile/credentials/isValidEmail';
import { PhoneInput } from '../../profile/credentials/PhoneInput';
import { readPhoneNumber, selectCountry } from '../../profile/credentials/phoneField';
import type { AuthTypeConfig } from '../../session/authConfig';
import { logAttemptedEmailValidation, logToggledAuthType } from '../../telemetry/events/account';
import { BrivetButton } from '../../ui/buttons/BrivetButton';
import { useSubmission } from '../../ui/useSubmission';
import type { AuthOperation, AuthType } from '../signIn/loginState';
import { type EmailResult, submitEmail } from '../signIn/submitEmail';
import { submitPhoneNumber } from '../signIn/submitPhoneNumber';
import { ConsentLine } from './ConsentLine';
import { ContinueButton } from './ContinueButton';
import { LoginPageFrame } from './LoginPageFrame';

interface Props {
  operation: AuthOperation;
  authTypeConfig: AuthTypeConfig;
  usePasswordForPhoneAuth: boolean;
  isCurrentLoginScreen: boolean;
  keyboardBeingShown: boolean;
  phoneInputRef: RefObject<TextInput | null>;
  emailInputRef: RefObject<TextInput | null>;
  onBack: () => void;
  /** A code is on its way. */
  onContinueWithPhone: (phone: string, method: string, confirmation?: PhoneConfirmation) => void;
  onContinueWithPhoneAndPassword: (phone: string) => void;
  onContinueWithEmail: (email: string) => void;
}

/**
 * Both 'phone' and 'phone_primary_email_secondary' begin with the phone; 'email' and
 * 'email_primary_phone_secondary' with the address.
 */
const getFirstMode = (config: AuthTypeConfig): AuthType => (config.startsWith('phone') ? 'phone' : 'email');

const offersBoth = (config: AuthTypeConfig) => config.endsWith('secondary');
const offers = (config: AuthTypeConfig, mode: AuthType) => offersBoth(config) || config === mode;

/** Asks for the number or the address that an account is known by. */
export function NumberPage(props: Props) {
  const { authTypeConfig, operation, phoneInputRef, emailInputRef } = props;
  const [mode, setMode] = useState(() => getFirstMode(authTypeConfig));
  const [phoneText, setPhoneText] = useState('');
  const [email, setEmail] = useState('');
  const country = useNetworkCountry(mode === 'phone', props.isCurrentLoginScreen);

  const [last, setLast] = useState({ authTypeConfig, operation });
  // Compared while rendering, not in an effect, so that React renders again with the new mode
  // before the old field reaches the screen. The setLast call ends this: without it each render
  // would find the same difference again.
  if (authTypeConfig !== last.authTypeConfig || operation !== last.operation) {
    setLast({ authTypeConfig, operation });
    // Remote values that come late take no field from under the fingers.
    const isInUse = props.isCurrentLoginScreen && operation === last.operation;
    // From the address, a change to 'email' keeps the mode, while a change to 'phone' ends it even
    // while somebody types.
    if (!isInUse || !offers(authTypeConfig, mode)) {
      setMode(getFirstMode(authTypeConfig));
      // Drops the number typed so far. The effect below wouldn't do that: it passes on the present
      // text, and doesn't run at all if mode and country stay the same.
      if (getFirstMode(authTypeConfig) === 'phone') setPhoneText(selectCountry('', country));
    }
  }

  useEffect(() => {
    // The updater reads the present text, so phoneText needn't be a dependency, which would run
    // this after each key.
    if (mode === 'phone') setPhoneText((text) => selectCountry(text, country));
  }, [mode, country]);

  const number = readPhoneNumber(phoneText);
  const typed = mode === 'phone' ? number : email;
  // The submission below keeps the value of typed from the render it was started in, while this
  // ref follows each later render. The two differ once the text has been edited or the mode
  // switched.
  const latestTyped = useRef(typed);
  latestTyped.current = typed;
  const isReady = mode === 'phone' ? isValidE164(number) : isValidEmail(email);

  const [isLoading, submit] = useSubmission(async () => {
    // Whoever corrects it while the server is asked submits it anew.
    const isCorrected = () => latestTyped.current !== typed;
    if (mode === 'email') {
      const logAttempt = (result: EmailResult) => logAttemptedEmailValidation(result, operation);
      const answer = await submitEmail(email, operation, { tag: 'NumberPage', logAttempt });
      // Any answer other than 'free' keeps the page where it is.
      if (answer === 'free' && !isCorrected()) props.onContinueWithEmail(email);
      return;
    }
    const answer = await submitPhoneNumber(number, props);
    if (isCorrected()) return;
    if (answer.next === 'code') props.onContinueWithPhone(answer.phone, answer.method, answer.confirmation);
    if (answer.next === 'password') props.onContinueWithPhoneAndPassword(answer.phone);
  });

  function switchMode() {
    const [next, field] =
      mode === 'phone' ? (['email', emailInputRef] as const) : (['phone', phoneInputRef] as const);
    setMode(next);
    // The other field is mounted only by the render that setMode asks for; until then its ref has
    // nothing to focus, so the focus waits for a later task.
    setTimeout(() => field.current?.focus());
    logToggledAuthType();
  }

  return (
    <LoginPageFrame
      title={t(mode === 'phone' ? 'whats_your_number' : 'whats_your_email')}
      isCurrentLoginScreen={props.isCurrentLoginScreen}
      keyboardBeingShown={props.keyboardBeingShown}
      onBack={props.onBack}
      footer={
        <>
          <ConsentLine />
          <ContinueButton disabled={!isReady} loading={isLoading} onPress={submit} />
        </>
      }
    >
      {mode === 'phone' ? (
        <PhoneInput
          text={phoneText}
          setText={setPhoneText}
          country={country}
          textInputRef={phoneInputRef}
          onSubmitEditing={isReady ? submit : undefined}
        />
      ) : (
        <EmailInput
          ref={emailInputRef}
          value={email}
          onChangeText={setEmail}
          onSubmitEditing={isReady ? submit : undefined}
        />
      )}
      {offersBoth(authTypeConfig) && (
        <BrivetButton size="small" backgroundColor="gray" textColor="mediumGray" onPress={switchMode}>
          {t(mode === 'phone' ? 'use_email_instead' : 'use_phone_instead')}
        </BrivetButton>
      )}
    </LoginPageFrame>
  );
}

/** The country of the mobile network, asked again whenever the page comes or goes. */
function useNetworkCountry(isAsked: boolean, isCurrent: boolean) {
  // Undefined until the first answer. A failed request is logged and leaves the former country in
  // place.
  const [country, setCountry] = useState<string>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: somebody may have crossed a border meanwhile
  useEffect(() => {
    if (!isAsked) return undefined;
    // Set by the cleanup, so that a slow answer to an earlier request can't overwrite a newer one.
    let isLate = false;
    getNetworkCountryIso().then((answer) => {
      // An empty answer counts as 'us'.
      if (!isLate) setCountry(answer || 'us');
    }, logger.error);
    return () => {
      isLate = true;
    };
  }, [isAsked, isCurrent]);
  return country;
}
