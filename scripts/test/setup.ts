import 'fake-indexeddb/auto';

class NoResizeObserver implements ResizeObserver {
  observe() {}
  unobserve() {}
  disconnect() {}
}

window.ResizeObserver ??= NoResizeObserver;
window.matchMedia ??= (query: string) =>
  ({
    matches: false,
    media: query,
    onchange: null,
    addListener() {},
    removeListener() {},
    addEventListener() {},
    removeEventListener() {},
    dispatchEvent: () => false,
  }) satisfies MediaQueryList;

// Remote values that were fetched a moment ago are not fetched again: a test without a backend
// starts on the built-in ones, quietly.
localStorage.setItem('brivet.remoteConfig', JSON.stringify({ fetchedAt: Date.now() }));
