import { atom, useAtom } from 'jotai';
import { useCallback } from 'react';
import { useDisableOpenFromWidget } from '../navigation/openedFromWidget';

const isOpenAtom = atom(false);

/** Whether the list is open that narrows the history to one friend. */
export function useFriendFilterOpen() {
  const [isOpen, setOpen] = useAtom(isOpenAtom);
  const disableOpenFromWidget = useDisableOpenFromWidget();
  const change = useCallback(
    (open: boolean) => {
      setOpen(open);
      disableOpenFromWidget(open);
    },
    [setOpen, disableOpenFromWidget],
  );
  return [isOpen, change] as const;
}
