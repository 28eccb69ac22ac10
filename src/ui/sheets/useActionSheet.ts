import { type ActionSheetProps, useActionSheet as useLibrary } from '@expo/react-native-action-sheet';
import { atom, getDefaultStore, useAtomValue } from 'jotai';
import { useMemo } from 'react';
import { noteFocus } from '../../native/screenReader';
import { holdPresses } from '../presses/presses';

const ENTRANCE = 225;

/** The open action sheet, with the way back to what had the focus before. */
const openActionSheetAtom = atom<{ goBack: () => void } | null>(null);
const store = getDefaultStore();
export const useOpenActionSheet = () => useAtomValue(openActionSheetAtom, { store });

/** The action sheet, which comes up under a finger and goes away under it, as everything else does. */
export function useActionSheet(): ActionSheetProps {
  const { showActionSheetWithOptions: show } = useLibrary();
  return useMemo(
    () => ({
      showActionSheetWithOptions(options, onChoice) {
        holdPresses(ENTRANCE);
        store.set(openActionSheetAtom, { goBack: noteFocus() });
        show(options, (index) => {
          holdPresses();
          store.set(openActionSheetAtom, null);
          return onChoice(index);
        });
      },
    }),
    [show],
  );
}
