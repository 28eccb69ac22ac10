/*
 * Supplies the handlers that lead a new user from the friends page to the widget page and then
 * into the app. Leaving the friends page opens the survey if there is one and otherwise goes
 * straight to the widget, which is also where the survey leads. The handlers dispatch login
 * actions to change the page, while the survey questions are kept in state here.
 */
import { type Dispatch, useMemo, useState } from 'react';
import { delay } from '../../core/async';
import { logger } from '../../core/logger';
import { getCurrentUser } from '../../native/auth';
import { hasWidget } from '../../native/sharedStorage';
import { goToAndroidHomeScreen } from '../../native/systemScreens';
import { isPinWidgetSupported } from '../../native/widgetPinner';
import { useInviteLink } from '../../sharing/InviteLinkProvider';
import { hasContactsPermission } from '../../telemetry/contactsPermission';
import { logCompletedAddFriends, logCompletedSignUp } from '../../telemetry/events/account';
import { setHasSkippedContactsAccess, setWidgetPinAvailable } from '../../telemetry/userProperties';
import { getSignupSurvey } from '../remoteValues';
import type { LoginAction } from '../signIn/loginState';
import type { SurveyQuestion } from './signupSurvey';

const PAUSE_AFTER_PINNING_MS = 200;

/** Friends, survey, widget: what somebody new is led through before the app opens. */
export function useFirstTimeFlow(dispatch: Dispatch<LoginAction>, enterApp: () => void) {
  const [questions, setQuestions] = useState<SurveyQuestion[]>();
  const { pendingInviteFromUser, dismissInvite } = useInviteLink();
  // A celebrity has a page of their own, which opens with the app.
  const hasCelebrityInvite = pendingInviteFromUser?.celebrity ?? false;

  return useMemo(() => {
    async function goToWidget() {
      // Where there is no widget, the pinning page is passed over.
      if (!hasWidget) return dispatch({ type: 'goToFinishedWidget' });
      dispatch({ type: 'goToPinWidget', pinAvailable: await canPinWidget() });
    }

    return {
      questions,

      async continueFromFriends(hasInvited: boolean, contactsCount: number) {
        logCompletedAddFriends(!hasInvited, contactsCount);
        if (!hasCelebrityInvite) dismissInvite();
        if (!(await hasContactsPermission())) setHasSkippedContactsAccess(true);
        const survey = getSignupSurvey();
        if (!survey) return goToWidget();
        // The questions are stored along with the change of page, so that the survey page has them
        // when it is shown.
        setQuestions(survey);
        dispatch({ type: 'goToSurvey' });
      },

      continueFromSurvey: goToWidget,

      async showPinnedWidget() {
        await delay(PAUSE_AFTER_PINNING_MS);
        // This isn't awaited: if the home screen can't be opened, the error is logged and the flow
        // still moves on to the finished page.
        goToAndroidHomeScreen().catch(logger.error);
        dispatch({ type: 'goToFinishedWidget' });
      },

      finish() {
        logCompletedSignUp(getCurrentUser()?.phoneNumber);
        enterApp();
      },
    };
  }, [dispatch, enterApp, questions, hasCelebrityInvite, dismissInvite]);
}

export type FirstTimeFlow = ReturnType<typeof useFirstTimeFlow>;

/**
 * A failed check counts as "can't pin": the widget page still opens, with pinAvailable false. The
 * user property is set only after the check has given an answer.
 */
async function canPinWidget() {
  try {
    const isAvailable = await isPinWidgetSupported();
    setWidgetPinAvailable(isAvailable);
    return isAvailable;
  } catch (error) {
    logger.error(error);
    return false;
  }
}
