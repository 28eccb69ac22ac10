/*
 * Draws one square of the grid and hands its picture to the zoom transition as a source. The
 * moment's key serves both the zoom and the image, so that the two speak of the same picture.
 */
import { memo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { getMomentKey } from '../moments/getMomentKey';
import type { MomentItem } from '../moments/historyItems';
import { useZoomView } from '../moments/ZoomTransitionProvider';
import { colors } from '../ui/colors';
import { FadeInFastImage } from '../ui/FadeInFastImage';
import { HapticPressable } from '../ui/HapticPressable';
import { useDimensions } from '../ui/useDimensions';
import { CELL_MARGIN, getCellMetrics } from './galleryLayout';
import { getPictureUrl } from './getPictureUrl';

interface Props {
  moment: MomentItem;
  /**
   * Takes the moment as an argument, so that one function can serve many cells; a new function for
   * each would defeat the memo below.
   */
  onPress: (moment: MomentItem) => void;
}

export const GalleryCell = memo(function GalleryCell({ moment, onPress }: Props) {
  const { side, borderRadius } = getCellMetrics(useDimensions().appWidth);
  // The zoom needs a native view behind this ref, hence collapsable is off below: Android may
  // otherwise flatten a plain layout view away.
  const picture = useRef<View>(null);
  const key = getMomentKey(moment);
  const zoomView = useZoomView('source', key, picture, borderRadius);
  return (
    <HapticPressable style={styles.cell} onPress={() => onPress(moment)}>
      <View
        ref={picture}
        collapsable={false}
        style={[styles.picture, { width: side, height: side, borderRadius }, zoomView.style]}
      >
        <FadeInFastImage
          source={{ uri: getPictureUrl(moment) }}
          recyclingKey={key}
          style={StyleSheet.absoluteFill}
        />
      </View>
    </HapticPressable>
  );
});

const styles = StyleSheet.create({
  cell: { margin: CELL_MARGIN },
  picture: { overflow: 'hidden', backgroundColor: colors.WHITE05 },
});
