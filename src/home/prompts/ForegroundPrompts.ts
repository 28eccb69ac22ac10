/*
 * Decides what to ask when the app becomes active, and opens the sheet for it. useReturnToApp
 * listens to the app state and, after a short delay without a pending notification, calls
 * presentDuePrompt. That gathers what the account lacks and when each prompt was last shown, lets
 * a feature popup go first, and leaves the choice among the rest to getDuePrompt. The time of
 * showing is stored per user, so the intervals hold for each account.
 */
import { useEffect, useRef } from 'react';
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
import { emailSheet } from '../../login/emailSheet';
import { getCurrentUser } from '../../native/auth';
import { birthdaySheet } from '../../profile/birthday/BirthdaySheet';
import { decodeMddToBirthday } from '../../profile/birthday/birthdayMonthDay';
import { claimUsernameSheet } from '../../profile/username/ClaimUsernameSheet';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { useAuthConfig } from '../../session/useAuthConfig';
import {
  logBeganAddingEmailToExistingAccount,
  logShowedAddEmailPrompt,
  logShowedClaimUsernameSheet,
} from '../../telemetry/events/account';
import { isSheetOpen, openSheet } from '../../ui/sheets/openSheets';
import { useNotificationProvider } from '../notifications/NotificationProvider';
import { getDuePrompt } from './getDuePrompt';
import { usernamePromptSheet } from './promptSheets';
import { useFeatureDiscoveryPopup } from './useFeatureDiscoveryPopup';
import { useIsBusy } from './useIsBusy';

/**
 * Leaves a notification that opened the app time to become pending and cancel the prompt.
 */
const RETURN_DELAY_MS = 500;

/** Asks for at most one thing each time somebody comes back to the app. It draws nothing itself. */
export function ForegroundPrompts() {
  const presentFeatureDiscoveryPrompt = useFeatureDiscoveryPopup();
  const { currentUser } = useCurrentUser();
  const authConfig = useAuthConfig();
  const isBusy = useIsBusy();

  const presentDuePrompt = async () => {
    const authUser = getCurrentUser();
    if (!authUser) return;
    const { uid } = authUser;
    const now = Date.now();
    // While the profile is still undefined, username and birthday don't count as missing, so
    // nobody is asked for something they may already have. A sheet that is already open isn't
    // asked for again.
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
          !isSheetOpen(usernamePromptSheet) &&
          !isSheetOpen(claimUsernameSheet),
        interval: authConfig.promptUsernameExistingUserInterval,
        lastShown: await getLastPresentedUsernamePrompt(uid),
      },
      birthday: {
        isMissing:
          currentUser !== undefined &&
          !decodeMddToBirthday(currentUser.birthday?.encoded_mdd) &&
          !isSheetOpen(birthdaySheet),
        interval: getBirthdayFeatureConfig()?.prompt_interval,
        lastShown: cache.getLastPresentedBirthdayPrompt(uid),
      },
    };
    // Asked only after the stored times are read, because people may have become busy during those
    // waits. If the feature popup was presented, no other prompt follows.
    if (isBusy() || presentFeatureDiscoveryPrompt()) return;
    switch (getDuePrompt(prompts, now)) {
      case 'email': {
        const allowsSkip = authConfig.allowSkipEmailExistingUser ?? false;
        // Stored before the sheet opens: if the write fails, the error goes to the logger and no
        // sheet appears.
        await setLastPresentedEmailPrompt(uid, now);
        logBeganAddingEmailToExistingAccount(allowsSkip);
        openSheet(emailSheet, { dismissable: allowsSkip });
        logShowedAddEmailPrompt(allowsSkip);
        return;
      }
      case 'username':
        openSheet(usernamePromptSheet);
        logShowedClaimUsernameSheet({ from_notification: false });
        return setLastPresentedUsernamePrompt(uid, now);
      case 'birthday':
        cache.setLastPresentedBirthdayPrompt(uid, now);
        openSheet(birthdaySheet, { presentationSource: 'on_foreground' });
    }
  };
  useReturnToApp(presentDuePrompt);

  // Tries the feature popup on mount too, without a return to the app, and again whenever one of
  // the two functions changes.
  useEffect(() => {
    if (!isBusy()) presentFeatureDiscoveryPrompt();
  }, [isBusy, presentFeatureDiscoveryPrompt]);

  return null;
}

/** Whoever comes back through a notification wants to see what it is about, and nothing else. */
function useReturnToApp(present: () => Promise<void>) {
  const { pendingNotification } = useNotificationProvider();
  // The listener below is added once, on mount. Through this ref it reaches the functions and the
  // notification of the latest render instead of those of the first.
  const latest = useRef({ present, pendingNotification });
  latest.current = { present, pendingNotification };
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    if (pendingNotification) clearTimeout(timer.current);
  }, [pendingNotification]);

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      // Every change of state cancels the timer, so somebody who leaves again within half a second
      // isn't asked.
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
