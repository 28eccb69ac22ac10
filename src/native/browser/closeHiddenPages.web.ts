/**
 * Keeps keys and screen readers from pages that are scrolled out of view, as phones do by themselves. The focus moves
 * on with the pages.
 */
export function closeHiddenPages(scroller: HTMLElement) {
  let isFocusLost = false;
  const pages = new IntersectionObserver(
    (changes) => {
      for (const { target, intersectionRatio } of changes) {
        const page = target as HTMLElement;
        const isHidden = intersectionRatio < 0.5;
        isFocusLost ||= isHidden && page.contains(document.activeElement);
        page.inert = isHidden;
      }
      const shown = changes.find(({ intersectionRatio }) => intersectionRatio >= 0.5)?.target as HTMLElement;
      if (!isFocusLost || !shown) return;
      isFocusLost = false;
      shown.tabIndex = -1;
      shown.focus({ preventScroll: true });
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
