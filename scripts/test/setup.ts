import 'fake-indexeddb/auto';
import './pictures';

// Many tests wait for a server that is out of order.
jest.mock('../../src/core/serverNeeds', () => ({ SERVER_NEEDS: 300 }));

class NoObserver {
  observe() {}
  unobserve() {}
  disconnect() {}
}

window.ResizeObserver ??= NoObserver;
window.IntersectionObserver ??= NoObserver as unknown as typeof IntersectionObserver;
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

// A page in a test never scrolls.
for (const [name, same] of [
  ['pageX', 'clientX'],
  ['pageY', 'clientY'],
] as const) {
  Object.defineProperty(MouseEvent.prototype, name, {
    get(this: MouseEvent) {
      return this[same];
    },
  });
}

// jsdom knows the element but not how to open it.
HTMLDialogElement.prototype.showModal ??= function showModal(this: HTMLDialogElement) {
  this.open = true;
};
HTMLDialogElement.prototype.close ??= function close(this: HTMLDialogElement) {
  this.open = false;
};

// A page in a test has no sizes to draw; pictures are made on an `OffscreenCanvas`.
HTMLCanvasElement.prototype.getContext = () => null;

// Remote values that were fetched a moment ago are not fetched again: a test without a backend
// starts on the built-in ones, quietly.
localStorage.setItem('brivet.remoteConfig', JSON.stringify({ fetchedAt: Date.now() }));
