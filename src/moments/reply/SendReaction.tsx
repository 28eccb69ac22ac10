import { memo, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { TouchGate } from '../../native/TouchGate';
import { showToast } from '../../native/toast';
import type { PlayReactionsParams } from '../../reactions/ReactionsProvider';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetText } from '../../ui/text/BrivetText';
import type { MomentItem } from '../feed/historyItems';
import { ReactionSelectorWithEmojiPicker } from './ReactionSelectorWithEmojiPicker';

export const REACTION_BAR_HEIGHT = 56;
export const REPLY_BLOCKED_OPACITY = 0.4;
const REPLY_BLOCKED_FADE_MS = 200;

interface Props {
  moment: MomentItem;
  openMessageInput: () => void;
  /** Celebrities read no replies. */
  replyDisabled: boolean;
  /** The user is no longer in the group that the moment went to. */
  replyBlocked: boolean;
  /** False when something else is being played. */
  playReactions: (params: PlayReactionsParams) => boolean;
}

/** Answers a friend's moment: with an emoji at one tap, or with words. */
export const SendReaction = memo(function SendReaction({
  moment,
  openMessageInput,
  replyDisabled,
  replyBlocked,
  playReactions,
}: Props) {
  const pillFade = useFade(replyBlocked ? REPLY_BLOCKED_OPACITY : 1);
  const textFade = useFade(replyDisabled ? 0.2 : 1);
  return (
    <Animated.View style={[styles.pill, pillFade]}>
      {/* Beside the emojis, not around them: a screen reader takes all that lies in a button for one thing. */}
      <HapticPressable
        onPress={() => (replyBlocked ? showToast(t('reply_removed_from_group')) : openMessageInput())}
        disabled={replyDisabled && !replyBlocked}
        disableScaleAnimation
        accessibilityLabel={t('send_message')}
        style={StyleSheet.absoluteFill}
      />
      <Animated.View aria-hidden style={[styles.message, textFade]}>
        <BrivetText variant="chatMessage" weight={600} numberOfLines={1} style={styles.text}>
          {t('send_message')}
        </BrivetText>
      </Animated.View>
      <TouchGate open={!replyBlocked} style={styles.reactions}>
        <ReactionSelectorWithEmojiPicker moment={moment} playReactions={playReactions} />
      </TouchGate>
    </Animated.View>
  );
});

function useFade(target: number) {
  const opacity = useSharedValue(target);
  useEffect(() => {
    opacity.value = withTiming(target, { duration: REPLY_BLOCKED_FADE_MS });
  }, [opacity, target]);
  return useAnimatedStyle(() => ({ opacity: opacity.value }));
}

const styles = StyleSheet.create({
  pill: {
    height: REACTION_BAR_HEIGHT,
    marginHorizontal: 16,
    borderRadius: REACTION_BAR_HEIGHT / 2,
    backgroundColor: colors.BOTTOM_SHEET_SURFACE,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 22,
  },
  message: { flex: 1, pointerEvents: 'none' },
  text: { color: colors.WHITE60 },
  reactions: { paddingRight: 18 },
});
