/*
 * Draws the way down to the history and fades it as the page scrolls there. Both the fade and the
 * sideways shift live in shared values, so they move without a new React draw. The scroll offset
 * comes from the parent, while the shift belongs to this button and is lent to MissedMomentsCount.
 */
import { StyleSheet } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { t } from '../i18n/t';
import { HapticPressable } from '../ui/buttons/HapticPressable';
import { BrivetVectorDrawable } from '../ui/icons/VectorDrawable';
import { BrivetText } from '../ui/text/BrivetText';
import { useDimensions } from '../ui/useDimensions';
import { HIDDEN_BADGE_SHIFT, MissedMomentsCount } from './MissedMomentsCount';

export interface HistoryButtonProps {
  /** 0 while the camera page is in full view, the screen's height on the history page. */
  mainScrollViewScrollOffset: SharedValue<number>;
  onHistoryPress(): void;
}

/** Invites down to the history, with the number of moments that wait there. */
export function HistoryButton({ mainScrollViewScrollOffset, onHistoryPress }: HistoryButtonProps) {
  const { appHeight } = useDimensions();
  // Gone after three quarters of the way: with a height of 800, an offset of 300 gives 1 - 300 /
  // 600 = 0.5, and from 600 on Math.max holds it at 0.
  const fade = useAnimatedStyle(() => ({
    opacity: withTiming(Math.max(0, 1 - mainScrollViewScrollOffset.value / (0.75 * appHeight)), {
      duration: 20,
    }),
  }));
  // Starts where the row belongs while the badge is hidden.
  const rowShift = useSharedValue(HIDDEN_BADGE_SHIFT);
  const shifted = useAnimatedStyle(() => ({ transform: [{ translateX: rowShift.value }] }));
  return (
    <Animated.View style={fade}>
      <HapticPressable onPress={onHistoryPress} hitSlop={16}>
        <Animated.View style={[styles.row, shifted]}>
          <MissedMomentsCount containerTranslateX={rowShift} />
          <BrivetText fontSize={20} weight={700} style={styles.label}>
            {t('history')}
          </BrivetText>
          <BrivetVectorDrawable resourceName="ic_arrow_down" style={styles.arrow} />
        </Animated.View>
      </HapticPressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { letterSpacing: -0.03, marginRight: 8 },
  arrow: { width: 11.4, height: 6.8 },
});
