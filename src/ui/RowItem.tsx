import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { SubjectContext } from './subject';

interface Props {
  content: ReactNode;
  buttons: ReactNode;
  /** Whom the buttons are about. */
  subject?: string;
  /** Fades the row in and out as it joins and leaves a list. */
  withAnimatedView?: boolean;
}

/** A row of a list: content on the left, its buttons on the right. */
export function RowItem({ content, buttons, subject, withAnimatedView = false }: Props) {
  const row = (
    <>
      <View style={styles.content}>{content}</View>
      <View style={styles.buttons}>
        <SubjectContext.Provider value={subject}>{buttons}</SubjectContext.Provider>
      </View>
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
    minHeight: 84,
    // Parts the rows that large letters make higher.
    paddingVertical: 6,
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
  },
  content: { flexDirection: 'row', alignItems: 'center', flex: 1, width: '100%' },
  buttons: { flexDirection: 'row', gap: 8 },
});
