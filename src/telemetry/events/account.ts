/*
 * Defines the events of an account's life, from onboarding and sign-up to e-mail, username,
 * birthday and deletion. The exported functions are mostly built by `event`, which turns their
 * arguments into parameters and hands them to a route. Sign-up events share the state behind
 * `signUpFunnelParams`, read at the time of sending, so what was recorded before the call decides
 * what they tell. Where a parameter must be awaited, an async function gathers it first and then
 * calls a private event.
 */
import { hasContactsPermission } from '../contactsPermission';
import { amplitudeOnly, both, bothAndAttribution, listed } from '../delivery';
import { event } from '../event';
import { getPhoneParams } from '../hashing';
import { setIsInvite, signUpFunnelParams } from '../signUpFunnel';
import { notificationStatus, setUserProperty } from '../userProperties';

type AuthType = 'phone' | 'email';

// Signing up and in
export const logStartedOnboarding = event(
  'started_onboarding',
  both,
  (
    auth_button_config: string,
    auth_operation: 'hybrid' | 'create_account' | 'sign_in',
    auth_type_config: string,
  ) => ({ auth_button_config, auth_operation, auth_type_config }),
);

export const logToggledAuthType = event('toggled_auth_type', both);

export const logAttemptedPhoneVerification = event(
  'attempted_phone_verif',
  both,
  (screen: 'onboarding' | 'edit_number', autofill: boolean, result: string) => ({ screen, autofill, result }),
);

export const logAttemptedEmailValidation = event(
  'attempted_email_validation',
  both,
  (
    result: 'success' | 'emailAlreadyExistsError' | 'unknownEmailError' | 'otherError',
    operation: string,
  ) => ({ result, operation }),
);

/**
 * An undefined `error_code` is left out of the event, while a code of 0 is kept.
 */
export const logFailedSignIn = event(
  'failed_sign_in',
  both,
  (auth_type: AuthType, error_code: string | number | undefined, used_password: boolean) => ({
    auth_type,
    error_code,
    used_password,
  }),
);

export const logSignedIn = event(
  'signed_in',
  both,
  (auth_type: AuthType, used_password: boolean, autofill: boolean) => ({
    auth_type,
    used_password,
    autofill,
  }),
);

/**
 * Evaluated anew for each of the two registration events. The own fields come after the spread, so
 * they would win over funnel values of the same name.
 */
const registration = (auth_type: AuthType, autofill: boolean) => ({
  ...signUpFunnelParams(),
  auth_type,
  autofill,
});
/**
 * Must stand above `logCompletedRegistration`, which reads this constant as soon as it is defined.
 * It gets the same two arguments, but its route leaves out attribution.
 */
const logCompletedPhoneRegistration = event('completed_phone_reg', both, registration);
export const logCompletedRegistration = event(
  'completed_registration',
  bothAndAttribution,
  registration,
  logCompletedPhoneRegistration,
);

export const logCompletedProfileInfo = event('completed_profile_info', both, (isInvite: boolean) => {
  // Must come before the parameters are read, or this event would still carry the old value. The
  // setting stays, so later sign-up events carry it too.
  setIsInvite(isInvite);
  return signUpFunnelParams();
});

/**
 * The function itself is passed, not its result, so the funnel is read when the username is
 * completed and not when the module loads.
 */
export const logCompletedUsername = event('completed_username', both, signUpFunnelParams);
export const logCompletedCamera = event('completed_camera', both, (enabled: boolean) => ({ enabled }));
export const logCompletedContacts = event('completed_contacts', both, (enabled: boolean) => ({ enabled }));

/**
 * Takes finished parameters, because `event` builds them synchronously and can't wait for the
 * contacts permission.
 */
const completedAddFriends = event('completed_add_friends', bothAndAttribution, (params: object) => params);
/**
 * The funnel is read after the wait, so the event tells the state at sending, not at the call. Of
 * the funnel only `is_invite` and `invites_count` are passed on. If the permission query rejects,
 * nothing is sent and the caller's promise rejects.
 */
export async function logCompletedAddFriends(skipped: boolean, contacts_count: number) {
  const enabled_contacts = await hasContactsPermission();
  const { is_invite, invites_count } = signUpFunnelParams();
  completedAddFriends({ skipped, enabled_contacts, is_invite, invites_count, contacts_count });
}

const completedSignUp = event('completed_sign_up', bothAndAttribution, (params: object) => params);
/**
 * An undefined, null or empty phone skips the lookup; no wait occurs then, and the event is sent
 * before the call returns. With a phone, sending waits for `getPhoneParams`.
 */
export async function logCompletedSignUp(phone?: string | null) {
  const phoneParams = phone ? await getPhoneParams(phone, 'completed_sign_up') : {};
  completedSignUp({ ...signUpFunnelParams(), ...phoneParams });
}

/**
 * The answer is also kept as a user property named after the question: `propertyName` 'goal' with
 * response 'fun' sets `goal` to 'fun'. The free `input` goes into the event alone.
 */
export const logCompletedSurveyQuestionSingleSelect = event(
  'completed_survey_question',
  listed,
  ({ propertyName, response, input }: { propertyName: string; response: string; input?: string | null }) => ({
    property_name: propertyName,
    response,
    input,
  }),
  ({ propertyName, response }) => setUserProperty(propertyName, response),
);

/**
 * Shares its event name with the single-select version, so `response` under that name may be a
 * string or a list of strings.
 */
export const logCompletedSurveyQuestionMultiSelect = event(
  'completed_survey_question',
  listed,
  ({ propertyName, response }: { propertyName: string; response: string[] }) => ({
    property_name: propertyName,
    response,
  }),
  ({ propertyName, response }) => setUserProperty(propertyName, response),
);

// E-mail address and phone number
const allowsSkip = (allows_skip: boolean) => ({ allows_skip });
/**
 * The fixed `from_notification` gives the events on existing accounts a field that the prompts
 * after sign-in don't have.
 */
const existingAccount = (allows_skip: boolean) => ({ allows_skip, from_notification: false });

export const logPromptedAddEmailAfterSignIn = event('prompted_add_email_after_sign_in', both, allowsSkip);
export const logAttemptedAddEmail = event(
  'attempted_add_email',
  both,
  (success: boolean, allows_skip: boolean) => ({ success, allows_skip }),
);
export const logLinkedEmailAfterSignIn = event('linked_email_after_sign_in', both, allowsSkip);
export const logShowedAddEmailPrompt = event('showed_add_email_prompt', both, existingAccount);
export const logBeganAddingEmailToExistingAccount = event(
  'began_adding_email_to_existing_account',
  both,
  existingAccount,
);
/**
 * For (true, false) the parameters are success true, allows_skip false and from_notification
 * false.
 */
export const logAttemptedAddEmailToExistingAccount = event(
  'attempted_add_email_to_existing_account',
  both,
  (success: boolean, allows_skip: boolean) => ({ success, ...existingAccount(allows_skip) }),
);
export const logLinkedEmailToExistingAccount = event(
  'linked_email_to_existing_account',
  both,
  existingAccount,
);
export const logChangedEmail = event('changed_email', both);
export const logChangedPhoneNumber = event('changed_phone_number', both, (did_succeed: boolean) => ({
  did_succeed,
}));

// Username and birthday
interface UsernameClaim {
  location: 'profile_banner' | 'sheet';
  from_notification: boolean;
}

/**
 * The argument object itself supplies the parameters, so its field names are the reported names,
 * and an extra field a caller puts in would be sent as well.
 */
export const logPromptedAddUsernameAfterSignIn = event(
  'prompted_add_username_after_sign_in',
  both,
  (prompt: { allows_skip: boolean }) => prompt,
);
export const logAddedUsernameAfterSignIn = event(
  'added_username_after_sign_in',
  both,
  (prompt: { allows_skip: boolean }) => prompt,
);
export const logShowedClaimUsernameSheet = event(
  'showed_claim_username_sheet',
  both,
  (sheet: { from_notification: boolean }) => sheet,
);
export const logBeganClaimingUsername = event(
  'began_claiming_username',
  both,
  (claim: UsernameClaim) => claim,
);
export const logClaimedUsername = event('claimed_username', both, (claim: UsernameClaim) => claim);

export const logPromptedBirthday = event('prompted_birthday', listed, (presentation_source: string) => ({
  presentation_source,
}));

/**
 * The event carries the number, the user property its text: 704 is stored as '704'.
 */
export const logUpdatedBirthday = event(
  'updated_birthday',
  listed,
  (Mdd: number) => ({ Mdd }),
  (Mdd) => setUserProperty('birthday', String(Mdd)),
);

// Leaving, permissions, anti-abuse checks
export const logDeleteAccount = event('delete_account', both, (reason: string, cancelled: boolean) => ({
  reason,
  cancelled,
}));

/**
 * Reports the status that `notificationStatus` derives from the boolean, not the boolean itself.
 */
export const logNotificationsPermissionsStatus = event('notification_status', both, (granted: boolean) => ({
  value: notificationStatus(granted),
}));

/**
 * Common part of the two anti-abuse events, which add `context` or `action` to tell where the
 * attempt belongs.
 */
interface Attempt {
  result: string;
  /**
   * Missing on attempts without an error, and then left out of the event.
   */
  error_message?: string;
}

export const logAttemptedAppCheckToken = event(
  'attempted_app_check_token',
  listed,
  (attempt: Attempt & { context: string }) => attempt,
);
export const logAttemptedRecaptchaAction = event(
  'attempted_recaptcha_action',
  listed,
  (attempt: Attempt & { action: string }) => attempt,
);

/**
 * Firebase never gets this one, and the remote list has no say in it.
 */
export const logEmptyDisplayName = event('android_empty_display_name', amplitudeOnly);
