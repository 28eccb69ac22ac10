/*
 * Puts a small dimmed title above a wrapping row of whatever children it is given.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BrivetText } from '../../ui/text/BrivetText';

export function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <BrivetText variant="caption1" weight={600} color="WHITE50">
        {title}
      </BrivetText>
      <View style={styles.items}>{children}</View>
    </View>
  );
}

/**
 * With flexWrap, children that don't fit go on to a next line; the gap of 12 applies between lines
 * too.
 */
const styles = StyleSheet.create({
  section: { gap: 12 },
  items: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
});
