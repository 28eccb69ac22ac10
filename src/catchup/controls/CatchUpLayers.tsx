/*
 * Holds the texts that change with the card in front: the byline, and the words in the reply
 * field. Both find their sender and group from the moment and wrap the result in `Layer`, which
 * derives its opacity from the distance between the card's index and `advance`. Layers of
 * neighbouring cards lie on top of each other and cross-fade as the pile moves, with no render in
 * between.
 */
import { DateTime } from 'luxon';
import { type ReactNode, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { momentTimestampMillis } from '../../core/timestamps';
import { createdAtString } from '../../i18n/dateLabels';
import { t } from '../../i18n/t';
import { useGroupById } from '../../messaging/groups/GroupsProvider';
import { useMomentSender } from '../../moments/activity/useMomentSender';
import { GroupHistoryCellMetadata } from '../../moments/cell/GroupHistoryCellMetadata';
import { HistoryCellMetadata } from '../../moments/cell/HistoryCellMetadata';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { BrivetText } from '../../ui/text/BrivetText';

interface Props {
  moment: HistoryEntry;
  /**
   * Counted in the same unit as `advance`: the layer is fully visible when the two are equal.
   */
  index: number;
  /** How far the pile has moved up, in cards. */
  advance: SharedValue<number>;
  /** The next card's, which nobody is to hear of yet. */
  isNext: boolean;
}

/** Shows while its card is in front; the next one's fades in as the pile moves. */
function Layer({ index, advance, isNext, children }: Omit<Props, 'moment'> & { children: ReactNode }) {
  // At `advance` 3.25 card 3 shows at 0.75 and card 4 at 0.25. A card more than one place away
  // would get a negative value, which `Math.max` turns into 0.
  const fade = useAnimatedStyle(() => ({ opacity: Math.max(0, 1 - Math.abs(index - advance.value)) }));
  return (
    <Animated.View pointerEvents="none" aria-hidden={isNext} style={[styles.layer, fade]}>
      {children}
    </Animated.View>
  );
}

/** Who sent a card's photo, and when. */
export function CatchUpBylineLayer({ moment, ...place }: Props) {
  const { date, group_id } = moment;
  const sender = useMomentSender(moment);
  const group = useGroupById(group_id || null);
  // "Now" is read only when the date changes, so other renders leave the label as it is.
  const createdAt = useMemo(
    () => createdAtString(DateTime.fromMillis(momentTimestampMillis(date)), DateTime.now()),
    [date],
  );
  // A known group goes before the sender. With neither of them the layer stays empty until one is
  // found.
  return (
    <Layer {...place}>
      {group ? (
        <GroupHistoryCellMetadata groupId={group.id} moment={moment} createdAt={createdAt} />
      ) : (
        sender && (
          <HistoryCellMetadata
            sender={sender}
            showProfileBadge={sender.showProfileBadge}
            createdAt={createdAt}
            variant="chatMessage"
            showsInitials
          />
        )
      )}
    </Layer>
  );
}

/** What the reply field of a card says. */
export function CatchUpReplyPlaceholderLayer({ moment, ...place }: Props) {
  // The name may be missing still: the text is then built with an empty one.
  const sender = useMomentSender(moment);
  const group = useGroupById(moment.group_id || null);
  return (
    <Layer {...place}>
      <BrivetText variant="body" weight={600} color="WHITE70" numberOfLines={1} style={styles.placeholder}>
        {group ? t('reply_in_group') : t('reply_to_name', { name: sender?.firstName ?? '' })}
      </BrivetText>
    </Layer>
  );
}

/**
 * Absolute layers take no room of their own, so whatever holds them must have a height.
 */
const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  placeholder: { flex: 1 },
});
