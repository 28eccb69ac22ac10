import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { getCurrentUser } from '../../native/auth';
import { useEmojiFrequency } from '../../reactions/EmojiFrequencyProvider';
import { emojiPickerSheet } from '../../reactions/picker/BrivetEmojiPicker';
import { QuickReactionButtons } from '../../reactions/QuickReactionButtons';
import { type PlayReactionsParams, useReactions } from '../../reactions/ReactionsProvider';
import { logExpandedReactions, logSentReaction } from '../../telemetry/events/moments';
import { IconButton } from '../../ui/buttons/IconButton';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { openSheet } from '../../ui/sheets/openSheets';
import type { MomentItem } from '../feed/historyItems';
import { useHistorySelector } from '../store/HistoryProvider';
import { getIntensity } from './getIntensity';

const RUMBLE_DELAY = 500;

interface Props {
  moment: MomentItem;
  /** False when something else is being played. */
  playReactions: (params: PlayReactionsParams) => boolean;
}

/** Sends an emoji for a moment: at a tap, stronger the longer it is held, or any other from the picker. */
export function ReactionSelectorWithEmojiPicker({ moment, playReactions }: Props) {
  const { canonical_uid: momentUid, group_id: group } = moment;
  const { incrementEmojiUsage, isEmojiDataReady } = useEmojiFrequency();
  const [pickCount, setPickCount] = useState(0);
  const charge = useCharge(momentUid);
  const { send } = useHistorySelector((history) => history.reactionSender);

  const react = (emoji: string, source: 'quick_picker' | 'expanded_picker', intensity: number) => {
    // A photo that the server doesn't have yet has nobody who could react.
    if (!momentUid) return;
    incrementEmojiUsage(emoji, source === 'quick_picker' ? 0.5 : 1);
    logSentReaction(emoji, source, intensity, momentUid, group ? 'group_history' : 'friend', group);
    playReactions({ reactions: [emoji], from: 'bottom', intensity });
    if (moment.user === getCurrentUser()?.uid) return;
    send({ momentUid, ownerUid: moment.user, emoji, intensity });
  };

  const openPicker = () => {
    if (!momentUid) return;
    logExpandedReactions(momentUid);
    openSheet(emojiPickerSheet, {
      onSelected(emoji) {
        react(emoji, 'expanded_picker', 0);
        setPickCount((count) => count + 1);
      },
    });
  };

  return (
    <View style={styles.row}>
      <QuickReactionButtons
        // Ranked anew for each moment and after a choice from the picker, never under a finger.
        key={`${isEmojiDataReady}-${pickCount}-${momentUid}`}
        onPressIn={charge.begin}
        onPressOut={charge.end}
        onPress={(emoji) => react(emoji, 'quick_picker', getIntensity(charge.getHeldMillis()))}
      />
      <IconButton onPress={openPicker} hitSlop={6} accessibilityLabel={t('reactions')}>
        <BrivetVectorDrawable resourceName="ic_plus_face" style={styles.plusFace} />
      </IconButton>
    </View>
  );
}

/** Times a press, and shakes the screen while it goes on. */
function useCharge(momentUid: string | null | undefined) {
  const setRumbleIsActive = useReactions((reactions) => reactions.setRumbleIsActive);
  const startedAt = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const end = () => {
    clearTimeout(timer.current);
    setRumbleIsActive(false);
  };
  // Another moment takes the buttons away, and with them the end of the press.
  // biome-ignore lint/correctness/useExhaustiveDependencies: `end` only uses what stays.
  useEffect(() => end, [momentUid]);
  return {
    begin() {
      startedAt.current = Date.now();
      timer.current = setTimeout(() => setRumbleIsActive(true), RUMBLE_DELAY);
    },
    end,
    getHeldMillis: () => Date.now() - startedAt.current,
  };
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  plusFace: { width: 28, height: 28, tintColor: colors.WHITE80 },
});
