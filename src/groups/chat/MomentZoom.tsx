/*
 * Shows a pressed moment above all screens, growing from the place it has in the chat. Zoom gets
 * the layout and tilt taken at the press and a way to measure the source again, and hands back the
 * size to draw the thumbnail at. One shared progress value drives both the zoom and the caption's
 * fade.
 */
import { Portal } from '@gorhom/portal';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { ABOVE_SCREENS } from '../../navigation/aboveScreens';
import { Zoom } from '../zoom/Zoom';
import { MomentThumbnail } from './MomentThumbnail';
import type { PressedMoment } from './pressedMoment';
import { measureLaidOut } from './withLayout';

interface Props {
  pressed: PressedMoment;
  progress: SharedValue<number>;
  /** The picture covers the one in the chat. */
  onPainted: () => void;
  onClose: () => void;
}

/** A moment of the chat as large as the screen allows. */
export const MomentZoom = ({ pressed, progress, onPainted, onClose }: Props) => (
  <Portal hostName={ABOVE_SCREENS}>
    <Zoom
      progress={progress}
      sourceLayout={pressed.layout}
      tilt={pressed.tilt}
      remeasureSource={() => measureLaidOut(pressed.place)}
      onClose={onClose}
    >
      {(size) => (
        <MomentThumbnail
          moment={pressed.moment}
          size={size}
          captionSize="medium"
          onImagePainted={onPainted}
          renderCaption={(caption) => <ZoomedCaption progress={progress}>{caption}</ZoomedCaption>}
        />
      )}
    </Zoom>
  </Portal>
);

/** Comes once the picture has all but arrived. */
function ZoomedCaption({ progress, children }: { progress: SharedValue<number>; children: ReactNode }) {
  // At 0.7 the opacity is 0, at 0.85 a half, at 1 full. Without the clamp it would go below 0
  // early on and above 1 if progress overshoots.
  const fade = useAnimatedStyle(() => ({
    opacity: interpolate(progress.value, [0.7, 1], [0, 1], Extrapolation.CLAMP),
  }));
  return <Animated.View style={[styles.caption, fade]}>{children}</Animated.View>;
}

/**
 * Placed against the thumbnail's outer view, which draws the caption as its own child.
 */
const styles = StyleSheet.create({
  caption: { position: 'absolute', left: 20, right: 20, bottom: 20, alignItems: 'center' },
});
