/*
 * Puts at most one mark on a day, either an emoji or the holiday's icon, and draws nothing if
 * there is no reason for one. The caption is looked up only when there is neither a birthday nor a
 * holiday. Whatever is chosen goes into a box of the same size, on the corner or in the middle.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MomentOverlay } from '../../../captions/display/momentOverlay';
import { CachedImage } from '../../../native/CachedImage';
import { BrivetText } from '../../../ui/text/BrivetText';
import type { JournalHoliday } from '../../remoteValues';
import { ON_TOP_ICON_OFFSET, ON_TOP_ICON_SIZE } from '../calendarMetrics';
import { getCaptionBadge } from './getCaptionBadge';

interface Props {
  isBirthday: boolean;
  holiday?: JournalHoliday;
  caption?: MomentOverlay;
  /** Faint in the middle of a day without a picture, instead of on its corner. */
  centered?: boolean;
}

/** What was special about a day: the birthday before a holiday, and a holiday before the photo's caption. */
export function DayBadge({ isBirthday, holiday, caption, centered = false }: Props) {
  // For a holiday this is left undefined on purpose of the chain below, which then reaches the
  // icon: a holiday on a day with a music caption shows its icon, not the note.
  const badge = isBirthday ? '🎂' : holiday ? undefined : caption && getCaptionBadge(caption);
  let picture: ReactNode;
  if (badge)
    picture = (
      <BrivetText weight={400} style={styles.emoji}>
        {badge}
      </BrivetText>
    );
  else if (holiday) picture = <CachedImage source={{ uri: holiday.icon_url }} style={styles.icon} />;
  else return null;
  return (
    <View style={centered ? styles.center : styles.corner}>
      <View style={styles.icon}>{picture}</View>
    </View>
  );
}

/**
 * Neither position takes touches, so a press on the badge reaches the photo under it. The emoji's
 * line is as high as the box, which centres it vertically.
 */
const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    top: -ON_TOP_ICON_OFFSET,
    right: -ON_TOP_ICON_OFFSET,
    pointerEvents: 'none',
  },
  center: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    opacity: 0.5,
    pointerEvents: 'none',
  },
  icon: { width: ON_TOP_ICON_SIZE, height: ON_TOP_ICON_SIZE },
  emoji: { fontSize: 16, lineHeight: ON_TOP_ICON_SIZE, textAlign: 'center' },
});
