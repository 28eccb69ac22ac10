/*
 * Fills the pager's slots for somebody new, from finding friends to the finished widget. Control
 * leaves a page in one of two ways: through a callback of `flow`, or, where the next step is
 * fixed, through an action dispatched right here. One `FriendsProvider` spans all the slots, while
 * the contacts are provided to the friends page alone.
 */
import type { Dispatch } from 'react';
import { FriendsProvider } from '../../friends/FriendsProvider';
import { Friends } from '../../friendsPage/Friends';
import { ContactsProvider } from '../../people/contacts/ContactsProvider';
import { HowToAddWidgetContent } from '../../widget/guide/HowToAddWidgetContent';
import { LoginSlot } from '../pages/LoginPager';
import type { LoginAction, LoginState } from '../signIn/loginState';
import { FinishedWidgetScreen } from './FinishedWidgetScreen';
import { PinWidgetScreen } from './PinWidgetScreen';
import { SurveyScreen } from './SurveyScreen';
import type { FirstTimeFlow } from './useFirstTimeFlow';

interface Props {
  state: LoginState;
  dispatch: Dispatch<LoginAction>;
  flow: FirstTimeFlow;
}

/** The pages that only somebody new goes through, after the name. */
export function FirstTimePages({ state, dispatch, flow }: Props) {
  // The guide's focus is a flag of its own in the state, whereas the friends page compares `step`
  // directly.
  const { step, isWidgetPinningAvailable, isHowToAddWidgetScreenFocused } = state;
  // The survey slot stays empty until `flow.questions` is there, and the pin slot wherever pinning
  // isn't available. From the pin page a successful pin goes to `flow.showPinnedWidget`, and
  // asking for instructions goes to the guide.
  return (
    <FriendsProvider>
      <LoginSlot step="friend">
        <ContactsProvider>
          <Friends onboarding visible={step === 'friend'} onContinue={flow.continueFromFriends} />
        </ContactsProvider>
      </LoginSlot>
      <LoginSlot step="survey">
        {flow.questions && <SurveyScreen questions={flow.questions} onComplete={flow.continueFromSurvey} />}
      </LoginSlot>
      <LoginSlot step="pinWidget">
        {isWidgetPinningAvailable && (
          <PinWidgetScreen
            onPinSuccessful={flow.showPinnedWidget}
            onContinue={() => dispatch({ type: 'goToHowToAddWidget' })}
          />
        )}
      </LoginSlot>
      <LoginSlot step="howToAddWidget">
        <HowToAddWidgetContent
          onboarding
          isFocused={isHowToAddWidgetScreenFocused}
          isWidgetPinningAvailable={isWidgetPinningAvailable}
          onContinue={() => dispatch({ type: 'goToFinishedWidget' })}
        />
      </LoginSlot>
      <LoginSlot step="finishedWidget">
        <FinishedWidgetScreen onContinue={flow.finish} />
      </LoginSlot>
    </FriendsProvider>
  );
}
