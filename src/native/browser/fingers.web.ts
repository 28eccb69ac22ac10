/**
 * Tells whether fingers lie on an element, from the first touch to the last release. A touch ends at the
 * view where it began, and is never heard of further up when that view has been replaced meanwhile.
 */
export function followFingers(element: HTMLElement, onChange: (held: boolean) => void) {
  const update = ({ touches }: TouchEvent) => onChange(touches.length > 0);
  element.addEventListener(
    'touchstart',
    ({ target }) => {
      onChange(true);
      for (const end of ['touchend', 'touchcancel']) target?.addEventListener(end, update as EventListener);
    },
    { passive: true },
  );
}
