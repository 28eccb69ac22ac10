/*
 * Highlights the active segment with a moving window over a second row of icons. The pager's
 * position drives two opposite shifts, one for the window and one for the icons in it. Press state
 * and history fade come in from the bar, so this copy moves and fades along with the icons in
 * `NavSegments`.
 */
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native';
import Reanimated, { type AnimatedStyle } from 'react-native-reanimated';
import { colors } from '../../../ui/colors';
import { BrivetVectorDrawable } from '../../../ui/icons/VectorDrawable';
import { navTabs, SEGMENT_HEIGHT, SEGMENT_WIDTH } from '../navTabs';
import { usePagerInterpolation } from '../usePagerInterpolation';
import { PressScaleView, type SegmentPress } from './PressScaleView';

/**
 * One pager position per segment; the list is fixed at three and has to grow with `navTabs`.
 */
const POSITIONS = [0, 1, 2];
const LEFT_EDGES = POSITIONS.map((index) => index * SEGMENT_WIDTH);
const BACK = LEFT_EDGES.map((left) => -left);

interface Props {
  press: SegmentPress;
  /**
   * Lies on the patch itself, so the patch and its bright icons fade together as the shutter
   * appears.
   */
  historyFadeStyle: AnimatedStyle<ViewStyle>;
}

/**
 * The light patch on the active segment. It slides with the pager over a bright copy of the icons
 * that stands still beneath it, so that an icon lights up exactly where the patch covers it.
 */
export function NavIsland({ press, historyFadeStyle }: Props) {
  // The two shifts cancel out. With segments 60 wide and the pager at 1.5, the island moves by 90
  // and the icons by -90: they stay put, and the window shows 90 to 150, the right half of segment
  // 1 and the left half of segment 2.
  const moved = { transform: [{ translateX: usePagerInterpolation(POSITIONS, LEFT_EDGES) }] };
  const heldStill = { transform: [{ translateX: usePagerInterpolation(POSITIONS, BACK) }] };
  return (
    <Animated.View pointerEvents="none" style={[styles.island, moved]}>
      <Reanimated.View style={[styles.surface, historyFadeStyle]}>
        <Animated.View style={[styles.icons, heldStill]}>
          {navTabs.map(({ screen, icon }, index) => (
            <View key={screen} style={styles.segment}>
              <PressScaleView index={index} press={press}>
                <BrivetVectorDrawable resourceName={icon} style={styles.icon} />
              </PressScaleView>
            </View>
          ))}
        </Animated.View>
      </Reanimated.View>
    </Animated.View>
  );
}

const segment = { width: SEGMENT_WIDTH, height: SEGMENT_HEIGHT };

/**
 * The hidden overflow of `surface` does the masking; without it the whole bright row would show.
 */
const styles = StyleSheet.create({
  island: { ...segment, position: 'absolute', left: 0, top: 0 },
  surface: {
    ...segment,
    borderRadius: SEGMENT_HEIGHT / 2,
    backgroundColor: colors.WHITE10,
    overflow: 'hidden',
  },
  icons: { flexDirection: 'row', width: SEGMENT_WIDTH * navTabs.length },
  segment: { ...segment, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 20, height: 20 },
});
