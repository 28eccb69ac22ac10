/*
 * Waits for the app to become active again and then shows at most one prompt: the feature popup if
 * there is one, otherwise the first that is due of email, username and birthday. The email sheet
 * is driven by atoms, the others by local state that is handed to the caller. The time of each
 * such prompt is stored per user and starts its next interval. A pending notification cancels the
 * wait and closes what may be closed.
 */
import { useAtom, useSetAtom } from 'jotai';
import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import {
  getLastPresentedEmailPrompt,
  getLastPresentedUsernamePrompt,
  setLastPresentedEmailPrompt,
  setLastPresentedUsernamePrompt,
} from '../../core/legacyStore';
import { logger } from '../../core/logger';
import { getBirthdayFeatureConfig } from '../../core/remoteConfig/structuredValues';
import { cache } from '../../core/stores/cache';
import { addEmailSheetDismissableAtom, addEmailSheetOpenAtom } from '../../login/addEmailSheetAtoms';
import { getCurrentUser } from '../../native/auth';
import { decodeMddToBirthday } from '../../profile/birthdayMonthDay';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { useAuthConfig } from '../../session/useAuthConfig';
import {
  logBeganAddingEmailToExistingAccount,
  logShowedAddEmailPrompt,
  logShowedClaimUsernameSheet,
} from '../../telemetry/events/account';
import { useNotificationProvider } from '../notifications/NotificationProvider';
import { getDuePrompt } from './getDuePrompt';

/**
 * This also leaves time for a notification to arrive and cancel the prompt.
 */
const RETURN_DELAY_MS = 500;

/**
 * Serves as the initial state and as what everything is reset to when a notification comes in.
 */
const noSheets = { usernamePrompt: false, claimUsername: false, birthday: false };

/** Asks for at most one thing each time somebody comes back to the app. */
export function useForegroundPrompts(presentFeatureDiscoveryPrompt: () => boolean) {
  const [openSheets, setOpenSheets] = useState(noSheets);
  const { currentUser } = useCurrentUser();
  const authConfig = useAuthConfig();
  const [isEmailSheetDismissable, setEmailSheetDismissable] = useAtom(addEmailSheetDismissableAtom);
  const setEmailSheetOpen = useSetAtom(addEmailSheetOpenAtom);

  // Builds on the state of the moment rather than of the render, so two calls in a row don't undo
  // each other.
  const setSheetOpen = (sheet: keyof typeof noSheets, open: boolean) =>
    setOpenSheets((sheets) => ({ ...sheets, [sheet]: open }));

  const presentDuePrompt = async () => {
    const authUser = getCurrentUser();
    // Asking whether there is a feature popup also opens it, so it has to come after the check for
    // a user and before the other prompts are looked at.
    if (!authUser || presentFeatureDiscoveryPrompt()) return;
    const { uid } = authUser;
    // Taken before the awaits, so the comparison and the stored time are the same moment. With an
    // interval of 3600, a prompt is due again once 3,600,000 ms have passed.
    const now = Date.now();
    // Until `currentUser` has loaded, username and birthday count as not missing, so nobody is
    // asked for what they may already have given.
    const prompts = {
      email: {
        isMissing: !authUser.providerIds.includes('password'),
        interval: authConfig.promptEmailExistingUserInterval,
        lastShown: await getLastPresentedEmailPrompt(uid),
      },
      username: {
        isMissing:
          currentUser !== undefined &&
          !currentUser.username &&
          !openSheets.usernamePrompt &&
          !openSheets.claimUsername,
        interval: authConfig.promptUsernameExistingUserInterval,
        lastShown: await getLastPresentedUsernamePrompt(uid),
      },
      birthday: {
        isMissing:
          currentUser !== undefined &&
          !decodeMddToBirthday(currentUser.birthday?.encoded_mdd) &&
          !openSheets.birthday,
        interval: getBirthdayFeatureConfig()?.prompt_interval,
        lastShown: cache.getLastPresentedBirthdayPrompt(uid),
      },
    };
    // If nothing is due the result is undefined, no case matches, and nothing opens.
    switch (getDuePrompt(prompts, now)) {
      case 'email': {
        const allowsSkip = authConfig.allowSkipEmailExistingUser ?? false;
        // Stored before the sheet opens: if the write fails, the sheet stays shut and the error
        // goes to the logger of the caller.
        await setLastPresentedEmailPrompt(uid, now);
        setEmailSheetDismissable(allowsSkip);
        logBeganAddingEmailToExistingAccount(allowsSkip);
        setEmailSheetOpen(true);
        logShowedAddEmailPrompt(allowsSkip);
        return;
      }
      case 'username':
        setSheetOpen('usernamePrompt', true);
        logShowedClaimUsernameSheet({ from_notification: false });
        // Returned so that a failed write reaches the same `catch`; the sheet is open by then.
        return setLastPresentedUsernamePrompt(uid, now);
      case 'birthday':
        cache.setLastPresentedBirthdayPrompt(uid, now);
        setSheetOpen('birthday', true);
    }
  };
  useReturnToApp(presentDuePrompt, () => {
    setOpenSheets(noSheets);
    // An email sheet that can't be skipped stays open even when a notification arrives.
    if (isEmailSheetDismissable) setEmailSheetOpen(false);
  });

  // Runs on mount and whenever the function changes, without the delay. `void` drops the boolean,
  // which React would not accept as a cleanup.
  useEffect(() => void presentFeatureDiscoveryPrompt(), [presentFeatureDiscoveryPrompt]);

  return { openSheets, setSheetOpen };
}

/** Whoever comes back through a notification wants to see what it is about, and nothing else. */
function useReturnToApp(present: () => Promise<void>, closeAll: () => void) {
  const { pendingNotification } = useNotificationProvider();
  const latest = useRef({ present, closeAll, pendingNotification });
  // The listener below is attached only once. Through this ref it reaches the functions and the
  // notification of the latest render instead of those of the first.
  latest.current = { present, closeAll, pendingNotification };
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    if (!pendingNotification) return;
    // The app may have become active before the notification was known, with the timer already
    // running.
    clearTimeout(timer.current);
    latest.current.closeAll();
  }, [pendingNotification]);

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      // Each change starts afresh: whoever leaves again within the delay is not asked, and a quick
      // return waits the full time.
      clearTimeout(timer.current);
      if (state !== 'active' || latest.current.pendingNotification) return;
      timer.current = setTimeout(() => latest.current.present().catch(logger.error), RETURN_DELAY_MS);
    });
    return () => {
      clearTimeout(timer.current);
      subscription.remove();
    };
  }, []);
}
