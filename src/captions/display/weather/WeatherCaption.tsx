/*
 * Draws a weather caption as a tile of layers: the sky gradient, clouds over it, snow over those,
 * and in front a row with the icon and the text. The layers are positioned absolutely, so only the
 * icon and the text give the tile its size. Colours and icon come from getLooks, which prefers the
 * colours sent with the caption and otherwise works them out from the weather. While snow falls,
 * one shared value drives both of its pictures.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo, useEffect, useMemo } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { colors } from '../../../ui/colors';
import { BrivetVectorDrawable } from '../../../ui/icons/VectorDrawable';
import { BrivetText } from '../../../ui/text/BrivetText';
import type { CaptionSize } from '../captionStyles';
import { isSnowingCondition } from './conditions';
import type { WeatherCaptionData } from './weatherCaptionData';
import { getWeatherGradient, getWeatherIcon } from './weatherLooks';

const cloudCoverImage = require('../../../../assets/images/weather/cloud_cover.png');
const snowFrameA = require('../../../../assets/images/weather/snow_frame_a.png');
const snowFrameB = require('../../../../assets/images/weather/snow_frame_b.png');

interface Props {
  data: WeatherCaptionData;
  /** Lets snow fall. */
  isAnimated?: boolean;
  /** Shows a spinner in place of the text. */
  isLoading?: boolean;
  size?: CaptionSize;
}

/** The temperature under the sky of that hour. */
export const WeatherCaption = memo(function WeatherCaption({
  data,
  isAnimated = true,
  isLoading = false,
  size = 'medium',
}: Props) {
  const { text, textColor = colors.WHITE, cloudCover = 0, effect, wkCondition } = data;
  // Worked out again only for another data object, so a change made inside the same object would
  // not show. It also keeps an unknown condition from being logged again at each render with the
  // same data.
  const { sky, icon } = useMemo(() => getLooks(data), [data]);
  // Either one is enough: the effect brings snow to a clear sky, and a snowing condition needs no
  // effect.
  const isSnowing = effect === 'snow' || isSnowingCondition(wkCondition);
  const isSmall = size === 'small';
  const side = isSmall ? 14 : 22;
  return (
    <View style={[styles.tile, isSmall ? styles.small : styles.medium]}>
      <LinearGradient colors={sky} style={StyleSheet.absoluteFill} />
      {cloudCover > 0 && (
        <Image
          source={cloudCoverImage}
          resizeMode="stretch"
          style={[styles.layer, { opacity: cloudCover }]}
        />
      )}
      {isSnowing && <Snow isFalling={isAnimated} />}
      <BrivetVectorDrawable
        resourceName={icon}
        style={{ width: side, height: side, tintColor: icon === 'ic_sun' ? '#FFC107' : textColor }}
      />
      <BrivetText
        variant="chatMessage"
        weight={700}
        {...(isSmall && { fontSize: 12, lineHeight: 16 })}
        style={{ color: textColor }}
      >
        {isLoading ? <ActivityIndicator size="small" color={colors.WHITE80} style={styles.spinner} /> : text}
      </BrivetText>
    </View>
  );
});

function getLooks(data: WeatherCaptionData) {
  // Two colours are the least a gradient needs. With none or one the sky comes from the weather
  // instead; with three all three are kept.
  const [first, second, ...more] = data.backgroundColors ?? [];
  const sky = first && second ? ([first, second, ...more] as const) : getWeatherGradient(data);
  // A condition that the table doesn't know has no icon, and a cloud stands in for it.
  return { sky, icon: getWeatherIcon(data)?.icon ?? 'ic_cloud' };
}

/** Two pictures in turn, as a flip-book has it. */
function Snow({ isFalling }: { isFalling: boolean }) {
  const frame = useSharedValue(0);
  useEffect(() => {
    if (!isFalling) return;
    // Runs from 0 to 1 and back without end, half a second each way. The pictures change places as
    // it passes 0.5, so each stays for about 500 ms.
    frame.value = withRepeat(withTiming(1, { duration: 500 }), -1, true);
    // An endless animation has to be stopped by hand, both when the snow is halted and when the
    // tile goes away.
    return () => cancelAnimation(frame);
  }, [isFalling, frame]);
  return (
    <>
      <SnowFrame source={snowFrameA} frame={frame} isSecond={false} />
      <SnowFrame source={snowFrameB} frame={frame} isSecond />
    </>
  );
}

function SnowFrame({
  source,
  frame,
  isSecond,
}: {
  source: number;
  frame: SharedValue<number>;
  isSecond: boolean;
}) {
  // The comparison with 0.5 is made first, then its result is held against isSecond. At 0.7 it is
  // true, so the second picture has opacity 1 and the first 0; at 0.2 it is the other way round.
  const visibility = useAnimatedStyle(() => ({ opacity: frame.value >= 0.5 === isSecond ? 1 : 0 }));
  return <Animated.Image source={source} resizeMode="stretch" style={[styles.layer, visibility]} />;
}

const styles = StyleSheet.create({
  tile: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  small: { borderRadius: 14, paddingHorizontal: 8, paddingVertical: 5, gap: 4 },
  medium: { borderRadius: 20, paddingHorizontal: 12, paddingVertical: 6.5, gap: 8 },
  layer: { position: 'absolute', inset: 0, width: '100%', height: '100%' },
  spinner: { marginTop: -2 },
});
