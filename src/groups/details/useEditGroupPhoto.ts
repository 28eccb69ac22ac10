import { useState } from 'react';
import { logger } from '../../core/logger';
import {
  androidUploadThumbnailImageQuality,
  androidUploadUseWebpThumbnail,
  imageStorageBucket,
} from '../../core/remoteConfig/values';
import { t } from '../../i18n/t';
import { useGroupsClient, useGroupsSelector } from '../../messaging/groups/GroupsProvider';
import { createQueues } from '../../native/createQueue';
import { pickImage } from '../../native/imagePicker';
import { convertImage } from '../../native/images';
import { deleteObject, getDownloadUrl, uploadFile } from '../../native/storage';
import { useAuthState } from '../../session/AuthProvider';
import { useDialog } from '../../ui/dialog/Dialog';
import { getGroupPhotoName } from './getGroupPhotoName';

const SIDE = 340;

/** For each file: a picture on its way out must not take the next one along. */
const enqueue = createQueues();

/** Gives a group another picture, or none. */
export function useEditGroupPhoto(groupId: string) {
  const client = useGroupsClient();
  const { authUserId } = useAuthState();
  const { openDialog } = useDialog();
  const [isPicking, setPicking] = useState(false);
  const isSaving = useGroupsSelector(({ saves }) => saves.image[groupId] !== undefined);
  const busy = isPicking || isSaving;
  const folder = `users/${authUserId}/public`;

  async function upload(uri: string) {
    const format = androidUploadUseWebpThumbnail() ? 'webp' : 'jpeg';
    const quality = androidUploadThumbnailImageQuality();
    const image = await convertImage(uri, { resize: { width: SIDE, height: SIDE }, format, quality });
    const bucket = imageStorageBucket();
    const path = `${folder}/group_photo_${groupId}.${format === 'webp' ? 'webp' : 'jpg'}`;
    const { fullPath } = await enqueue(path, () => uploadFile({ bucket, path, uri: image.uri }));
    return getDownloadUrl({ bucket, path: fullPath });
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
        const picked = await pickImage({ source, square: true });
        if (picked) await client.updateGroupImage(picked.uri, groupId, () => upload(picked.uri));
      }, 'Failed to upload group photo'),

    deleteGroupPhoto: (previous: string) =>
      attempt(async () => {
        await client.updateGroupImage(null, groupId, async () => null);
        const name = getGroupPhotoName(previous, groupId);
        if (!name) return;
        // Another member's stays in their folder.
        const path = `${folder}/${name}`;
        enqueue(path, () => deleteObject({ bucket: imageStorageBucket(), path })).catch(() => {});
      }, 'Failed to delete group photo'),
  };
}
