/*
 * Shows the way into the photo library as an icon or, where a remote value allows it, as a stack
 * of the two newest photos laid over that icon. Whether a second photo exists decides the fade,
 * which of the two takes touches and what a screen reader finds.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { TouchGate } from '../../native/TouchGate';
import { UI_TRANSITION_DURATION } from '../captureButton/captureButtonConstants';
import { androidCameraRollHomePreviewEnabled } from '../remoteValues';
import { useDeviceOrientationRotationStyle } from '../viewfinder/DeviceOrientationProvider';
import { CameraRollIconButton } from './CameraRollIconButton';
import { HomePhotoStackButton } from './HomePhotoStackButton';
import { useRecentCameraRollPhotos } from './useRecentCameraRollPhotos';

interface Props {
  onCameraRollPress(): void;
}

/** The way to the photo library, upright however the phone is held. */
export const CameraRollButton = (props: Props) => (
  <Animated.View style={useDeviceOrientationRotationStyle()}>
    {androidCameraRollHomePreviewEnabled() ? (
      <HomeMainLeftCameraRollButton {...props} />
    ) : (
      <CameraRollIconButton {...props} />
    )}
  </Animated.View>
);

/** An icon that gives way to the newest photos, where there are two and the app may see them. */
function HomeMainLeftCameraRollButton({ onCameraRollPress }: Props) {
  const [frontPhoto, backPhoto] = useRecentCameraRollPhotos();
  // One photo isn't enough for a stack, so the icon stays.
  const isStack = backPhoto !== undefined;
  const stackOpacity = useSharedValue(0);
  // The opacity starts at 0, so photos that are there from the first render fade in as well.
  useEffect(() => {
    stackOpacity.value = withTiming(isStack ? 1 : 0, { duration: UI_TRANSITION_DURATION });
  }, [isStack, stackOpacity]);
  const icon = useAnimatedStyle(() => ({ opacity: 1 - stackOpacity.value }));
  const stack = useAnimatedStyle(() => ({ opacity: stackOpacity.value }));
  // The icon stays mounted when hidden, because the stack fills the space that the icon gives.
  // When the photos go, the stack leaves at once and the icon alone fades.
  return (
    <>
      <Animated.View aria-hidden={isStack} style={icon}>
        <TouchGate open={!isStack}>
          <CameraRollIconButton onCameraRollPress={onCameraRollPress} />
        </TouchGate>
      </Animated.View>
      {frontPhoto && backPhoto && (
        <Animated.View style={[StyleSheet.absoluteFill, stack]}>
          <HomePhotoStackButton frontPhoto={frontPhoto} backPhoto={backPhoto} onPress={onCameraRollPress} />
        </Animated.View>
      )}
    </>
  );
}
