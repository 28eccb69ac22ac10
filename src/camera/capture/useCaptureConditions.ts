import { type RefObject, useCallback } from 'react';
import { useFriendsGetter } from '../../friends/FriendsProvider';
import { t } from '../../i18n/t';
import type { CameraHandle } from '../../native/cameraTypes';
import { captureMessage } from '../../native/sentry';
import { logCapturedBeforeFriends } from '../../telemetry/events/moments';
import { useDialog } from '../../ui/dialog/Dialog';
import { type CameraPermissionProps, userInitiatedRequestPermission } from '../viewfinder/cameraPermission';

interface Input {
  permission: CameraPermissionProps;
  cameraRef: RefObject<CameraHandle | null>;
  presentFriendsSheet(): void;
}

/** Answers whether a photo can be taken now; where not, it helps with what is missing. */
export function useCaptureConditions({ permission, cameraRef, presentFriendsSheet }: Input) {
  const getFriends = useFriendsGetter();
  const { openDialog } = useDialog();
  return useCallback(() => {
    const { friendsCount, loadingFriendsCount, isKnown } = getFriends();
    // Somebody who has just signed in may be quicker than their list of friends.
    const hasFriends = friendsCount + loadingFriendsCount > 0 || !isKnown;
    const mayUseCamera = permission.hasCameraPermission?.granted !== false;
    const hasCamera = cameraRef.current !== null;

    if (!hasFriends) {
      openDialog({
        title: t('try_adding_a_friend_first'),
        message: t('once_a_friend_accepts_your_request'),
        buttons: [{ text: t('ok') }, { text: t('add_friends'), onPress: () => presentFriendsSheet() }],
      });
      logCapturedBeforeFriends();
    }
    if (!mayUseCamera) void userInitiatedRequestPermission(permission, openDialog);
    if (!hasCamera) captureMessage('Camera ref is null in captureButtonOnPress');
    return hasFriends && mayUseCamera && hasCamera;
  }, [getFriends, permission, cameraRef, presentFriendsSheet, openDialog]);
}
