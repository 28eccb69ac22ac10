/**
 * Keeps keys and screen readers from pages that are scrolled out of view, as phones do by themselves. The focus moves
 * on with the pages.
 */
export function closeHiddenPages(scroller: HTMLElement) {
  const content = scroller.firstElementChild;
  const listPages = () => [...(content?.children ?? [])] as HTMLElement[];
  let first: HTMLElement | undefined;
  let hasTurned = false;
  const observer = new IntersectionObserver(
    (changes) => {
      for (const { target, intersectionRatio } of changes) {
        (target as HTMLElement).inert = intersectionRatio < 0.5;
      }
      const page = listPages().find(({ inert }) => !inert);
      if (!page) return;
      // Until somebody turns a page, the keys belong to the whole app.
      first ??= page;
      hasTurned ||= page !== first;
      if (hasTurned && isFocusNowhere()) focus(findInnermost(page));
    },
    { root: scroller, threshold: 0.5 },
  );
  const watch = () => {
    for (const page of listPages()) observer.observe(page);
  };
  watch();
  if (content) new MutationObserver(watch).observe(content, { childList: true });
}

function isFocusNowhere() {
  const { activeElement } = document;
  return activeElement === document.body || Boolean(activeElement?.closest('[inert]'));
}

/** Keys scroll what lies around the focus, and a page can hold pages of its own. */
function findInnermost(page: HTMLElement) {
  const inner = page.querySelectorAll<HTMLElement>('[data-snap] > * > :not(:empty)');
  return [...inner].findLast((one) => !one.closest('[inert]')) ?? page;
}

function focus(page: HTMLElement) {
  page.tabIndex = -1;
  page.focus({ preventScroll: true });
}
