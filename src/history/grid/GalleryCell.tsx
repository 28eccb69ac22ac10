/*
 * Draws one square of the grid and makes it the starting point of the zoom into the feed. The
 * picture's view is registered under the moment's key, which is how the transition and other code
 * that measures cells find it. Content rejected as abusive gets a preview in place of the picture.
 */
import { DateTime } from 'luxon';
import { memo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { createdAtString } from '../../i18n/dateLabels';
import { getPictureUrl } from '../../media/getPictureUrl';
import { useMomentSender } from '../../moments/activity/useMomentSender';
import { AbusiveContentPreview } from '../../moments/cell/AbusiveContentPreview';
import { MomentPicture } from '../../moments/cell/MomentPicture';
import { useZoomView } from '../../moments/cell/ZoomTransitionProvider';
import { getMomentKey } from '../../moments/feed/getMomentKey';
import { isRejectedForAbusiveContent, type MomentItem } from '../../moments/feed/historyItems';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { useDimensions } from '../../ui/useDimensions';
import { CELL_MARGIN, getCellMetrics } from './galleryLayout';

interface Props {
  moment: MomentItem;
  onPress: (moment: MomentItem) => void;
}

/**
 * The memo helps only while `onPress` keeps its identity, which the grid sees to with
 * `useCallback`.
 */
export const GalleryCell = memo(function GalleryCell({ moment, onPress }: Props) {
  // At a width of 360 the side is 360 / 3 - 2 × 2 = 116; with its margins, the cell fills a third
  // of the screen.
  const { side, borderRadius } = getCellMetrics(useDimensions().appWidth);
  const picture = useRef<View>(null);
  // Worked out on every render, because a recycling list can hand this same cell another moment.
  const key = getMomentKey(moment);
  const zoomView = useZoomView('source', key, picture, borderRadius);
  // `collapsable={false}` keeps Android from flattening the view away, as it has to exist natively
  // to be measured. The label's hook is called outside the condition, so the order of hooks stays
  // fixed.
  return (
    <HapticPressable
      accessibilityLabel={useLabel(moment)}
      style={styles.cell}
      onPress={() => onPress(moment)}
    >
      <View
        ref={picture}
        collapsable={false}
        style={[styles.picture, { width: side, height: side, borderRadius }, zoomView.style]}
      >
        {isRejectedForAbusiveContent(moment) ? (
          <AbusiveContentPreview
            thumbnailUrl={moment.thumbnail_url}
            variant="grid"
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <MomentPicture uri={getPictureUrl(moment)} recyclingKey={key} />
        )}
      </View>
    </HapticPressable>
  );
});

/** Who sent it, when, and what they wrote on it. */
function useLabel(moment: MomentItem) {
  const age = createdAtString(DateTime.fromSeconds(moment.date.seconds), DateTime.now());
  // Empty parts are filtered out, so a moment without a caption ends with its age and no stray
  // comma.
  return [useMomentSender(moment)?.firstName, age, moment.caption].filter(Boolean).join(', ');
}

const styles = StyleSheet.create({
  cell: { margin: CELL_MARGIN },
  picture: { overflow: 'hidden', backgroundColor: colors.WHITE05 },
});
