/*
 * Draws the zoom button in the top right corner of the viewfinder and moves the zoom to its next
 * step when pressed. The zoom lives in a shared value that changes without rendering; a rounded
 * copy in React state follows it for the label and the icon. A press writes only to the shared
 * value, and the copy catches up through the reaction.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Easing, type SharedValue, useAnimatedReaction, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { t } from '../../i18n/t';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { CameraOverlayButton } from './CameraOverlayButton';
import { FadingOverlay } from './FadingOverlay';
import type { ZoomProps } from './useZoom';
import { getNextZoom } from './zoom';

interface Props {
  zoomProps: ZoomProps;
  /** The back camera shows its zoom as a number, the front one only whether it is wide. */
  backFacing: boolean;
  opacity: SharedValue<number>;
}

export function CameraZoomOverlay({ zoomProps, backFacing, opacity }: Props) {
  const { zoom, neutralZoom } = zoomProps;
  const shownZoom = useShownZoom(zoom);
  const onPress = () => {
    // Reads the zoom at the moment of the press, so the next step is chosen from where it really
    // stands, not from the rounded number on show.
    const next = getNextZoom(zoom.value, zoomProps);
    zoom.value = withTiming(next, { duration: 300, easing: Easing.inOut(Easing.ease) });
  };
  return (
    <FadingOverlay opacity={opacity} style={styles.corner}>
      <CameraOverlayButton label={t('zoom')} onPress={onPress}>
        {backFacing ? (
          <>
            <Text style={styles.label}>{shownZoom}</Text>
            <Text style={styles.label}>×</Text>
          </>
        ) : (
          <BrivetVectorDrawable
            resourceName={shownZoom < neutralZoom ? 'ic_collapse_content' : 'ic_expand_content'}
            style={styles.icon}
          />
        )}
      </CameraOverlayButton>
    </FadingOverlay>
  );
}

/**
 * Rounds to one decimal: 1.46 becomes 14.6, then 15, then 1.5. It is a worklet because the
 * reaction calls it on the UI thread, while the initial state calls it on the React Native thread.
 */
const toTenths = (zoom: number) => {
  'worklet';
  return Math.round(zoom * 10) / 10;
};

/** Follows the zoom in the steps in which it is shown. */
function useShownZoom(zoom: SharedValue<number>) {
  const [shown, setShown] = useState(() => toTenths(zoom.value));
  useAnimatedReaction(
    () => toTenths(zoom.value),
    (current, previous) => {
      // Going from 1.41 to 1.44 stays at 1.4 and draws nothing; 1.46 gives 1.5 and one update.
      // State can be set only on the React Native thread, hence the scheduling.
      if (current !== previous) scheduleOnRN(setShown, current);
    },
  );
  return shown;
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 24, right: 24 },
  icon: { width: 14.28, height: 14.28 },
  label: {
    fontFamily: 'ProximaSoftBold',
    fontSize: 13,
    lineHeight: 13,
    color: colors.WHITE,
    textAlign: 'center',
    marginHorizontal: 0.5,
  },
});
