import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';

interface Props {
  content: ReactNode;
  buttons: ReactNode;
  /** Fades the row in and out as it joins and leaves a list. */
  withAnimatedView?: boolean;
}

/** A row of a list: content on the left, its buttons on the right. */
export function RowItem({ content, buttons, withAnimatedView = false }: Props) {
  const row = (
    <>
      <View style={styles.content}>{content}</View>
      <View style={styles.buttons}>{buttons}</View>
    </>
  );
  if (!withAnimatedView) return <View style={styles.container}>{row}</View>;
  return (
    <Animated.View entering={FadeIn.delay(100)} exiting={FadeOut} style={styles.container}>
      {row}
    </Animated.View>
  );
}

export const styles = StyleSheet.create({
  container: {
    height: 84,
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
  },
  content: { flexDirection: 'row', alignItems: 'center', flex: 1, width: '100%' },
  buttons: { flexDirection: 'row', gap: 8 },
});
