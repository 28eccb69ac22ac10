import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
} from 'react-native-reanimated';
import { logger } from '../core/logger';
import { t } from '../i18n/t';
import { useHistorySelector } from '../moments/store/HistoryProvider';
import { useIsCurrentScreen } from '../navigation/ScreenProvider';
import { useCameraThemeProps } from '../ui/cameraThemes';
import { BrivetText } from '../ui/text/BrivetText';

const SIZE = 30;
const GAP = 12;

/** Puts the row back in the middle while it has no badge. */
export const HIDDEN_BADGE_SHIFT = -(SIZE + GAP) / 2;

const POP = { damping: 50, mass: 0.5, stiffness: 350 };
const SHRINK = { damping: 50, mass: 0.3, stiffness: 350 };

/** The number of moments that came since the user last looked at the history. */
export function MissedMomentsCount({ containerTranslateX }: { containerTranslateX: SharedValue<number> }) {
  const count = useHistorySelector((history) => history.missedMomentsCount);

  const isShown = Boolean(count);
  const containerProgress = useSharedValue(0);
  const textProgress = useSharedValue(0);
  useEffect(() => {
    if (isShown) {
      containerProgress.value = withDelay(750, withSpring(1, POP));
      containerTranslateX.value = withDelay(750, withSpring(0, POP));
      textProgress.value = withDelay(820, withSpring(1, { damping: 50, mass: 0.6, stiffness: 200 }));
    } else {
      containerProgress.value = withSpring(0, SHRINK);
      containerTranslateX.value = withSpring(HIDDEN_BADGE_SHIFT, SHRINK);
      textProgress.value = withDelay(1000, withSpring(0, { damping: 10, mass: 1, stiffness: 100 }));
    }
  }, [isShown, containerProgress, containerTranslateX, textProgress]);

  const { accent, accentLabel } = useCameraThemeProps();
  const badgeStyle = useAnimatedStyle(() => ({
    opacity: containerProgress.value,
    transform: [
      { translateX: -12 * (1 - containerProgress.value) },
      { scale: Math.min(containerProgress.value + 0.75, 1) },
    ],
  }));
  const textStyle = useAnimatedStyle(() => ({
    opacity: textProgress.value,
    transform: [{ translateY: -15 * (1 - textProgress.value) }],
  }));
  return (
    <Animated.View style={[styles.badge, { backgroundColor: accent }, badgeStyle]}>
      <CountWatcher />
      <Animated.View style={textStyle}>
        <BrivetText
          accessibilityLabel={count ? `${t('new_moments')}: ${count}` : undefined}
          fontSize={18}
          weight={700}
          style={{ color: accentLabel }}
        >
          {count && count > 9 ? '9+' : count || ''}
        </BrivetText>
      </Animated.View>
    </Animated.View>
  );
}

/** Reads the number again for whoever comes back to the camera. */
function CountWatcher() {
  const isOnCamera = useIsCurrentScreen('camera');
  const refresh = useHistorySelector((history) => history.refreshMissedMomentsCount);
  useEffect(() => {
    if (isOnCamera) refresh().catch(logger.error);
  }, [isOnCamera, refresh]);
  return null;
}

const styles = StyleSheet.create({
  badge: {
    width: SIZE,
    height: SIZE,
    marginRight: GAP,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
