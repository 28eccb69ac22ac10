/*
 * Leads from a survey through a typed confirmation to the deletion of the account, and signs out
 * afterwards. Each dialog opens the next from its button, and the chosen reason is handed along as
 * an argument until the deletion logs it. A session that can no longer be renewed counts as
 * evidence that the account is gone, which matters when the server's answer is lost. The caller
 * gets the function that starts it all and a flag for the time in which the deletion and sign-out
 * run.
 */
import { useState } from 'react';
import { repeatable } from '../../core/ensureDone';
import { serverFunction } from '../../core/serverFunction';
import { t } from '../../i18n/t';
import { getIdToken } from '../../native/auth';
import { captureException } from '../../native/sentry';
import { extractCodeAndMessage } from '../../profile/credentials/signInErrors';
import { useAuthState } from '../../session/AuthProvider';
import { logDeleteAccount } from '../../telemetry/events/account';
import { useDialog } from '../../ui/dialog/Dialog';
import * as contract from '../contract';

const deleteUserAccount = serverFunction('deleteUserAccount', contract.deleteUserAccount);

/** With the names under which analytics know them. */
const REASONS = [
  ['friends_arent_on_brivet', "My friends aren't on Brivet"],
  ['dont_use_brivet_enough', "I don't use Brivet enough"],
  ['just_trying_brivet', 'I was just trying Brivet'],
  ['other', 'Other'],
] as const;

/**
 * Turns a failure into false after reporting it, so that deleteAccount can carry on with its next
 * step and judge the results together.
 */
async function succeeds(step: () => Promise<unknown>) {
  try {
    await step();
    return true;
  } catch (error) {
    captureException(error);
    return false;
  }
}

/**
 * Only these codes prove that the account is gone. Another failure, such as a lost connection,
 * proves nothing and counts as not gone.
 */
const GONE = ['auth/user-not-found', 'auth/user-token-expired', 'auth/no-current-user'];

/** The sign-in service renews no session of a deleted account. */
const isAccountGone = () =>
  getIdToken(true).then(
    () => false,
    (failure) => GONE.includes(extractCodeAndMessage(failure).code ?? ''),
  );

/** The session may end with the account, and from then on `ensureDone` would tell nothing. */
const deleteForGood = () => repeatable({ call: deleteUserAccount, look: isAccountGone })();

/** Deletes the account, once its owner has said why and typed that they mean it. */
export function useAccountDeletion() {
  const { signOut } = useAuthState();
  const { openDialog, closeDialog } = useDialog();
  const [isDeleting, setDeleting] = useState(false);

  const askForReason = () =>
    openDialog({
      title: t('sorry_to_see_you_go'),
      message: t('help_us_understand'),
      verticalButtons: true,
      backgroundTapDoesntDismissDialog: true,
      buttons: [
        ...REASONS.map(([key, reason]) => ({
          text: t(key),
          doesntDismissDialog: true,
          // Analytics get the English reason and not the translated text, so answers in different
          // languages add up.
          onPress: () => askForConfirmation(reason),
        })),
        { text: t('go_back'), onPress: () => logDeleteAccount('survey', true) },
      ],
    });

  function askForConfirmation(reason: string) {
    const confirmationText = t('delete_caps');
    openDialog({
      title: t('type_delete', { confirmationText }),
      message: t('you_will_lose_your_photos'),
      input: { placeholder: confirmationText, autoCapitalize: 'characters' },
      backgroundTapDoesntDismissDialog: true,
      buttons: [
        { text: t('cancel'), onPress: () => logDeleteAccount(reason, true) },
        {
          text: t('delete'),
          type: 'destructive',
          doesntDismissDialog: true,
          onPress: (_, typed) => {
            // Spaces around the word are forgiven, but its case is not: if the word is DELETE, "
            // DELETE " passes and "delete" does not.
            if (typed.trim() !== confirmationText) return explainConfirmation();
            // The button leaves its dialog open so that a mistyped word can be handled first;
            // hence it is closed by hand here.
            closeDialog();
            deleteAccount(reason);
          },
        },
      ],
    });
  }

  function explainConfirmation() {
    logDeleteAccount('incorrect confirmation', true);
    openDialog({
      title: t('error'),
      message: t('double_check_delete'),
      buttons: [{ text: t('ok'), type: 'confirm' }],
    });
  }

  /** Ends signed out in any case; the dialog outlives that to tell what went wrong. */
  async function deleteAccount(reason: string) {
    // The second argument is true wherever somebody turns back or mistypes, and false only here,
    // where the deletion goes ahead.
    logDeleteAccount(reason, false);
    setDeleting(true);
    const isDeleted = await succeeds(deleteForGood);
    // The sign-out runs even when the deletion failed, and a second time only if the first attempt
    // failed.
    const isSignedOut = (await succeeds(signOut)) || (await succeeds(signOut));
    setDeleting(false);
    // Silent only when both steps worked. An account that is deleted but still signed in gets the
    // sign-out title; a failed deletion gets the deletion title, whether or not the sign-out
    // worked.
    if (isDeleted && isSignedOut) return;
    openDialog({
      outlivesSignOut: true,
      title: t(isDeleted ? 'couldnt_sign_out' : 'couldnt_delete_account'),
      message: t('make_sure_your_device_is_connected_to_the_internet_and_try_again'),
      buttons: [{ text: t('ok') }],
    });
  }

  return { isDeleting, askForReason };
}
