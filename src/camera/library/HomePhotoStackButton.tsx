/*
 * Draws the two newest library photos as a small stack and reports a press through `onPress`. The
 * back photo springs from upright, straight behind the front one, to its shifted and tilted place,
 * driven by one shared value that runs from 0 to 1. A mask around the moving card stays still, so
 * the gap beside the front photo keeps its shape while the card turns beneath it.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  FadeIn,
  FadeOut,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { t } from '../../i18n/t';
import { CachedImage } from '../../native/CachedImage';
import { MaskedView } from '../../native/MaskedView';
import type { LibraryPhoto } from '../../native/photoLibrary';
import { IconButton } from '../../ui/buttons/IconButton';
import { BACK_OFFSET_X, BACK_OFFSET_Y, BACK_ROTATION_DEG } from './cameraRollStack';

interface Props {
  frontPhoto: LibraryPhoto;
  backPhoto: LibraryPhoto;
  onPress(): void;
}

const FAN_OUT = { damping: 16, stiffness: 110, mass: 1 };
const CROSS_FADE = 220;

/** All but a rounded square that is a little larger than the photo in front, which leaves a gap between the two. */
const BEHIND_FRONT = [
  'M0 0h60v60H0z',
  'M17 7h26a10 10 0 0 1 10 10v26a10 10 0 0 1-10 10H17A10 10 0 0 1 7 43V17A10 10 0 0 1 17 7z',
].join('');

/** Opens the photo library, of which it shows the newest photos. */
export function HomePhotoStackButton({ frontPhoto, backPhoto, onPress }: Props) {
  const fanned = useSharedValue(0);
  // `fanned` keeps its identity between renders, so the stack fans out once per mount and not
  // again when the photos change.
  useEffect(() => {
    fanned.value = withSpring(1, FAN_OUT);
  }, [fanned]);
  const back = useAnimatedStyle(() => ({
    transform: [
      { translateX: fanned.value * BACK_OFFSET_X },
      { translateY: fanned.value * BACK_OFFSET_Y },
      { rotate: `${fanned.value * BACK_ROTATION_DEG}deg` },
    ],
  }));
  return (
    <IconButton accessibilityLabel={t('pick_your_photos')} onPress={onPress} style={styles.button}>
      <View pointerEvents="none" style={styles.drawing}>
        <MaskedView
          style={StyleSheet.absoluteFill}
          maskElement={
            <Svg width={60} height={60}>
              <Path d={BEHIND_FRONT} fillRule="evenodd" fill="white" />
            </Svg>
          }
        >
          <Animated.View style={[styles.photo, back]}>
            <Photo uri={backPhoto.uri} />
          </Animated.View>
        </MaskedView>
        <View style={styles.photo}>
          <Photo uri={frontPhoto.uri} />
        </View>
      </View>
    </IconButton>
  );
}

/**
 * The address is the key: a new one mounts a new view that fades in while the old one fades out.
 * Without the key the picture would change abruptly.
 */
const Photo = ({ uri }: { uri: string }) => (
  <Animated.View
    key={uri}
    entering={FadeIn.duration(CROSS_FADE)}
    exiting={FadeOut.duration(CROSS_FADE)}
    style={StyleSheet.absoluteFill}
  >
    <CachedImage source={{ uri }} style={StyleSheet.absoluteFill} />
  </Animated.View>
);

/**
 * The drawing overhangs the button by 8 on each side: 8 + 44 + 8 = 60. A photo covers 10 to 50 of
 * it and the mask's hole 7 to 53, which leaves a gap of 3.
 */
const styles = StyleSheet.create({
  button: { width: 44, height: 44 },
  drawing: { position: 'absolute', top: -8, left: -8, width: 60, height: 60 },
  photo: {
    position: 'absolute',
    top: 10,
    left: 10,
    width: 40,
    height: 40,
    borderRadius: 7,
    overflow: 'hidden',
  },
});
