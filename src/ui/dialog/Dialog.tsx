import { atom, useAtomValue, useStore } from 'jotai';
import { createContext, useContext, useMemo } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { getCurrentUser } from '../../native/auth';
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

/** Whom the dialogs below it are for; without one, for whoever holds the phone. */
export const DialogReaderContext = createContext<string | undefined>(undefined);

/** Opens the app's one dialog; whatever it showed before is replaced. Who asks isn't drawn again with it. */
export function useDialog() {
  const store = useStore();
  const reader = useContext(DialogReaderContext);
  return useMemo(
    () => ({
      /** What fails for somebody who has signed out meanwhile is kept from the next user, unless it says otherwise. */
      openDialog({
        outlivesSignOut = false,
        ...props
      }: Omit<DialogProps, 'open'> & { outlivesSignOut?: boolean }) {
        const isForReader = reader === undefined || reader === getCurrentUser()?.uid;
        if (!isForReader && !outlivesSignOut) return;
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
    [store, reader],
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
    <Overlay animationType="none" onClose={closeDialog} isNotice={dialogProps.buttons.length === 1}>
      <DialogPanel {...dialogProps} close={closeDialog} keyboardHeight={keyboardHeight} />
    </Overlay>
  );
}
