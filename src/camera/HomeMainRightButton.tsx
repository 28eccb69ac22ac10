// Stand-in: it flips the camera without turning its icon.
import { memo, type Ref, useImperativeHandle } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { IconButton } from '../ui/IconButton';
import { BrivetVectorDrawable } from '../ui/icons/VectorDrawable';
import type { SideButtonProps } from './HomeMainLeftButton';

export interface CameraFlipButtonHandle {
  spin(): void;
}

export interface HomeMainRightButtonProps extends SideButtonProps {
  onFlipCameraPress(): void;
  flipButtonRef: Ref<CameraFlipButtonHandle>;
}

export const HomeMainRightButton = memo(function HomeMainRightButton({
  isDisabled,
  isFirstStage,
  firstStageOpacityStyle,
  onFlipCameraPress,
  flipButtonRef,
}: HomeMainRightButtonProps) {
  useImperativeHandle(flipButtonRef, () => ({ spin() {} }));
  return (
    <View pointerEvents={isDisabled || !isFirstStage ? 'none' : 'auto'} style={styles.button}>
      <Animated.View style={firstStageOpacityStyle}>
        <IconButton onPress={onFlipCameraPress}>
          <BrivetVectorDrawable resourceName="ic_camera_flip" style={styles.glyph} />
        </IconButton>
      </Animated.View>
    </View>
  );
});

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  glyph: { width: 37.91, height: 28.87 },
});
