/*
 * Lays out the quick emojis in two rows and reports the one tapped, or a tap on the button that
 * opens the picker. It is memoized by shallow comparison of its props, so it skips the renders of
 * its parent only as long as both callbacks keep their identity.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { getApiLevel } from '../../native/device';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';
import { REACTION_HEIGHT, REACTION_ROW_GAP } from '../cards/geometry';

/** Older phones have no drawing of the hands that form a heart. */
const listEmojis = () => [
  '💛',
  (getApiLevel() ?? 0) >= 33 ? '🫶' : '🤗',
  '😍',
  '💕',
  '🤣',
  '😋',
  '🥰',
  '🥺',
  '😱',
];

interface Props {
  onReact: (emoji: string) => void;
  /** For all the others. */
  onOpenPicker: () => void;
  disabled: boolean;
}

/** Nine emojis at one tap, and all others behind the last button. */
export const CatchUpReactions = memo(function CatchUpReactions({ onReact, onOpenPicker, disabled }: Props) {
  const emojis = listEmojis();
  // The emoji doubles as the key, so the list must not hold the same one twice.
  const renderEmoji = (emoji: string) => (
    <HapticPressable key={emoji} disabled={disabled} onPress={() => onReact(emoji)} style={styles.box}>
      <BrivetText fontSize={36} lineHeight={REACTION_HEIGHT} weight={400} allowFontScaling={false}>
        {emoji}
      </BrivetText>
    </HapticPressable>
  );
  // Five emojis above, four and the picker's button below: with five boxes in each row the columns
  // line up.
  return (
    <View style={styles.rows}>
      <View style={styles.row}>{emojis.slice(0, 5).map(renderEmoji)}</View>
      <View style={styles.row}>
        {emojis.slice(5).map(renderEmoji)}
        <HapticPressable
          disabled={disabled}
          onPress={onOpenPicker}
          accessibilityLabel={t('reactions')}
          style={styles.box}
        >
          <BrivetVectorDrawable resourceName="ic_plus_face" style={styles.more} />
        </HapticPressable>
      </View>
    </View>
  );
});

/**
 * Five boxes want 5 * 67 = 335 in width. In a narrower row they shrink evenly, to 60 each at 300,
 * instead of running over the edge.
 */
const styles = StyleSheet.create({
  rows: { gap: REACTION_ROW_GAP, paddingHorizontal: 4 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  box: { width: 67, flexShrink: 1, height: REACTION_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  more: { width: 36, height: 36, opacity: 0.8 },
});
