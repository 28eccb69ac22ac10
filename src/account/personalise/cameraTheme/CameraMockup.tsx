/*
 * Draws a small picture of the camera screen out of grey shapes, a themed background, a themed
 * capture button and, when there is one, a photo. Every measure derives from the app's width and
 * height, so the proportions follow the phone. The component is memoised on the theme and the
 * picture's address, which spares it renders when a parent changes for other reasons.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { type CameraTheme, cameraThemeValues } from '../../../ui/cameraThemes';
import { colors } from '../../../ui/colors';
import { FadeInFastImage } from '../../../ui/FadeInFastImage';
import { useDimensions } from '../../../ui/useDimensions';
import { CaptureButtonMiniature } from './CaptureButtonMiniature';
import { ThemeGradient } from './ThemeGradient';

/** Of the screen that it shows. */
export const BASE_MOCKUP_SCALE = 0.65;

/**
 * Clear at both ends and white in the middle, this lies behind the photo and shows in the strips
 * above and below it.
 */
const GLOW = ['transparent', '#FFFFFF', 'transparent'] as const;

interface Props {
  theme: CameraTheme;
  pictureUrl: string | undefined;
}

/** The camera's screen in small, in the colours of a theme and with one of the user's own photos. */
export const CameraMockup = memo(({ theme, pictureUrl }: Props) => {
  const { appWidth, appHeight } = useDimensions();
  const width = BASE_MOCKUP_SCALE * appWidth;
  const height = BASE_MOCKUP_SCALE * appHeight;
  // Two units carry the layout: `control` follows the height and sizes the buttons, `space`
  // follows the width and sizes gaps and corners. For an app of 400 by 800 the mockup is 260 by
  // 520, which gives a control of 31.2 and a space of 16.25.
  const control = 0.06 * height;
  const space = width / 16;
  const values = cameraThemeValues[theme];
  // A square as wide as the mockup. The placeholder takes the same width and corner radius, so the
  // rows around it don't move when a photo replaces it.
  const picture = { width, height: width, borderRadius: 1.8 * space };
  return (
    <Animated.View
      entering={FadeIn.duration(100)}
      style={[styles.screen, { width, height, borderRadius: 2.5 * space }]}
    >
      <ThemeGradient gradient={values.backgroundGradient} style={styles.background} />
      <View
        style={[
          styles.row,
          { paddingHorizontal: 1.5 * space, paddingTop: 1.2 * space, paddingBottom: 0.5 * space },
        ]}
      >
        <SkeletonItem width={control} />
        <SkeletonItem width={2.5 * control} height={control} />
        <SkeletonItem width={control} />
      </View>
      <View style={{ paddingVertical: space }}>
        {pictureUrl ? (
          <>
            <LinearGradient colors={GLOW} style={StyleSheet.absoluteFill} />
            <FadeInFastImage source={{ uri: pictureUrl }} style={picture} />
          </>
        ) : (
          <SkeletonItem width={width} borderRadius={picture.borderRadius} />
        )}
      </View>
      <View style={[styles.row, { paddingHorizontal: 2 * space, paddingBottom: 1.5 * space }]}>
        <SkeletonItem width={control} />
        <CaptureButtonMiniature baseSize={width / 36} theme={values} />
        <SkeletonItem width={control} />
      </View>
      <View style={[styles.centred, { gap: 0.4 * space, paddingBottom: 2 * space }]}>
        <SkeletonItem width={0.8 * control} borderRadius={control / 4} />
        <SkeletonItem width={2 * control} height={control / 2} />
      </View>
    </Animated.View>
  );
});

interface SkeletonItemProps {
  width: number;
  height?: number;
  /** Fully round unless given. */
  borderRadius?: number;
}

/**
 * Each default builds on the one before: a width of 31.2 alone gives a height of 31.2 and a radius
 * of 15.6, a circle. With a width of 78 and that same height, the radius stays 15.6 and the shape
 * is a pill.
 */
const SkeletonItem = ({ width, height = width, borderRadius = height / 2 }: SkeletonItemProps) => (
  <View style={[styles.skeleton, { width, height, borderRadius }]} />
);

/**
 * The hidden overflow cuts the content to the screen's rounded corners, and `space-between` shares
 * the height left over among the rows.
 */
const styles = StyleSheet.create({
  screen: {
    justifyContent: 'space-between',
    overflow: 'hidden',
    backgroundColor: colors.BLACK,
    elevation: 1,
    shadowColor: '#FFFFFF',
  },
  background: { opacity: 0.9 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  centred: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  skeleton: { backgroundColor: 'rgba(255, 255, 255, 0.25)' },
});
