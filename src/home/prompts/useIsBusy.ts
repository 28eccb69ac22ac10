import { useCallback, useEffect, useRef } from 'react';
import { AppState } from 'react-native';
import { getFocusedField } from '../../native/keyboard';
import { wasLedAway } from '../../native/ownScreens';
import { useGetCurrentScreen } from '../../navigation/ScreenProvider';
import { useIsAnyLayerOpen } from '../../ui/layers';
import { getLastPress } from '../../ui/presses/presses';
import { useIsAnySheetOpen } from '../../ui/sheets/openSheets';
import { useOpenActionSheet } from '../../ui/sheets/useActionSheet';
import { isAnyModalOpen } from '../../ui/windows';

/**
 * Tells whether somebody has begun to do something since they came to the app. What opens by itself then would
 * take the tap that was meant for the page below, or cover what they are about to send.
 */
export function useIsBusy() {
  const getCurrentScreen = useGetCurrentScreen();
  const isAnythingOpen = useRef(false);
  isAnythingOpen.current = [useIsAnySheetOpen(), useIsAnyLayerOpen(), useOpenActionSheet()].some(Boolean);

  const cameAt = useRef(0);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active' && !wasLedAway()) cameAt.current = performance.now();
    });
    return () => subscription.remove();
  }, []);

  return useCallback(
    () =>
      getLastPress() > cameAt.current ||
      isAnythingOpen.current ||
      isAnyModalOpen() ||
      getCurrentScreen() === 'capture' ||
      getFocusedField() !== null,
    [getCurrentScreen],
  );
}
