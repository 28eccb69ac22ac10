/*
 * Lays out the photos near the current position in one row and tells each page whether it is in
 * focus and may play its video. Movement travels through the shared values straight to the pages,
 * so a swipe needs no new props here until the focus or the window of entries changes.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { CellBoundary } from '../../ui/CellBoundary';
import { PAGE_SIDE, PAGE_TOP } from './dayMetrics';
import { PagerPage } from './PagerPage';
import { useWindowed } from './useWindowed';

interface Props {
  seed: readonly HistoryEntry[];
  position: SharedValue<number>;
  focusedUid: string | undefined;
  /** Whether the focused photo's video may play. */
  videoPlaybackEnabled: boolean;
  dismissDy: SharedValue<number>;
  chromeProgress: SharedValue<number>;
}

/** The photos side by side, the newest at the right. */
export const MomentPager = memo(function MomentPager({
  seed,
  position,
  focusedUid,
  videoPlaybackEnabled,
  dismissDy,
  chromeProgress,
}: Props) {
  return (
    <View style={styles.row}>
      {useWindowed(seed, { position, radius: 3 }).map(({ entry: moment, index }) => {
        // Compared by uid rather than by index, so the focus stays with its moment if the seed
        // shifts. With focusedUid undefined no page is in focus.
        const isFocused = moment.canonical_uid === focusedUid;
        return (
          <CellBoundary key={moment.canonical_uid} name="PagerPage">
            <PagerPage
              moment={moment}
              index={index}
              position={position}
              isFocused={isFocused}
              isPlaying={isFocused && videoPlaybackEnabled}
              dismissDy={dismissDy}
              chromeProgress={chromeProgress}
            />
          </CellBoundary>
        );
      })}
    </View>
  );
});

/**
 * Only the vertical place is set here; each page finds its horizontal one from its index.
 */
const styles = StyleSheet.create({
  row: { position: 'absolute', left: 0, right: 0, top: PAGE_TOP, height: PAGE_SIDE },
});
