/**
 * Import it into tests that open a sheet or wait for a layout: the simulated page measures nothing, so
 * this gives every view a height and tells of it once.
 */
class FirstLayout implements ResizeObserver {
  constructor(private readonly report: ResizeObserverCallback) {}
  observe(target: Element) {
    setTimeout(() =>
      this.report([{ target, contentRect: target.getBoundingClientRect() } as ResizeObserverEntry], this),
    );
  }
  unobserve() {}
  disconnect() {}
}

window.ResizeObserver = FirstLayout;
Object.defineProperty(HTMLElement.prototype, 'offsetHeight', { value: 400 });
Object.defineProperty(document.documentElement, 'clientHeight', { value: 800 });
window.dispatchEvent(new Event('resize'));

export const safeAreaMetrics = {
  frame: { x: 0, y: 0, width: 400, height: 800 },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
};
