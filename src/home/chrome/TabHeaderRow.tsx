import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { TouchGate } from '../../native/TouchGate';
import { useActiveTabIndex } from '../../navigation/HomeTabsChrome';
import { HEADER_HEIGHT } from '../../ui/useDimensions';

/** The header of one tab. The three lie above each other, so only that of the open tab takes touches. */
export function TabHeaderRow({ tab, children }: { tab: number; children: ReactNode }) {
  return (
    <TouchGate open={useActiveTabIndex() === tab} style={styles.row}>
      {children}
    </TouchGate>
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
