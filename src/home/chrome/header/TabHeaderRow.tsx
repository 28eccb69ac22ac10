import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { HEADER_HEIGHT } from '../../../ui/useDimensions';
import { TabTouchGate } from '../TabTouchGate';

/** The header of one tab. The three lie above each other, so only that of the open tab takes touches. */
export function TabHeaderRow({ tab, children }: { tab: number; children: ReactNode }) {
  return (
    <TabTouchGate tab={tab} style={styles.row}>
      {children}
    </TabTouchGate>
  );
}

const styles = StyleSheet.create({
  row: {
    height: HEADER_HEIGHT,
    paddingHorizontal: 25,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
