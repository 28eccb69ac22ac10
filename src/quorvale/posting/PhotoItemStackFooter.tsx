/*
 * Draws one of three things in a box of fixed height, depending on the status: the share button, a
 * note with a spinner, or a note with a checkmark. It keeps no status of its own; a press goes up
 * through onSend, and the new status comes back as a prop. For screen_dismissed nothing matches,
 * so the last note fades out while the pile flies off.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { PAGE_MOVEMENT } from '../../navigation/stackOptions';
import { BrivetSpinner } from '../../ui/BrivetSpinner';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { SendGuard } from '../../ui/presses/SendGuard';
import { useTimeToLook } from '../../ui/presses/useTimeToLook';
import { BrivetText } from '../../ui/text/BrivetText';
import { BaseUploadButton } from '../picker/BaseUploadButton';
import type { PhotoItemStackStatus } from './usePostWeek';

/**
 * The screen fades its header over the same time, so header and footer disappear together. It is
 * half of the 600 ms that the pile flies.
 */
export const DISMISS_ANIMATION_DURATION_CHROME = 300;
const LEAVE = FadeOut.duration(DISMISS_ANIMATION_DURATION_CHROME);

interface Props {
  status: PhotoItemStackStatus;
  /**
   * Chooses the wording while uploading: 0 names no friends, 1 takes the singular text, and 5
   * takes the plural text with count 5.
   */
  friendsCount: number;
  height: number;
  onSend: () => void;
}

/** Below the pile: the button that shares it, and then how that goes. */
export function PhotoItemStackFooter({ status, friendsCount, height, onSend }: Props) {
  // By then the photos have flown onto the pile, too.
  const look = useTimeToLook(true, PAGE_MOVEMENT);
  /** The guard keeps fingers and keys away, but not what presses the button without them, such as a screen reader. */
  const send = () => {
    // A press that comes too early is dropped, not kept for later, so the user has to press again.
    if (!look.isWaiting) onSend();
  };
  // The box keeps its height when it is empty, so the layout above it does not shift between
  // stages.
  return (
    <View style={{ height }}>
      {(status === 'idle' || status === 'upload_failed') && (
        <Animated.View exiting={LEAVE} style={[StyleSheet.absoluteFill, styles.bottom]}>
          <SendGuard look={look}>
            <BaseUploadButton style={styles.button} onPress={send}>
              <BrivetVectorDrawable resourceName="ic_quorvale_arrow_up" style={styles.arrow} />
              <BrivetText variant="title3" weight={700} color="BRIVET_SECONDARY">
                {t('share_quorvale')}
              </BrivetText>
            </BaseUploadButton>
          </SendGuard>
        </Animated.View>
      )}
      {status === 'uploading' && (
        <Note icon={<BrivetSpinner />}>
          {friendsCount === 0
            ? t('sharing_quorvale')
            : friendsCount === 1
              ? t('sharing_quorvale_with_friend')
              : t('sharing_quorvale_with_friends', { count: friendsCount })}
        </Note>
      )}
      {status === 'upload_success' && (
        <Note icon={<BrivetVectorDrawable resourceName="ic_quorvale_checkmark" style={styles.check} />}>
          {t('quorvale_shared')}
        </Note>
      )}
    </View>
  );
}

/**
 * Fills the whole box, as the button's layer does, so the one that leaves and the one that enters
 * fade over each other instead of pushing each other aside. The alert role lets a screen reader
 * announce the new text.
 */
const Note = ({ icon, children }: { icon: ReactNode; children: string }) => (
  <Animated.View entering={FadeIn} exiting={LEAVE} style={[StyleSheet.absoluteFill, styles.note]}>
    {icon}
    <BrivetText variant="body" weight={700} color="WHITE60" accessibilityRole="alert">
      {children}
    </BrivetText>
  </Animated.View>
);

const styles = StyleSheet.create({
  bottom: { alignItems: 'center', justifyContent: 'flex-end', padding: 16 },
  note: { alignItems: 'center', justifyContent: 'center', gap: 12 },
  button: { backgroundColor: colors.YELLOW },
  arrow: { width: 20, height: 20, tintColor: colors.BRIVET_SECONDARY },
  check: { width: 32, height: 32, tintColor: colors.WHITE60 },
});
