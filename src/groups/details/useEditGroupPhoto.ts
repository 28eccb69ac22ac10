/*
 * Lets the user pick, take or delete a group's picture. Both actions run through attempt, which
 * ignores a start while busy and turns a failure into a log entry and a dialog. The old file is
 * deleted only after the group has been updated, so a failed update doesn't cost the group its
 * present picture.
 */
import { useState } from 'react';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { requestCamera } from '../../media/requestCamera';
import { deleteAvatar, uploadAvatar } from '../../media/storedAvatar';
import { useGroupsClient, useGroupsSelector } from '../../messaging/groups/GroupsProvider';
import { pickImage } from '../../native/imagePicker';
import { useUserId } from '../../session/SignedIn';
import { useDialog } from '../../ui/dialog/Dialog';
import { getGroupPhotoName } from './getGroupPhotoName';

/** Gives a group another picture in place of the present one, or none. */
export function useEditGroupPhoto(groupId: string, presentUrl: string | null) {
  const client = useGroupsClient();
  const uid = useUserId();
  const { openDialog } = useDialog();
  const [isPicking, setPicking] = useState(false);
  // Comes from the groups store, so unlike isPicking it doesn't depend on this component staying
  // mounted.
  const isSaving = useGroupsSelector(({ saves }) => saves.image[groupId] !== undefined);
  const busy = isPicking || isSaving;

  /** Nobody sees it any more, so nobody waits until it is gone. Another member's stays in their folder. */
  function deletePresentFile() {
    // presentUrl is the one from the render in which the action began, so after the update it
    // still names the old picture.
    const name = presentUrl && getGroupPhotoName(presentUrl, groupId);
    if (name) deleteAvatar(uid, name).catch(() => {});
  }

  async function attempt(work: () => Promise<void>, failure: string) {
    if (busy) return;
    setPicking(true);
    try {
      await work();
    } catch (cause) {
      logger.error(new Error(failure, { cause }));
      openDialog({ title: t('error'), message: t('something_went_wrong'), buttons: [{ text: t('ok') }] });
    } finally {
      setPicking(false);
    }
  }

  return {
    busy,

    pickOrTakeGroupPhoto: (source: 'library' | 'camera') =>
      attempt(async () => {
        // A refused camera, like a picker that gives nothing, ends the work without an error: no
        // dialog is opened here, and isPicking is still cleared.
        if (source === 'camera' && !(await requestCamera(openDialog)).granted) return;
        const picked = await pickImage({ source, square: true });
        if (!picked) return;
        await client.updateGroupImage(picked.uri, groupId, () =>
          uploadAvatar(uid, `group_photo_${groupId}.`, picked.uri),
        );
        deletePresentFile();
      }, 'Failed to upload group photo'),

    deleteGroupPhoto: () =>
      attempt(async () => {
        await client.updateGroupImage(null, groupId, async () => null);
        deletePresentFile();
      }, 'Failed to delete group photo'),
  };
}
