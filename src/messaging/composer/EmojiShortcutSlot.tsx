/*
 * Shares one place at the end of the message bar between the emojis and the send button. `hasText`
 * decides which of them takes touches, while `progress` runs between 0 and 1 to drive the slot's
 * width and both opacities. An emoji from a button or from the sheet is counted first and then
 * sent through `onSendEmoji`; the text itself leaves through `onSend`.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { TouchGate } from '../../native/TouchGate';
import { useEmojiFrequency } from '../../reactions/EmojiFrequencyProvider';
import { emojiPickerSheet } from '../../reactions/picker/BrivetEmojiPicker';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { openSheet } from '../../ui/sheets/openSheets';
import { QuickEmojiButtons } from './QuickEmojiButtons';
import { SEND_BUTTON_SIZE, SendButton } from './SendButton';

/**
 * Four buttons of 32 with three gaps of 4 take 140, and the right inset adds 10, so 6 are left
 * over.
 */
const EMOJIS_WIDTH = 156;
/**
 * The button and its right inset, 48 in all.
 */
const SEND_WIDTH = SEND_BUTTON_SIZE + 16;

interface Props {
  hasText: boolean;
  onSend: () => void;
  onSendEmoji: (emoji: string) => void;
  /** Of the emojis; a text can still be sent. */
  disabled?: boolean;
}

/** Emojis to send at one tap, which make way for the send button as soon as there is a text. */
export function EmojiShortcutSlot({ hasText, onSend, onSendEmoji, disabled = false }: Props) {
  // `isEmojiDataReady` is part of the buttons' key, so they mount anew with a fresh ranking when
  // it changes.
  const { incrementEmojiUsage, isEmojiDataReady } = useEmojiFrequency();
  /** Picks from the sheet. After each one the buttons are ranked anew; taps leave them in place. */
  const [pickCount, setPickCount] = useState(0);

  const target = hasText ? 1 : 0;
  // Begins at the target, so a field that mounts with a text shows the send button without a
  // transition.
  const progress = useSharedValue(target);
  useEffect(() => {
    progress.value = withTiming(target, { duration: 150 });
  }, [progress, target]);
  // Halfway, at 0.5, the slot is 156 - 108 * 0.5 = 102 wide.
  const slotStyle = useAnimatedStyle(() => ({
    width: EMOJIS_WIDTH + (SEND_WIDTH - EMOJIS_WIDTH) * progress.value,
  }));
  // Both layers stay mounted and only fade, so the touch gates must keep the unseen one from being
  // pressed. They follow `hasText` at once and don't wait for the 150 ms.
  const emojisStyle = useAnimatedStyle(() => ({ opacity: 1 - progress.value }));
  const sendStyle = useAnimatedStyle(() => ({ opacity: progress.value }));

  const openPicker = () =>
    openSheet(emojiPickerSheet, {
      onSelected(emoji) {
        incrementEmojiUsage(emoji);
        // A new count changes the key of `QuickEmojiButtons`, which is what makes it rank again.
        setPickCount((count) => count + 1);
        onSendEmoji(emoji);
      },
    });

  return (
    <Animated.View style={[styles.slot, slotStyle]}>
      <Animated.View style={[styles.emojis, emojisStyle]}>
        <TouchGate open={!hasText && !disabled} style={styles.row}>
          <QuickEmojiButtons
            key={`${isEmojiDataReady}-${pickCount}`}
            onPressEmoji={(emoji) => {
              // Passes a weight of 0.5, unlike a pick from the sheet, and leaves the key alone so
              // that no button moves between two taps.
              incrementEmojiUsage(emoji, 0.5);
              onSendEmoji(emoji);
            }}
          />
          <HapticPressable onPress={openPicker} accessibilityLabel={t('reactions')} style={styles.picker}>
            <BrivetVectorDrawable resourceName="ic_plus_face" style={styles.plusFace} />
          </HapticPressable>
        </TouchGate>
      </Animated.View>
      <Animated.View pointerEvents="box-none" style={[styles.send, sendStyle]}>
        <TouchGate open={hasText}>
          <SendButton onPress={onSend} disabled={!hasText} />
        </TouchGate>
      </Animated.View>
    </Animated.View>
  );
}

/**
 * Both layers are positioned absolutely and add nothing to the slot's size, hence its animated
 * width and its stretched height.
 */
const styles = StyleSheet.create({
  slot: { alignSelf: 'stretch', overflow: 'hidden' },
  emojis: { position: 'absolute', right: 10, bottom: 14 },
  row: { flexDirection: 'row', gap: 4 },
  picker: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  plusFace: { width: 24, height: 24, tintColor: colors.WHITE60 },
  send: { position: 'absolute', right: 16, bottom: 14 },
});
