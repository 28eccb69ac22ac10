import { useFocusEffect } from '@react-navigation/native';
import { atom, useSetAtom, useStore } from 'jotai';
import { useCallback } from 'react';
import { onOpenedFromWidget } from '../native/widgetEvents';
import { closeOverlays } from '../ui/closeOverlays';

const suspendedAtom = atom(false);

/** Sets whether widget launches are ignored, as they are while a menu or dialog is open. */
export const useDisableOpenFromWidget = () => useSetAtom(suspendedAtom);

/** Runs `callback` when the app is opened from its widget while the calling screen is focused. */
export function useOpenedFromWidgetFocusEffect(callback: () => void) {
  const { get } = useStore();
  useFocusEffect(
    useCallback(
      () =>
        onOpenedFromWidget(() => {
          if (get(suspendedAtom)) return;
          closeOverlays();
          callback();
        }),
      [get, callback],
    ),
  );
}
