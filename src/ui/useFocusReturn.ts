import { useEffect, useState } from 'react';
import { noteFocus } from '../native/screenReader';

/** For what opens and takes the focus: gives it back when that closes. */
export function useFocusReturn() {
  const [goBack] = useState(noteFocus);
  useEffect(() => goBack, [goBack]);
}
