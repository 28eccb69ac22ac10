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
  const isOpen = useCaptureSelector(({ stage }) => isFirstStage(stage) !== isForPhoto);
  const fade = useAnimatedStyle(() => ({
    opacity: isForPhoto ? 1 - controlsOpacity.value : controlsOpacity.value,
  }));
  return (
    <Animated.View pointerEvents="box-none" aria-hidden={!isOpen} style={[StyleSheet.absoluteFill, fade]}>
      <TouchGate open={isOpen} style={[styles.fill, style]}>
        {isForPhoto ? <AfterFirstScreen>{children}</AfterFirstScreen> : children}
      </TouchGate>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
