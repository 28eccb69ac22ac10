import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GrowingView } from '../../native/GrowingView';
import { BrivetText } from '../../ui/text/BrivetText';

export const SectionHeader = ({ text }: { text: string }) => (
  <View style={styles.header}>
    <BrivetText weight={700} fontSize={20} lineHeight={24} accessibilityRole="header" style={styles.text}>
      {text}
    </BrivetText>
  </View>
);

/** Milliseconds until all that lay below a row has moved, the button of a long list last. */
export const ROW_MOVEMENT = 600;

/** People under a heading; it grows and shrinks with them. */
export const List = ({ headerText, children }: { headerText: string; children: ReactNode }) => (
  <GrowingView style={styles.list}>
    <SectionHeader text={headerText} />
    {children}
  </GrowingView>
);

const styles = StyleSheet.create({
  header: { width: '100%', paddingTop: 24, paddingBottom: 16 },
  text: { marginLeft: 1, letterSpacing: -0.1 },
  list: { overflow: 'hidden' },
});
