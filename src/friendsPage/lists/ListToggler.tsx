/*
 * Draws the button that expands or collapses a list, or nothing if the list is short. It holds no
 * state of its own about the list: label, arrow and action all follow `isExpanded`, which the
 * owner changes in the callbacks.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { GrowingView } from '../../native/GrowingView';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';

/**
 * The owner compares its full length with its collapsed one to set `showToggler`; with 3 collapsed
 * rows, a list of 4 gets the button and a list of 3 doesn't.
 */
interface Props {
  isExpanded: boolean;
  showToggler: boolean;
  onExpand: () => void;
  onCollapse: () => void;
}

/** Shows more or less of a long list. */
export function ListToggler({ isExpanded, showToggler, onExpand, onCollapse }: Props) {
  if (!showToggler) return null;
  return (
    <GrowingView delay={isExpanded ? 100 : 0} style={styles.row}>
      <HapticPressable
        aria-expanded={isExpanded}
        onPress={isExpanded ? onCollapse : onExpand}
        style={styles.button}
      >
        <BrivetText weight={700} fontSize={16} lineHeight={20} color="WHITE90">
          {t(isExpanded ? 'show_less' : 'show_more')}
        </BrivetText>
        <Arrow isUp={isExpanded} />
      </HapticPressable>
    </GrowingView>
  );
}

/**
 * The arrow image points down at 0 degrees and up at 180. The angle starts from 0 at mount, so an
 * arrow mounted in an expanded list turns up once.
 */
function Arrow({ isUp }: { isUp: boolean }) {
  const angle = useSharedValue(0);
  // Changing the shared value animates the style without rendering the component again; a press
  // midway turns the arrow back from where it is.
  useEffect(() => {
    angle.value = withTiming(isUp ? 180 : 0);
  }, [angle, isUp]);
  const turned = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.value}deg` }] }));
  return (
    <Animated.View style={[styles.arrow, turned]}>
      <BrivetVectorDrawable resourceName="ic_arrow_drop_down" style={styles.triangle} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', paddingVertical: 8, overflow: 'hidden' },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 999,
    backgroundColor: colors.WHITE05,
  },
  arrow: { width: 16, height: 16, alignItems: 'center', justifyContent: 'center' },
  triangle: { width: 8.19, height: 4.57 },
});
