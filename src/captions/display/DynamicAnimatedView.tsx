import type { ComponentProps } from 'react';
import { Text, View } from 'react-native';
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';

// Spread before the caller's own, so that one given as undefined switches that animation off.
const presets = { entering: FadeIn, exiting: FadeOut, layout: LinearTransition };

type DynamicProps<Component extends typeof Animated.View | typeof Animated.Text> =
  ComponentProps<Component> & { isAnimated: boolean };

/** A view that fades in and out and glides to its new place, or a plain one. */
export function DynamicAnimatedView({ isAnimated, ...props }: DynamicProps<typeof Animated.View>) {
  if (isAnimated) return <Animated.View {...presets} {...props} />;
  const { entering, exiting, layout, ...view } = props;
  return <View {...(view as ComponentProps<typeof View>)} />;
}

/** The same for a text. */
export function DynamicAnimatedText({ isAnimated, ...props }: DynamicProps<typeof Animated.Text>) {
  if (isAnimated) return <Animated.Text {...presets} {...props} />;
  const { entering, exiting, layout, ...text } = props;
  return <Text {...(text as ComponentProps<typeof Text>)} />;
}
