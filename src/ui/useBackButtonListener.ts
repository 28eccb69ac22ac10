import { useEffect } from 'react';
import { addBackKeyListener } from '../native/backKey';

/** The newest listener is asked first; one that returns true ends the press there. */
export function useBackButtonListener(handler: () => boolean, disabled = false) {
  useEffect(() => (disabled ? undefined : addBackKeyListener(handler)), [handler, disabled]);
}
