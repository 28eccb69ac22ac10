import { atom, useAtom } from 'jotai';
import { useCallback } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { useKeyboardMovement } from '../../native/keyboard';
import { Overlay } from '../Overlay';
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

/** Opens the app's one dialog; whatever it showed before is replaced. */
export function useDialog() {
  const [dialogProps, setDialogProps] = useAtom(dialogAtom);
  const openDialog = useCallback(
    (props: Omit<DialogProps, 'open'>) => setDialogProps({ open: true, ...props }),
    [setDialogProps],
  );
  const { onClose } = dialogProps;
  const closeDialog = useCallback(() => {
    setDialogProps(getInitialDialogProps());
    onClose?.();
  }, [setDialogProps, onClose]);
  return { dialogProps, openDialog, closeDialog };
}

/** The host of the dialog, mounted once. */
export function Dialog() {
  const { dialogProps, closeDialog } = useDialog();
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
