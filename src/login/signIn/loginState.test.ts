import {
  getPagerSteps,
  initialLoginState,
  type LoginAction,
  type LoginState,
  loginReducer,
} from './loginState';

const walk = (...actions: LoginAction[]) => actions.reduce(loginReducer, initialLoginState(null));

test.each<[string, LoginAction[], Partial<LoginState>]>([
  [
    'going back forgets the credential but not its kind',
    [{ type: 'emailPasswordLoginStarted', email: 'ada@example.com' }, { type: 'goToNumber' }],
    { step: 'number', userEmail: undefined, isPasswordLogin: false, authType: 'email' },
  ],
  [
    'a code replaces a password that was asked for before',
    [
      { type: 'phonePasswordLoginStarted', phone: '+12025550101' },
      { type: 'phoneVerificationStarted', verificationMethod: 'sms' },
    ],
    { step: 'verification', isPasswordLogin: false, verificationMethod: 'sms' },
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
  expect(walk(...actions)).toMatchObject(expected);
});

test('only somebody new has the first-time pages, also when they resume there', () => {
  const returning = walk({ type: 'goToUsernameAsReturningUser', canSkip: true });
  expect(getPagerSteps(returning.isFirstTimeUser).at(-1)).toBe('username');

  const resumed = initialLoginState('friend');
  expect(getPagerSteps(resumed.isFirstTimeUser).indexOf(resumed.step)).toBe(8);
});
