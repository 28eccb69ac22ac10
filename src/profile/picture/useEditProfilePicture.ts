/*
 * Offers a sheet of ways to change the profile picture and carries out the chosen one. The choice
 * leads to picking an image or straight to deletion; the storing then goes through one wrapper,
 * which shows the loading state, reports a failure and fetches the user again. The current user's
 * address is passed along as the picture to replace or remove.
 */
import { useState } from 'react';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { requestCamera } from '../../media/requestCamera';
import { pickImage } from '../../native/imagePicker';
import { showToast } from '../../native/toast';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { logChangedProfilePicture } from '../../telemetry/events/app';
import { useDialog } from '../../ui/dialog/Dialog';
import { useActionSheet } from '../../ui/sheets/useActionSheet';
import { useActionSheetDefaults } from '../../ui/sheets/useActionSheetDefaults';
import { deleteProfilePicture, uploadProfilePicture } from './storeProfilePicture';

/** Lets the user pick, take or delete the picture that friends know them by. */
export function useEditProfilePicture() {
  const { currentUser, updateCurrentUser } = useCurrentUser();
  const { showActionSheetWithOptions } = useActionSheet();
  const look = useActionSheetDefaults();
  const { openDialog } = useDialog();
  const [isLoading, setLoading] = useState(false);
  const { uid, profile_picture_url: presentUrl } = currentUser ?? {};

  function report(cause: unknown) {
    logger.error(new Error('Failed to change the profile picture', { cause }));
    showToast(t('error_saving_profile'));
  }

  // A failure of `store` is reported here and not passed on, so callers don't learn of it.
  async function change(store: () => Promise<void>) {
    setLoading(true);
    try {
      await store();
    } catch (cause) {
      report(cause);
    } finally {
      setLoading(false);
      // Also after a failure: perhaps only the answer got lost.
      updateCurrentUser().catch(logger.error);
    }
  }

  async function pick(source: 'library' | 'camera') {
    if (source === 'camera' && !(await requestCamera(openDialog)).granted) return;
    const picked = await pickImage({ source, square: true });
    // Ends before the loading state is set when nothing was picked or no user is there.
    if (!uid || !picked) return;
    await change(async () => {
      await uploadProfilePicture(uid, picked.uri, presentUrl);
      // Reached only after the upload has succeeded, so a failed one isn't counted as a change.
      logChangedProfilePicture(source, false);
    });
  }

  function editPicture() {
    const actions = [
      { label: t('choose_from_library'), run: () => pick('library') },
      { label: t('take_a_photo'), run: () => pick('camera') },
      ...(uid && presentUrl
        ? [
            {
              label: t('delete_profile_picture'),
              run: () => change(() => deleteProfilePicture(uid, presentUrl)),
            },
          ]
        : []),
    ];
    // With a picture there are three actions, so deletion has index 2 and cancel 3. Without one,
    // cancel takes index 2 and no option is marked destructive.
    showActionSheetWithOptions(
      {
        ...look,
        title: t('change_profile_picture_title'),
        options: [...actions.map(({ label }) => label), t('cancel')],
        cancelButtonIndex: actions.length,
        destructiveButtonIndex: presentUrl ? 2 : undefined,
      },
      (index) => {
        // Cancel's index lies just past the end of `actions`, so nothing runs. The catch is for
        // what fails before `change` takes over, such as the camera request or the picker.
        if (index !== undefined) actions[index]?.run().catch(report);
      },
    );
  }

  return { editPicture, isLoading };
}
