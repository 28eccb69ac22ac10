/*
 * Runs lists of actions through the reducer, starting from a fresh state, and compares the outcome
 * with the fields that each case names. The cases cover what going back clears, answers that come
 * late, the username page and the widget pages. A separate test checks which steps the pager holds
 * for new and returning people.
 */
import {
  getPagerSteps,
  initialLoginState,
  type LoginAction,
  type LoginState,
  loginReducer,
} from './loginState';

const operation = 'create_account';
const start = { type: 'startOnboarding', operation } as const;
const submitEmail = { type: 'emailPasswordLoginStarted', operation, email: 'ada@example.com' } as const;

/**
 * The walk begins at step "intro" with operation "hybrid". Answers of the number page count only
 * at step "number" and for the same operation, so the cases that use them begin with a start
 * action.
 */
const walk = (...actions: LoginAction[]) => actions.reduce(loginReducer, initialLoginState(null));

// The two late cases fail different halves of the check. After resetToIntro the operation is still
// "create_account" but the step is "intro"; after the second start the step is "number" again but
// the operation is "sign_in".
test.each<[string, LoginAction[], Partial<LoginState>]>([
  [
    'going back forgets the credential but not its kind',
    [start, submitEmail, { type: 'goToNumber' }],
    { step: 'number', userEmail: undefined, isPasswordLogin: false, authType: 'email' },
  ],
  [
    'a code replaces a password that was asked for before',
    [
      start,
      { type: 'phonePasswordLoginStarted', operation, phone: '+12025550101' },
      { type: 'goToNumber' },
      { type: 'phoneVerificationStarted', operation, verificationMethod: 'sms' },
    ],
    { step: 'verification', isPasswordLogin: false, verificationMethod: 'sms' },
  ],
  [
    'an answer that comes late leads nobody on who has gone back',
    [start, { type: 'resetToIntro' }, submitEmail],
    { step: 'intro', isPasswordLogin: false },
  ],
  [
    'nor anybody who has begun something else',
    [start, { type: 'resetToIntro' }, { ...start, operation: 'sign_in' }, submitEmail],
    { step: 'number', operation: 'sign_in', isPasswordLogin: false },
  ],
  [
    'somebody new cannot skip the username, whatever was offered before',
    [{ type: 'goToUsernameAsReturningUser', canSkip: true }, { type: 'goToUsernameAsFirstTimeUser' }],
    { step: 'username', canSkipUsername: false, isFirstTimeUser: true },
  ],
  [
    'a launcher that pins no widgets leads straight to the guide',
    [{ type: 'goToFriend' }, { type: 'goToPinWidget', pinAvailable: false }],
    { step: 'howToAddWidget', isHowToAddWidgetScreenFocused: true, isWidgetPinningAvailable: false },
  ],
  [
    'a launcher that does is asked first',
    [{ type: 'goToFriend' }, { type: 'goToPinWidget', pinAvailable: true }],
    { step: 'pinWidget', isHowToAddWidgetScreenFocused: false, isWidgetPinningAvailable: true },
  ],
])('%s', (_, actions, expected) => {
  // Fields that a case doesn't list are ignored.
  expect(walk(...actions)).toMatchObject(expected);
});

test('only somebody new has the first-time pages, also when they resume there', () => {
  // This action leaves isFirstTimeUser false, so the pager ends with the eighth common step.
  const returning = walk({ type: 'goToUsernameAsReturningUser', canSkip: true });
  expect(getPagerSteps(returning.isFirstTimeUser).at(-1)).toBe('username');

  // A step to resume at makes isFirstTimeUser true. The eight common steps take indexes 0 to 7, so
  // "friend" lies at 8; without the first-time pages indexOf would give -1.
  const resumed = initialLoginState('friend');
  expect(getPagerSteps(resumed.isFirstTimeUser).indexOf(resumed.step)).toBe(8);
});
