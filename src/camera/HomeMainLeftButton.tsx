// Stand-in: a plain close button; the photo library is missing.
import { memo } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { LargeIonIconButton } from '../ui/LargeIonIconButton';

export interface SideButtonProps {
  /** The whole button takes no touches. */
  isDisabled: boolean;
  /** The viewfinder is on screen, so the first layer takes the touches. */
  isFirstStage: boolean;
  firstStageOpacityStyle: AnimatedStyle<ViewStyle>;
  secondStageOpacityStyle: AnimatedStyle<ViewStyle>;
}

export interface HomeMainLeftButtonProps extends SideButtonProps {
  onCancelCapture(): void;
}

export const HomeMainLeftButton = memo(function HomeMainLeftButton({
  isDisabled,
  isFirstStage,
  secondStageOpacityStyle,
  onCancelCapture,
}: HomeMainLeftButtonProps) {
  return (
    <View pointerEvents={isDisabled || isFirstStage ? 'none' : 'auto'} style={styles.button}>
      <Animated.View style={secondStageOpacityStyle}>
        <LargeIonIconButton iconName="close" onPress={onCancelCapture} />
      </Animated.View>
    </View>
  );
});

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
