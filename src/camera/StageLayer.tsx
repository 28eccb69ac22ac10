import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { AfterFirstScreen } from '../core/AfterFirstScreen';
import { TouchGate } from '../native/TouchGate';
import { isFirstStage } from './capture/capture';
import { useCaptureSelector } from './capture/captureAtom';

interface Props {
  /** Until its time has come it can't be touched, focused or read out. */
  showsWith: 'viewfinder' | 'photo';
  /** 1 shows the controls of the viewfinder, 0 those of the captured photo. */
  controlsOpacity: SharedValue<number>;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** One of two layers in the same place: the one for the viewfinder, the other for the captured photo. */
export function StageLayer({ showsWith, controlsOpacity, style, children }: Props) {
  const isForPhoto = showsWith === 'photo';
  const fade = useAnimatedStyle(() => ({
    opacity: isForPhoto ? 1 - controlsOpacity.value : controlsOpacity.value,
  }));
  return (
    <Animated.View pointerEvents="box-none" style={[StyleSheet.absoluteFill, fade]}>
      <Gate isForPhoto={isForPhoto} style={style}>
        {isForPhoto ? <AfterFirstScreen>{children}</AfterFirstScreen> : children}
      </Gate>
    </Animated.View>
  );
}

/** What lies in it isn't drawn again with the stage. */
function Gate({ isForPhoto, style, children }: Pick<Props, 'style' | 'children'> & { isForPhoto: boolean }) {
  const isOpen = useCaptureSelector(({ stage }) => isFirstStage(stage) !== isForPhoto);
  return (
    <TouchGate open={isOpen} style={[styles.fill, style]}>
      {children}
    </TouchGate>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
