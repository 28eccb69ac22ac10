/**
 * Draws a toast as a page element, one at a time: a new text removes the one before it, and a
 * timer takes each away after these milliseconds.
 */
const DURATION = { short: 2000, long: 3500 };

let toast: HTMLElement | undefined;

export function showToast(text: string, duration: keyof typeof DURATION = 'short') {
  toast?.remove();
  const shown = document.createElement('div');
  toast = shown;
  shown.textContent = text;
  shown.setAttribute('role', 'status');
  Object.assign(shown.style, {
    position: 'fixed',
    inset: 'auto 24px 88px',
    margin: '0 auto',
    width: 'fit-content',
    boxSizing: 'border-box',
    maxWidth: 'calc(100% - 48px)',
    padding: '12px 20px',
    border: 'none',
    borderRadius: '24px',
    background: '#2c2c2e',
    color: 'white',
    font: '15px/20px ProximaSoftMedium, system-ui, sans-serif',
    textAlign: 'center',
    pointerEvents: 'none',
  } satisfies Partial<CSSStyleDeclaration>);
  document.body.append(shown);
  // As a popover it lies above dialogs and sheets, whatever their order in the page.
  shown.popover = 'manual';
  // A browser without popovers skips this call and shows a plain fixed box.
  shown.showPopover?.();
  shown.animate?.([{ opacity: 0, transform: 'translateY(8px)' }, { opacity: 1 }], 150);
  // The timer holds its own element, so an earlier toast's timer cannot remove a later one.
  setTimeout(() => shown.remove(), DURATION[duration]);
}
