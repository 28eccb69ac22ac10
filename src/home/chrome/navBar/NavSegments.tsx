/*
 * Renders one pressable tab for each entry of `navTabs`. Touch down and up are reported to the
 * bar, which owns the press state and the ripple, while a completed press opens the tab here. The
 * icons are the dim layer under `NavIsland`.
 */
import { Pressable, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { t } from '../../../i18n/t';
import { useActiveTabIndex } from '../../../navigation/HomeTabsChrome';
import { BrivetVectorDrawable } from '../../../ui/icons/VectorDrawable';
import { HOME_TAB, navTabs, SEGMENT_HEIGHT, SEGMENT_WIDTH } from '../navTabs';
import { PressScaleView, type SegmentPress } from './PressScaleView';
import { useOpenTab } from './useOpenTab';

interface Props {
  press: SegmentPress;
  homeIconStyle: AnimatedStyle<ViewStyle>;
  /** `x` and `y` tell where the finger lands in the segment. */
  onPressIn: (index: number, x: number, y: number) => void;
  /**
   * Also runs when a press ends without opening a tab, so the bar can let go of its pressed look.
   */
  onPressOut: () => void;
}

/** The buttons of the nav bar. Of the whole bar only they are drawn again when a tab opens. */
export function NavSegments({ press, homeIconStyle, onPressIn, onPressOut }: Props) {
  const activeTabIndex = useActiveTabIndex();
  const openTab = useOpenTab();
  // Returns a bare array; the caller's row lays the segments out side by side. Only the home icon
  // gets the history fade, the others get `false`, which React Native ignores as a style.
  return navTabs.map(({ screen, icon, label }, index) => (
    <Pressable
      key={screen}
      accessibilityRole="tab"
      aria-selected={index === activeTabIndex}
      accessibilityLabel={t(label)}
      style={styles.segment}
      onPressIn={({ nativeEvent: { locationX, locationY } }) => onPressIn(index, locationX, locationY)}
      onPressOut={onPressOut}
      onPress={() => openTab(index)}
    >
      <PressScaleView index={index} press={press}>
        <Animated.View style={index === HOME_TAB && homeIconStyle}>
          <BrivetVectorDrawable resourceName={icon} style={styles.icon} />
        </Animated.View>
      </PressScaleView>
    </Pressable>
  ));
}

/**
 * Segment and icon sizes have to match those in `NavIsland`, or the bright copy would no longer
 * cover these icons, dimmed to 0.4, exactly.
 */
const styles = StyleSheet.create({
  segment: {
    width: SEGMENT_WIDTH,
    height: SEGMENT_HEIGHT,
    borderRadius: SEGMENT_HEIGHT / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: { width: 20, height: 20, opacity: 0.4 },
});
