/**
 * Keeps keys and screen readers from pages that are scrolled out of view, as phones do by themselves. The focus moves
 * on with the pages.
 */
export function closeHiddenPages(scroller: HTMLElement) {
  let hasLeftFocus = false;
  const pages = new IntersectionObserver(
    (changes) => {
      let shown: HTMLElement | undefined;
      for (const { target, intersectionRatio } of changes) {
        const page = target as HTMLElement;
        page.inert = intersectionRatio < 0.5;
        if (!page.inert) shown = page;
        else hasLeftFocus ||= page.contains(document.activeElement);
      }
      if (!hasLeftFocus || !shown) return;
      hasLeftFocus = false;
      const { activeElement } = document;
      if (activeElement !== document.body && !activeElement?.closest('[inert]')) return;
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
