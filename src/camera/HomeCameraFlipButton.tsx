import { memo, type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { t } from '../i18n/t';
import { IconButton } from '../ui/buttons/IconButton';
import { BrivetVectorDrawable } from '../ui/icons/VectorDrawable';
import { useDeviceOrientationRotation } from './viewfinder/DeviceOrientationProvider';

export interface CameraFlipButtonHandle {
  /** Half a turn, for each time that the cameras have changed places. */
  spin(): void;
}

interface Props {
  ref?: Ref<CameraFlipButtonHandle>;
  onPress(): void;
}

/** Changes between the front and the back camera. */
export const HomeCameraFlipButton = memo(function HomeCameraFlipButton({ ref, onPress }: Props) {
  const spins = useRef(0);
  const spinLevel = useSharedValue(0);
  useImperativeHandle(
    ref,
    () => ({
      spin() {
        spins.current += 1;
        spinLevel.value = withSpring(spins.current, { duration: 500 });
      },
    }),
    [spinLevel],
  );
  const rotation = useDeviceOrientationRotation();
  const turned = useAnimatedStyle(() => ({
    transform: [{ rotate: `${rotation.value + spinLevel.value * 180}deg` }],
  }));
  return (
    <Animated.View style={turned}>
      <IconButton accessibilityLabel={t('flip_camera')} onPress={onPress}>
        <BrivetVectorDrawable resourceName="ic_camera_flip" style={styles.glyph} />
      </IconButton>
    </Animated.View>
  );
});

const styles = StyleSheet.create({ glyph: { width: 37.91, height: 28.87 } });
