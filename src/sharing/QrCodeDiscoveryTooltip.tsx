/*
 * Draws a bubble with a tail, an icon and a text, and springs it in and out on one shared progress
 * value. Visibility drives that value from an effect, and the animated style derives both opacity
 * and scale from it. The bubble stays mounted while hidden, so that it can shrink away, and it
 * takes no touches and is kept from screen readers.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { t } from '../i18n/t';
import { logQrCodeDiscoveryTooltipShown } from '../telemetry/events/invites';
import { colors } from '../ui/colors';
import { BrivetVectorDrawable } from '../ui/icons/VectorDrawable';
import { BrivetText } from '../ui/text/BrivetText';
import type { QrCodeTooltipLocation } from './useQrCodeDiscoveryTooltip';

const HIDDEN_SCALE = 0.2;
const SHOW = { duration: 380, dampingRatio: 0.76 };
const HIDE = { duration: 200, dampingRatio: 1 };

interface Props {
  isVisible: boolean;
  location: QrCodeTooltipLocation;
  /** The side to which the bubble grows from its tail. */
  extendsTo: 'left' | 'right';
}

/** A golden bubble that hangs below the control whose box it is placed in. */
export function QrCodeDiscoveryTooltip({ isVisible, location, extendsTo }: Props) {
  const progress = useSharedValue(0);
  // A change of location runs this again, so a bubble that stays visible is then logged for the
  // new place, too.
  useEffect(() => {
    progress.value = isVisible ? withSpring(1, SHOW) : withSpring(0, HIDE);
    if (isVisible) logQrCodeDiscoveryTooltipShown(location);
  }, [isVisible, location, progress]);
  // The damping ratio below 1 lets the spring overshoot: at a progress of 1.05 the scale is 0.2 +
  // 0.8 × 1.05 = 1.04, while the opacity is held at 1.
  const grown = useAnimatedStyle(() => ({
    opacity: Math.min(Math.max(progress.value, 0), 1),
    transform: [{ scale: HIDDEN_SCALE + (1 - HIDDEN_SCALE) * progress.value }],
  }));

  const side = extendsTo === 'left' ? styles.leftwards : styles.rightwards;
  // Puts the tail under the middle of the control. The bubble's edge lies 25 points beyond that
  // middle, and the tail's own middle is 12 + 26 / 2 = 25 points in from the edge. Changing one of
  // these numbers means changing the others.
  const tailSide = extendsTo === 'left' ? { right: 12 } : { left: 12 };
  return (
    <View aria-hidden pointerEvents="none" style={[styles.place, side]}>
      <Animated.View
        style={[styles.bubble, { transformOrigin: extendsTo === 'left' ? 'top right' : 'top left' }, grown]}
      >
        <Svg width={26} height={10} viewBox="0 0 26 10" style={[styles.tail, tailSide]}>
          <Path
            d="M0 10c4 0 5.5-1.5 7.5-3.9l3.6-4.6a2.4 2.4 0 0 1 3.8 0l3.6 4.6C20.5 8.5 22 10 26 10Z"
            fill={colors.GOLD_PRIMARY}
          />
        </Svg>
        <BrivetVectorDrawable resourceName="ic_qr_code" style={styles.icon} />
        <BrivetText variant="callout" weight={700} color="BLACK80">
          {t(
            location === 'home_profile'
              ? 'qr_code_discovery_tooltip_home'
              : 'qr_code_discovery_tooltip_profile',
          )}
        </BrivetText>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: '100%', marginTop: 18, width: 300 },
  leftwards: { right: '50%', marginRight: -25, alignItems: 'flex-end' },
  rightwards: { left: '50%', marginLeft: -25, alignItems: 'flex-start' },
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 10,
    borderRadius: 16,
    backgroundColor: colors.GOLD_PRIMARY,
    boxShadow: '0 6px 12px rgba(0, 0, 0, 0.4)',
  },
  tail: { position: 'absolute', top: -10 },
  icon: { width: 16, height: 16, tintColor: colors.BLACK80 },
});
