import { useCallback, useRef, useState } from 'react';
import { t } from '../../i18n/t';
import { useDialog } from '../../ui/dialog/Dialog';
import { MOST_PHOTOS } from './pickingLimits';

/** The picked photos by address, in the order in which they were picked. */
export function useSelection(initial: readonly string[]) {
  const [selected, setSelected] = useState(initial);
  const { openDialog } = useDialog();
  const latest = useRef(selected);
  latest.current = selected;

  const isSelected = useCallback((uri: string) => latest.current.includes(uri), []);
  /** Picks a photo, or puts it back. It stays the same function, so that one tap draws one photo again. */
  const toggle = useCallback(
    (uri: string) => {
      if (isSelected(uri)) setSelected((current) => current.filter((other) => other !== uri));
      else if (latest.current.length < MOST_PHOTOS) setSelected((current) => [...current, uri]);
      else {
        openDialog({
          title: t('photo_limit_reached'),
          message: t('photo_limit_reached_message'),
          buttons: [{ text: t('ok') }],
        });
      }
    },
    [isSelected, openDialog],
  );
  return { selected, isSelected, toggle, clear: () => setSelected([]) };
}
