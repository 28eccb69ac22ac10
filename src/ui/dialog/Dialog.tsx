import { atom, useAtomValue, useStore } from 'jotai';
import { useMemo } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { useKeyboardMovement } from '../../native/keyboard';
import { Overlay } from '../Overlay';
import { holdPresses } from '../presses/presses';
import { DialogPanel } from './DialogPanel';
import type { DialogProps } from './dialogTypes';

export const getInitialDialogProps = (): DialogProps => ({
  open: false,
  title: '',
  message: '',
  buttons: [],
  verticalButtons: false,
  backgroundTapDoesntDismissDialog: false,
});

const dialogAtom = atom(getInitialDialogProps());

/** Opens the app's one dialog; whatever it showed before is replaced. Who asks isn't drawn again with it. */
export function useDialog() {
  const store = useStore();
  return useMemo(
    () => ({
      openDialog(props: Omit<DialogProps, 'open'>) {
        store.set(dialogAtom, { open: true, ...props });
        // It may take the place of another one.
        holdPresses();
      },
      closeDialog() {
        const { onClose } = store.get(dialogAtom);
        store.set(dialogAtom, getInitialDialogProps());
        onClose?.();
      },
    }),
    [store],
  );
}

/** The host of the dialog, mounted once. */
export function Dialog() {
  const dialogProps = useAtomValue(dialogAtom);
  const { closeDialog } = useDialog();
  const keyboardHeight = useSharedValue(0);
  // Followed while closed as well: the keyboard may already be up when a dialog opens.
  useKeyboardMovement(
    {
      onMove: ({ height }) => {
        'worklet';
        keyboardHeight.value = height;
      },
      onEnd: ({ height }) => {
        'worklet';
        keyboardHeight.value = height;
      },
    },
    [],
  );
  if (!dialogProps.open) return null;
  return (
    // The panel fades in by itself: a hidden field couldn't take the cursor.
    <Overlay animationType="none" onClose={closeDialog}>
      <DialogPanel {...dialogProps} close={closeDialog} keyboardHeight={keyboardHeight} />
    </Overlay>
  );
}
