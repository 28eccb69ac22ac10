/*
 * Draws the card for an opened invite link: the person with one button, or a notice when there is
 * nobody to show. `Inviter` joins two sources, the live friendship status and the progress of the
 * tap from `useInviteAnswer`. The status decides which button is offered and what a tap does,
 * while the progress holds the label still until the tap is over.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useFriendshipStatus } from '../friends/useFriendshipStatus';
import { t } from '../i18n/t';
import type { FriendshipStatus } from '../people/users';
import type { InviteUser } from '../sharing/contract';
import type { InvitePresentationMode } from '../sharing/InviteLinkProvider';
import { AvatarV2 } from '../ui/avatars/AvatarV2';
import { BrivetButtonV2 } from '../ui/buttons/BrivetButtonV2';
import { colors } from '../ui/colors';
import type { VectorDrawableName } from '../ui/icons/VectorDrawable';
import { BrivetText } from '../ui/text/BrivetText';
import { useDimensions } from '../ui/useDimensions';
import { useInviteAnswer } from './useInviteAnswer';

interface Props {
  /** Nobody, when the link could not be followed. */
  user: InviteUser | undefined;
  /** Nobody could be asked about it. */
  isUnanswered?: boolean;
  /**
   * Only handed on to `useInviteAnswer`; the card looks the same whatever it is.
   */
  presentationMode?: InvitePresentationMode;
  onDismiss: () => void;
}

/** Whose link was opened, and the one tap that answers it. */
export function InviteV2({ user, isUnanswered = false, presentationMode, onDismiss }: Props) {
  // The card leaves 45 on either side: 322 wide on a screen of 412. The layer around it covers the
  // screen but takes no touches itself, so a tap beside the card reaches the backdrop beneath,
  // which dismisses.
  const { appWidth } = useDimensions();
  return (
    <Animated.View
      entering={FadeIn}
      exiting={FadeOut}
      pointerEvents="box-none"
      style={[StyleSheet.absoluteFill, styles.layer]}
    >
      <View role="dialog" aria-modal style={[styles.card, { width: appWidth - 90 }]}>
        {user ? (
          <Inviter user={user} presentationMode={presentationMode} onDismiss={onDismiss} />
        ) : (
          <>
            <BrivetText variant="title2" weight={700} textAlign="center" accessibilityRole="header">
              {t('something_went_wrong')}
            </BrivetText>
            {isUnanswered && (
              <BrivetText variant="callout" weight={600} color="WHITE60" textAlign="center">
                {t('connectivity')}
              </BrivetText>
            )}
          </>
        )}
      </View>
      <BrivetButtonV2 size="medium" backgroundColor="white20" textColor="white" onPress={onDismiss}>
        {t('dismiss')}
      </BrivetButtonV2>
    </Animated.View>
  );
}

/**
 * The labels are text keys without placeholders, which is why `t` can be called with the label
 * alone.
 */
interface Answer {
  label: 'friends' | 'accept_request' | 'resend_request' | 'add_friend';
  icon?: VectorDrawableName;
}

/** Follow requests are answered on a page of their own. */
const ANSWERS: Partial<Record<FriendshipStatus, Answer>> = {
  friends: { label: 'friends', icon: 'ic_checkmark' },
  'current-user': { label: 'friends', icon: 'ic_checkmark' },
  'incoming-request': { label: 'accept_request' },
  'outgoing-request': { label: 'resend_request', icon: 'ic_refresh' },
  none: { label: 'add_friend', icon: 'ic_plus' },
};

/**
 * `InviteContainer` keys the card by uid, so another person's link mounts this anew and no status
 * or progress of the last one lingers.
 */
function Inviter({ user, presentationMode, onDismiss }: Props & { user: InviteUser }) {
  const status = useFriendshipStatus(user);
  const { state, accept, send } = useInviteAnswer({ inviter: user, presentationMode, onDismiss });
  // The server reports what the tap has changed while the button still says that it worked.
  const statusAtRest = useRef(status);
  // Frozen from the tap until `state` is idle again. If "none" turns into "outgoing-request"
  // meanwhile, the button keeps saying "Add friend" beside its success mark instead of jumping to
  // "Resend request".
  if (state === 'idle') statusAtRest.current = status;
  // Taken from the live status, so the gold border appears as soon as the friendship does. The
  // button is disabled for a friend only at rest, which leaves loading and success their own look.
  const isFriend = status === 'friends' || status === 'current-user';
  // Undefined for a status that isn't in the table, and then no button is drawn. `onPress` goes by
  // the live status instead: it accepts an incoming request and otherwise sends one, with true
  // when one is already out.
  const answer = ANSWERS[statusAtRest.current];
  return (
    <>
      <AvatarV2
        size="xl"
        contactOrUser={user}
        withBorderInGold={isFriend}
        insetColor={colors.BOTTOM_SHEET_BACKGROUND}
      />
      <BrivetText
        variant="title2"
        weight={700}
        textAlign="center"
        numberOfLines={2}
        accessibilityRole="header"
      >
        {[user.first_name, user.last_name].filter(Boolean).join(' ')}
      </BrivetText>
      {answer && (
        <BrivetButtonV2
          size="large"
          backgroundColor="yellow"
          textColor="dark"
          disabledBackgroundColor="yellow"
          disabledTextColor="dark"
          vectorDrawableLeft={answer.icon}
          loading={state === 'loading'}
          success={state === 'success'}
          disabled={isFriend && state === 'idle'}
          onPress={() => (status === 'incoming-request' ? accept() : send(status === 'outgoing-request'))}
        >
          {t(answer.label)}
        </BrivetButtonV2>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center', gap: 24 },
  card: {
    alignItems: 'center',
    gap: 20,
    paddingVertical: 32,
    paddingHorizontal: 24,
    borderRadius: 42,
    borderWidth: 2,
    borderColor: colors.WHITE10,
    backgroundColor: colors.BOTTOM_SHEET_BACKGROUND,
  },
});
