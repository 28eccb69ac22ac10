/**
 * Keeps keys and screen readers from pages that are scrolled out of view, as phones do by themselves. The focus moves
 * on with the pages.
 */
export function closeHiddenPages(scroller: HTMLElement) {
  let isStart = true;
  const pages = new IntersectionObserver(
    (changes) => {
      let shown: HTMLElement | undefined;
      for (const { target, intersectionRatio } of changes) {
        const page = target as HTMLElement;
        page.inert = intersectionRatio < 0.5;
        if (!page.inert) shown = page;
      }
      // Until somebody turns a page, the keys belong to the whole app.
      if (shown && !isStart && isFocusNowhere()) focus(findInnermost(shown));
      isStart = false;
    },
    { root: scroller, threshold: 0.5 },
  );
  const content = scroller.firstElementChild;
  const watch = () => {
    for (const page of content?.children ?? []) pages.observe(page);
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
