import type { ActionSheetProps } from '@expo/react-native-action-sheet';
import type ActionSheet from '@expo/react-native-action-sheet/lib/module/ActionSheet';
import { atom, getDefaultStore, useAtomValue } from 'jotai';
import { createRef } from 'react';
import { noteFocus } from '../../native/screenReader';
import { holdPresses } from '../presses/presses';

const ENTRANCE = 225;

interface OpenActionSheet {
  /** The way back to what had the focus before. */
  goBack: () => void;
  /** Whatever was chosen, it counts as "Cancel". */
  isCancelled: boolean;
}

const openActionSheetAtom = atom<OpenActionSheet | null>(null);
const store = getDefaultStore();
export const useOpenActionSheet = () => useAtomValue(openActionSheetAtom, { store });

/** The component itself: what the package offers in its place opens sheets, but closes none. */
export const library = createRef<ActionSheet>();

const actionSheet: ActionSheetProps = {
  showActionSheetWithOptions(options, onChoice) {
    holdPresses(ENTRANCE);
    const open = { goBack: noteFocus(), isCancelled: false };
    store.set(openActionSheetAtom, open);
    library.current?.showActionSheetWithOptions(options, (index) => {
      holdPresses();
      store.set(openActionSheetAtom, null);
      return onChoice(open.isCancelled ? options.cancelButtonIndex : index);
    });
  },
};

/** The action sheet, which comes up under a finger and goes away under it, as everything else does. */
export const useActionSheet = () => actionSheet;

/** Does what the back key does, and also takes back a choice with which the sheet is just going away. */
export function cancelActionSheet() {
  const open = store.get(openActionSheetAtom);
  if (!open) return;
  open.isCancelled = true;
  close(open);
}

function close(open: OpenActionSheet) {
  if (store.get(openActionSheetAtom) !== open || library.current?._selectCancelButton()) return;
  // The library closes nothing that still moves.
  setTimeout(close, ENTRANCE, open);
}
