import { type ActionSheetProps, useActionSheet as useLibrary } from '@expo/react-native-action-sheet';
import { useMemo } from 'react';
import { holdPresses } from '../presses/presses';

const ENTRANCE = 225;

/** The action sheet, which comes up under a finger and goes away under it, as everything else does. */
export function useActionSheet(): ActionSheetProps {
  const { showActionSheetWithOptions: show } = useLibrary();
  return useMemo(
    () => ({
      showActionSheetWithOptions(options, onChoice) {
        holdPresses(ENTRANCE);
        show(options, (index) => {
          holdPresses();
          return onChoice(index);
        });
      },
    }),
    [show],
  );
}
