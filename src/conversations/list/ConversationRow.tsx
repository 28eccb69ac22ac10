import { DateTime } from 'luxon';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import { getShortDateString } from '../../i18n/dateLabels';
import { t } from '../../i18n/t';
import { colors } from '../../ui/colors';
import { BrivetText } from '../../ui/text/BrivetText';
import { useNow } from '../../ui/useNow';
import { ConversationPressable } from './ConversationPressable';

interface Props {
  avatar: ReactNode;
  title: string;
  preview: string;
  /** When something last happened, in milliseconds. */
  time?: number;
  isUnread?: boolean;
  onPress: () => void;
}

/** A chat, a group or a friend in the list. */
export function ConversationRow({ avatar, title, preview, time, isUnread = false, onPress }: Props) {
  const color = isUnread ? 'WHITE90' : 'WHITE50';
  return (
    <ConversationPressable onPress={onPress}>
      {avatar}
      <View style={styles.texts}>
        <View style={styles.line}>
          <BrivetText weight={700} fontSize={18} color="WHITE90" numberOfLines={1} style={styles.grow}>
            {title}
          </BrivetText>
          {time ? (
            <BrivetText weight={600} fontSize={16} color={color}>
              <Age time={time} />
            </BrivetText>
          ) : null}
        </View>
        <View style={styles.line}>
          <BrivetText weight={600} fontSize={17} color={color} numberOfLines={1} style={styles.grow}>
            {preview}
          </BrivetText>
          {isUnread && (
            <Animated.View role="img" aria-label={t('unread')} entering={ZoomIn} style={styles.dot} />
          )}
        </View>
      </View>
    </ConversationPressable>
  );
}

function Age({ time }: { time: number }) {
  const now = useNow();
  const then = DateTime.fromMillis(time);
  return getShortDateString({ now, then });
}

const styles = StyleSheet.create({
  texts: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  grow: { flex: 1 },
  dot: { width: 14, height: 14, borderRadius: 7, backgroundColor: colors.YELLOW },
});
