/*
 * Ties the e-mail sheet to two shared atoms, so other code can open it without holding a reference
 * to it. The modal and the form inside read the same `dismissable` value, and both close by
 * writing false to the open atom.
 */
import { useAtom, useAtomValue } from 'jotai';
import { StyleSheet } from 'react-native';
import { DynamicBottomSheetModal } from '../ui/sheets/DynamicBottomSheetModal';
import { AddEmailSheet } from './AddEmailSheet';
import { addEmailSheetDismissableAtom, addEmailSheetOpenAtom } from './addEmailSheetAtoms';

/** Asks for an e-mail address over whatever shows, once something sets the atom that opens it. */
export function AddEmailSheetContainer() {
  const [isOpen, setOpen] = useAtom(addEmailSheetOpenAtom);
  const dismissable = useAtomValue(addEmailSheetDismissableAtom);
  return (
    <DynamicBottomSheetModal
      visible={isOpen}
      dismissable={dismissable}
      fullScreen
      contentContainerStyle={styles.content}
      onClose={() => setOpen(false)}
      onOpen={() => setOpen(true)}
    >
      <AddEmailSheet dismissable={dismissable} dismissBottomSheet={() => setOpen(false)} />
    </DynamicBottomSheetModal>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
