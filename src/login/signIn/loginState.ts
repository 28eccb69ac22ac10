/*
 * Holds the state of the login and the reducer that moves it from page to page. A start button
 * records the operation and opens the number page, whose answers carry that operation back, so
 * that late ones can be dropped. Later actions lead through e-mail, name and username to the pages
 * for new people. The pager takes its list of pages from isFirstTimeUser, so that flag must be
 * true before a first-time step is shown.
 */
import { type PersistedOnboardingStep, userPreferences } from '../../core/stores/userPreferences';
import type { PhoneConfirmation } from '../../native/auth';

const STEPS = [
  'intro',
  'number',
  'verification',
  'password',
  'addEmail',
  'addEmailPassword',
  'name',
  'username',
] as const;

/**
 * These come after the eight common steps, so "friend" has index 8 in the pager of somebody new.
 */
const FIRST_TIME_STEPS = ['friend', 'survey', 'pinWidget', 'howToAddWidget', 'finishedWidget'] as const;

/** The pages of the login, in the order in which they lie side by side. */
export type LoginStep = (typeof STEPS)[number] | (typeof FIRST_TIME_STEPS)[number];

/** Which start button was pressed; "hybrid" is the single one that serves both. */
export type AuthOperation = 'hybrid' | 'create_account' | 'sign_in';

export type AuthType = 'phone' | 'email';

/**
 * The optional fields are filled on the way. Those that the number page found out are cleared on
 * each return to it; names, linkingEmail and codesSent survive going back.
 */
export interface LoginState {
  step: LoginStep;
  operation: AuthOperation;
  authType: AuthType;
  isPasswordLogin: boolean;
  /**
   * Turned on by a resumed step or by the actions that lead to pages for new people. No action
   * turns it off again.
   */
  isFirstTimeUser: boolean;
  canSkipUsername: boolean;
  userEmail?: string;
  /** Given after a sign-in by phone, to be added to the account. */
  linkingEmail?: string;
  userPhone?: string;
  /** "firebase" when the phone's own sign-in sent the code; anything else when the server did. */
  verificationMethod?: string;
  confirmation?: PhoneConfirmation;
  /**
   * Grows by one with each phoneVerificationStarted that isn't late; no action sets it back to 0.
   */
  codesSent: number;
  firstName: string;
  lastName: string;
  isHowToAddWidgetScreenFocused: boolean;
  isWidgetPinningAvailable: boolean;
}

/** Answers what was asked for one operation. By then people may have gone back and chosen the other. */
type NumberPageAnswer = { operation: AuthOperation } & (
  | { type: 'phoneVerificationStarted'; verificationMethod: string; confirmation?: PhoneConfirmation }
  | { type: 'phonePasswordLoginStarted'; phone: string }
  | { type: 'emailPasswordLoginStarted'; email: string }
);

/**
 * The reducer tells the actions apart by type, and each type needs a case there.
 */
export type LoginAction =
  | { type: 'resetToIntro' | 'goToNumber' | 'goToName' | 'goToAddEmail' }
  | { type: 'startOnboarding'; operation: AuthOperation }
  | NumberPageAnswer
  | { type: 'addEmailSubmitted'; email: string }
  | { type: 'goToUsernameAsFirstTimeUser' | 'goToFriend' | 'goToSurvey' }
  | { type: 'goToUsernameAsReturningUser'; canSkip: boolean }
  | { type: 'goToPinWidget'; pinAvailable: boolean }
  | { type: 'goToHowToAddWidget' | 'goToFinishedWidget' }
  | { type: 'setWidgetPinningAvailable'; available: boolean }
  | { type: 'setFirstName' | 'setLastName'; value: string };

/** Where somebody new goes on after the app was closed. */
export const readResumeStep = (uid: string | null) =>
  uid === null ? null : userPreferences.getPersistedOnboardingStep(uid);

/**
 * With null the login starts at "intro". A persisted step means that somebody new was interrupted,
 * so isFirstTimeUser is set at once and the pager has the page to resume at.
 */
export const initialLoginState = (resumeStep: PersistedOnboardingStep | null): LoginState => ({
  step: resumeStep ?? 'intro',
  operation: 'hybrid',
  authType: 'phone',
  isPasswordLogin: false,
  isFirstTimeUser: resumeStep !== null,
  canSkipUsername: false,
  codesSent: 0,
  firstName: '',
  lastName: '',
  isHowToAddWidgetScreenFocused: false,
  isWidgetPinningAvailable: false,
});

export const getPagerSteps = (isFirstTimeUser: boolean): readonly LoginStep[] =>
  isFirstTimeUser ? [...STEPS, ...FIRST_TIME_STEPS] : STEPS;

/** What the number page found out. */
const clearNumberPageDerivedState = {
  verificationMethod: undefined,
  confirmation: undefined,
  userEmail: undefined,
  userPhone: undefined,
  isPasswordLogin: false,
};

/**
 * Somebody asks with "create_account", goes back and presses sign-in: the step is "number" again,
 * but "sign_in" differs from "create_account", so the old answer is late. Having left the number
 * page makes it late as well.
 */
const isLate = ({ step, operation }: LoginState, answer: NumberPageAnswer) =>
  step !== 'number' || operation !== answer.operation;

/**
 * Doesn't change the state it gets: each case returns a new object, except that a late answer
 * returns the very same one.
 */
export function loginReducer(state: LoginState, action: LoginAction): LoginState {
  switch (action.type) {
    case 'resetToIntro':
      // Keeps everything but the step; what the number page found out goes with the next
      // startOnboarding.
      return { ...state, step: 'intro' };
    case 'startOnboarding':
      return { ...state, ...clearNumberPageDerivedState, step: 'number', operation: action.operation };
    case 'goToNumber':
      // Operation and authType stay, so the page can open again for the same kind of credential.
      return { ...state, ...clearNumberPageDerivedState, step: 'number' };
    case 'phoneVerificationStarted': {
      // Comes before anything else, so a late answer neither moves the page nor counts as a code
      // sent.
      if (isLate(state, action)) return state;
      const { verificationMethod, confirmation } = action;
      return {
        ...state,
        step: 'verification',
        authType: 'phone',
        isPasswordLogin: false,
        verificationMethod,
        confirmation,
        codesSent: state.codesSent + 1,
      };
    }
    case 'phonePasswordLoginStarted':
      if (isLate(state, action)) return state;
      // isPasswordLogin and authType change together with the step, so the password page can tell
      // a phone number from an e-mail address.
      return {
        ...state,
        step: 'password',
        authType: 'phone',
        isPasswordLogin: true,
        userPhone: action.phone,
      };
    case 'emailPasswordLoginStarted':
      if (isLate(state, action)) return state;
      return {
        ...state,
        step: 'password',
        authType: 'email',
        isPasswordLogin: true,
        userEmail: action.email,
      };
    case 'goToName':
      // An account without a name is new, so the pager gains the first-time pages from here on.
      return { ...state, step: 'name', isFirstTimeUser: true };
    case 'goToAddEmail':
      return { ...state, step: 'addEmail' };
    case 'addEmailSubmitted':
      return { ...state, step: 'addEmailPassword', linkingEmail: action.email };
    case 'goToUsernameAsFirstTimeUser':
      // Takes back a skip that may have been offered before.
      return { ...state, step: 'username', isFirstTimeUser: true, canSkipUsername: false };
    case 'goToUsernameAsReturningUser':
      // Leaves isFirstTimeUser as it was, so for somebody returning this stays the last page of
      // the pager.
      return { ...state, step: 'username', canSkipUsername: action.canSkip };
    case 'goToFriend':
      return { ...state, step: 'friend', isFirstTimeUser: true };
    case 'goToSurvey':
      return { ...state, step: 'survey', isFirstTimeUser: true };
    case 'goToPinWidget':
      // Where widgets can't be pinned, "pinWidget" is passed over and the guide counts as focused
      // at once, just as when goToHowToAddWidget opens it.
      return action.pinAvailable
        ? { ...state, step: 'pinWidget', isWidgetPinningAvailable: true }
        : {
            ...state,
            step: 'howToAddWidget',
            isWidgetPinningAvailable: false,
            isHowToAddWidgetScreenFocused: true,
          };
    case 'goToHowToAddWidget':
      return { ...state, step: 'howToAddWidget', isHowToAddWidgetScreenFocused: true };
    case 'goToFinishedWidget':
      return { ...state, step: 'finishedWidget' };
    case 'setWidgetPinningAvailable':
      // Updates the flag without leaving the page.
      return { ...state, isWidgetPinningAvailable: action.available };
    case 'setFirstName':
      return { ...state, firstName: action.value };
    case 'setLastName':
      return { ...state, lastName: action.value };
    default:
      // An action type without a case fails to compile at "satisfies never"; the throw catches one
      // that only turns up at run time.
      throw new Error(`Exhaustive check failed for action ${JSON.stringify(action satisfies never)}`);
  }
}
