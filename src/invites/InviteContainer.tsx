import { useEffect } from 'react';
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';
import { t } from '../i18n/t';
import { useInviteLink } from '../sharing/InviteLinkProvider';
import { closeOverlays } from '../ui/closeOverlays';
import { colors } from '../ui/colors';
import { Overlay } from '../ui/Overlay';
import { closeSheet, openSheet } from '../ui/sheets/openSheets';
import { celebInviteSheet } from './celebrity/CelebInvite';
import { InviteV2 } from './InviteV2';

/** Shows who is behind a link that was opened, whatever page is in front; a celebrity in a sheet of their own. */
export function InviteContainer() {
  const { inviteUserStatus: status, pendingInviteFromUser: user, ...invite } = useInviteLink();
  const { presentationMode, isUnanswered, dismissInvite } = invite;
  const dismiss = () => dismissInvite();

  const celebrity = status === 'success' && user?.celebrity ? user.uid : undefined;
  useEffect(() => {
    if (celebrity === undefined) return;
    openSheet(celebInviteSheet, { onClosed: () => dismissInvite({ keepIfNotCelebrity: true }) });
  }, [celebrity, dismissInvite]);

  // A friend's link can be opened while the celebrity's sheet still is, which would have nobody left to show.
  const isFriend = user !== undefined && !user.celebrity;
  useEffect(() => {
    if (isFriend) closeSheet(celebInviteSheet);
  }, [isFriend]);

  // Somebody who was answered elsewhere leaves a status behind, and nobody to show.
  const hasOutcome = status === 'error' || (status === 'success' && user !== undefined);
  const showsCard = hasOutcome && !user?.celebrity;
  const isOpen = showsCard || status === 'loading';
  useEffect(() => {
    if (isOpen || celebrity !== undefined) closeOverlays();
  }, [isOpen, celebrity]);

  if (!isOpen) return null;
  return (
    <Overlay onClose={dismiss} isNotice>
      <Pressable
        aria-label={t('dismiss')}
        onPress={dismiss}
        style={[StyleSheet.absoluteFill, styles.backdrop]}
      >
        {status === 'loading' && <ActivityIndicator size="large" color={colors.WHITE} />}
      </Pressable>
      {showsCard && (
        <InviteV2
          key={user?.uid}
          user={user}
          isUnanswered={isUnanswered}
          presentationMode={presentationMode}
          onDismiss={dismiss}
        />
      )}
    </Overlay>
  );
}

const styles = StyleSheet.create({
  backdrop: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.BLACK90 },
});
