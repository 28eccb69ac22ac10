import { type RefObject, useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';
import { focusField } from '../../native/keyboard';

const SLIDE_MS = 500;

/** Puts the cursor into the field of the page that slides in, once it is there. */
export function useFocusOnPage<Page extends string>(
  page: Page,
  fields: Record<Page, RefObject<TextInput | null>>,
) {
  const latest = useRef(fields);
  useEffect(() => {
    const timer = setTimeout(() => focusField(latest.current[page].current), SLIDE_MS);
    return () => clearTimeout(timer);
  }, [page]);
}
