import type { ReactNode, Ref } from 'react';
import { Pressable, StyleSheet, type View } from 'react-native';
import { t } from '../../i18n/t';
import { type MessagePresses, useMessagePresses } from '../../messaging/cells/useMessagePresses';
import type { GroupMessageMoment } from '../../messaging/groups/messageBody';
import { TouchGate } from '../../native/TouchGate';
import { MomentThumbnail } from './MomentThumbnail';

export const MOMENT_THUMBNAIL_SIZE = 192;

interface Props extends MessagePresses {
  ref: Ref<View>;
  moment: GroupMessageMoment;
  /** Of who sent it. */
  name: string;
  hidden: boolean;
  onWidth: (width: number) => void;
  /** What sits on its edge, such as reactions. */
  children: ReactNode;
}

/** A photo that somebody sent to the group. */
export function MomentBubble({ ref, moment, name, hidden, onWidth, children, ...presses }: Props) {
  return (
    <Pressable
      {...useMessagePresses(presses)}
      accessibilityRole="button"
      accessibilityLabel={t('group_sent_a_brivet', { name })}
      onLayout={({ nativeEvent }) => onWidth(nativeEvent.layout.width)}
    >
      <ChatMoment ref={ref} moment={moment} hidden={hidden} />
      {!hidden && children}
    </Pressable>
  );
}

/** As it stands in the chat; also what a long press lifts out of it. */
export const ChatMoment = (props: { ref?: Ref<View>; moment: GroupMessageMoment; hidden?: boolean }) => (
  <MomentThumbnail
    {...props}
    size={MOMENT_THUMBNAIL_SIZE}
    renderCaption={(caption) => (
      // A finger on it means the photo; its song or link can be opened once the photo is large.
      <TouchGate open={false} style={styles.caption}>
        {caption}
      </TouchGate>
    )}
  />
);

const styles = StyleSheet.create({
  caption: {
    position: 'absolute',
    left: 8,
    right: 8,
    bottom: 8,
    alignItems: 'center',
  },
});
