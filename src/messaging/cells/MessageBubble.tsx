import type { ReactNode, Ref } from 'react';
import {
  type LayoutChangeEvent,
  Pressable,
  type StyleProp,
  StyleSheet,
  type View,
  type ViewStyle,
} from 'react-native';
import { isSingleEmoji } from '../../core/emoji';
import { colors } from '../../ui/colors';
import { BrivetText } from '../../ui/text/BrivetText';
import { getLineHeight } from '../../ui/text/textMetrics';
import { useDimensions } from '../../ui/useDimensions';
import { type MessagePresses, useMessagePresses } from './useMessagePresses';

interface Props extends MessagePresses {
  ref?: Ref<View>;
  text: string;
  /** The name of who wrote it, for screen readers. */
  author?: string;
  reactions?: readonly { emoji: string }[];
  /** One's own messages are bright and stand on the right. */
  isSelf: boolean;
  /** There, bubbles are slimmer and single emojis larger. */
  inGroup?: boolean;
  /** What a chat wants otherwise. */
  style?: StyleProp<ViewStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
  /** What sits on its edge, such as reactions. */
  children?: ReactNode;
}

/** What somebody wrote. A single emoji is larger, and needs no bubble. */
export function MessageBubble({
  ref,
  text,
  author,
  reactions = [],
  isSelf,
  inGroup = false,
  style,
  onLayout,
  children,
  ...presses
}: Props) {
  const { appWidth } = useDimensions();
  const isEmoji = isSingleEmoji(text);
  return (
    <Pressable
      ref={ref}
      {...useMessagePresses(presses)}
      role="group"
      accessibilityLabel={author && [`${author}: ${text}`, ...reactions.map(({ emoji }) => emoji)].join(', ')}
      tabIndex={presses.onLongPress ? 0 : -1}
      onLayout={onLayout}
      style={[
        styles.bubble,
        { maxWidth: 0.7 * appWidth },
        isSelf ? styles.sent : styles.received,
        inGroup && styles.inGroup,
        inGroup && isSelf && styles.sentToGroup,
        isEmoji && (inGroup ? styles.bareInGroup : styles.bare),
        style,
      ]}
    >
      <BrivetText
        variant="chatMessage"
        weight={600}
        color={isSelf && !isEmoji ? 'BLACK' : 'WHITE'}
        style={isEmoji && (inGroup ? styles.emojiInGroup : styles.emoji)}
      >
        {isEmoji ? text.trim() : text}
      </BrivetText>
      {children}
    </Pressable>
  );
}

const getEmojiStyle = (fontSize: number) => ({ fontSize, lineHeight: getLineHeight(fontSize) });

const styles = StyleSheet.create({
  // A long press must open the menu, and not select words.
  bubble: { borderRadius: 24, paddingVertical: 12, paddingHorizontal: 16, userSelect: 'none' },
  sent: { backgroundColor: colors.WHITE90, alignSelf: 'flex-end' },
  received: { backgroundColor: colors.DARK_GRAY, flexShrink: 1 },
  inGroup: {
    minWidth: 40,
    borderRadius: 20,
    paddingVertical: 10,
    paddingHorizontal: 12,
    alignItems: 'center',
  },
  sentToGroup: { backgroundColor: colors.WHITE },
  bare: { backgroundColor: 'transparent', paddingVertical: 4, paddingHorizontal: 0 },
  bareInGroup: { backgroundColor: 'transparent', paddingTop: 4, paddingBottom: 0, paddingHorizontal: 0 },
  emoji: getEmojiStyle(36),
  emojiInGroup: getEmojiStyle(48),
});
