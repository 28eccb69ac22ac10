/*
 * Runs one attempt to pick a picture: permission request, picker, check of the size, check of the
 * dimensions. An attempt ends in `onSuccess` with an image not yet cropped, or in `onCancel`,
 * joined by a dialog for a file that is too large and a toast for a failure.
 */
import { useCallback, useRef } from 'react';
import { logger } from '../../core/logger';
import { MediaTypes } from '../../core/mediaTypes';
import { t } from '../../i18n/t';
import { getFileSize } from '../../media/getFileSize';
import type { CameraRollImage } from '../../media/mediaToUpload';
import { pickImage, requestPickerPermission } from '../../native/imagePicker';
import { showToast } from '../../native/toast';
import { useDialog } from '../../ui/dialog/Dialog';

const LARGEST_FILE = 100 * 1024 * 1024;

interface Input {
  onSuccess(image: CameraRollImage): void;
  /** The attempt has ended without a picture, for whatever reason. */
  onCancel?(): void;
}

/** Lets the user pick a picture from the phone's library, one attempt at a time. */
export function useCameraRoll({ onSuccess, onCancel }: Input) {
  const { openDialog } = useDialog();
  // A ref changes at once, without a render, so even a second press in the same moment sees it.
  const isOpen = useRef(false);

  const openCameraRoll = useCallback(async () => {
    if (isOpen.current) return;
    isOpen.current = true;
    try {
      // The picker itself works without it.
      await requestPickerPermission();
      const picked = await pickImage();
      if (!picked) {
        onCancel?.();
        return;
      }
      // The file is only measured if the picker gave no size. A size that is still missing or 0
      // afterwards doesn't stop the picture.
      const { uri, width, height, fileSize = await getFileSize(uri) } = picked;
      if (fileSize && fileSize > LARGEST_FILE) {
        onCancel?.();
        openDialog({
          title: t('error'),
          message: t('too_large_file_error_message'),
          buttons: [{ text: t('ok') }],
        });
        return;
      }
      if (!width || !height) throw new Error(`${uri} cannot be read as a picture.`);
      onSuccess({ type: MediaTypes.cameraRollImage, uri, width, height, crop: null });
    } catch (cause) {
      logger.error(new Error('useCameraRoll - openCameraRoll', { cause }));
      onCancel?.();
      showToast(t('something_went_wrong'));
    } finally {
      // Runs on each way out, early returns included; otherwise the next press would do nothing.
      isOpen.current = false;
    }
  }, [onSuccess, onCancel, openDialog]);

  return { openCameraRoll };
}
