import ActionSheet from '@expo/react-native-action-sheet/lib/module/ActionSheet';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { leadScreenReaderToWhatIsOpen } from '../../native/screenReader';
import { TouchGate } from '../../native/TouchGate';
import { library, useOpenActionSheet } from './useActionSheet';

/** Shows the action sheets over all that it holds. */
export const ActionSheetHost = ({ children }: { children: ReactNode }) => (
  <ActionSheet ref={library}>
    <Beneath>{children}</Beneath>
  </ActionSheet>
);

/** Out of reach while an action sheet is open. */
function Beneath({ children }: { children: ReactNode }) {
  const open = useOpenActionSheet();
  useEffect(() => {
    if (!open) return;
    leadScreenReaderToWhatIsOpen();
    return open.goBack;
  }, [open]);
  return (
    <TouchGate open={!open} style={styles.fill}>
      {children}
    </TouchGate>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
