import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { CatchUpOverlayContainer } from '../catchup/CatchUpOverlayContainer';
import { useFriendFilterOpen } from '../history/useFriendFilterOpen';
import { useHistorySelector } from '../moments/store/HistoryProvider';
import { TouchGate } from '../native/TouchGate';
import { isWidgetTapTaken } from '../ui/sheets/openSheets';
import { CatchUpOverlay } from './later/lazyParts';

/** The new photos above the home screen, unless something open takes the tap that asks for them. */
export function CatchUp() {
  const [isFriendFilterOpen] = useFriendFilterOpen();
  const navigation = useNavigation();
  return (
    <CatchUpOverlayContainer
      Overlay={CatchUpOverlay}
      isTapTaken={() => isFriendFilterOpen || !navigation.isFocused() || isWidgetTapTaken()}
    />
  );
}

/** What they lie over, out of reach until they are gone. */
export function BeneathCatchUp({ children }: { children: ReactNode }) {
  const isCovered = useHistorySelector(
    ({ catchUp: { phase } }) => phase.status === 'ready' && phase.resolution.shouldOpenCatchUp,
  );
  return (
    <TouchGate open={!isCovered} style={styles.fill}>
      {children}
    </TouchGate>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
