import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useActiveTabIndex } from '../../navigation/HomeTabsChrome';
import { HEADER_HEIGHT } from '../../ui/useDimensions';

/** The header of one tab. The three lie above each other, so only that of the open tab takes touches. */
export function TabHeaderRow({ tab, children }: { tab: number; children: ReactNode }) {
  const pointerEvents = useActiveTabIndex() === tab ? 'box-none' : 'none';
  return <View style={[styles.row, { pointerEvents }]}>{children}</View>;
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
