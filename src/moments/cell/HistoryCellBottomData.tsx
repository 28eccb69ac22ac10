import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut, LayoutAnimationConfig } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { BrivetSpinner } from '../../ui/BrivetSpinner';
import { BrivetButtonV2 } from '../../ui/buttons/BrivetButtonV2';
import { useDialog } from '../../ui/dialog/Dialog';
import { BrivetText } from '../../ui/text/BrivetText';
import type { LocalMoment, UploadStatus } from '../store/localMoment';
import { useHasRecipients } from '../upload/useHasRecipients';
import { useUploadQueueManager } from '../upload/useUploadQueueManager';

/** The height of what stands under the picture. */
export const BOTTOM_DATA_HEIGHT = 44;

const FADE = 200;

type Face = 'metadata' | 'uploading' | 'error';

const FACES: Record<UploadStatus, Face> = {
  queued: 'uploading',
  uploading: 'uploading',
  awaiting_reconciliation: 'uploading',
  error: 'error',
  uploaded: 'metadata',
  pending_deletion: 'metadata',
};

type UnsentMoment = Pick<
  LocalMoment,
  'md5' | 'upload_status' | 'abusive_content' | 'recipients' | 'group_id'
>;

interface Props {
  /** A moment that this phone still has to send, if it is one. */
  unsent?: UnsentMoment;
  /** Who sent it, and when. */
  metadata: ReactNode;
}

/** What stands under a moment: its sender, or how far the phone is with sending it. */
export function HistoryCellBottomData({ unsent, metadata }: Props) {
  const face = unsent ? FACES[unsent.upload_status] : 'metadata';
  return (
    <View style={styles.bar}>
      <LayoutAnimationConfig skipEntering>
        <Animated.View
          key={face}
          entering={FadeIn.duration(FADE)}
          // Measured when it goes, which would hold up a swipe that takes away a whole page.
          exiting={unsent && FadeOut.duration(FADE)}
          style={styles.row}
        >
          {face === 'metadata' && metadata}
          {face === 'uploading' && <Uploading />}
          {face === 'error' && unsent && <UploadFailure {...unsent} />}
        </Animated.View>
      </LayoutAnimationConfig>
    </View>
  );
}

const Uploading = () => (
  <>
    <BrivetSpinner size={22} />
    <BrivetText variant="title3" weight={700}>
      {t('uploading')}
    </BrivetText>
  </>
);

/** The one place where people send a photo again that failed, or give it up. */
function UploadFailure({ md5, abusive_content, ...audience }: UnsentMoment) {
  const canRetry = useHasRecipients(audience) && !abusive_content;
  const { retryUpload, cancelUpload } = useUploadQueueManager();
  const { openDialog } = useDialog();
  const confirmDeletion = () =>
    openDialog({
      title: t('delete_photo_confirmation_title'),
      message: t('are_you_sure_you_want_to_delete_photo'),
      buttons: [
        { text: t('cancel') },
        { text: t('delete'), type: 'destructive', onPress: () => cancelUpload(md5) },
      ],
    });
  return (
    <>
      <BrivetButtonV2
        size="small"
        backgroundColor="red"
        disabledBackgroundColor="red"
        textColor="white"
        disabledTextColor="white"
        vectorDrawableLeft={canRetry ? 'ic_refresh' : 'ic_exclamationmark_circle_fill'}
        iconDiameter={20}
        disabled={!canRetry}
        onPress={() => retryUpload(md5)}
      >
        {t(canRetry ? 'retry' : 'failed_to_send')}
      </BrivetButtonV2>
      <BrivetButtonV2
        size="small"
        backgroundColor="gray"
        textColor="white"
        vectorDrawableLeft="ic_delete"
        iconDiameter={16}
        accessibilityLabel={t('delete')}
        onPress={confirmDeletion}
      />
    </>
  );
}

const styles = StyleSheet.create({
  bar: { width: '100%', height: BOTTOM_DATA_HEIGHT },
  row: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
});
