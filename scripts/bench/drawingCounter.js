// Runs in the page before its first script: React looks for its developers' tools once, as it loads.

const COMPONENT_TAGS = [0, 1, 11, 15]; // functions, classes, and those that forward a ref or are remembered
const PERFORMED_WORK = 1;

const counter = { commitTimes: [], drawn: {}, lastCommitAt: 0 };
window.drawingCounter = counter;

/** `cause` is the uppermost component that was drawn: those below it were drawn with it. */
function count({ tag, type, flags, child, alternate }, cause) {
  const isComponent = COMPONENT_TAGS.includes(tag);
  const isDrawn = isComponent && flags & PERFORMED_WORK;
  const name = isDrawn ? (cause ?? (type.displayName || type.name || type.render?.name || '?')) : undefined;
  if (isDrawn) counter.drawn[name] = (counter.drawn[name] ?? 0) + 1;
  // React copies the children of all that it visits. Where they are still the same, nothing was drawn below.
  if (child === alternate?.child) return;
  for (let next = child; next; next = next.sibling) count(next, isComponent ? name : cause);
}

window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
  supportsFiber: true,
  renderers: new Map(),
  inject: () => 1,
  onCommitFiberUnmount() {},
  onCommitFiberRoot(_renderer, { current }) {
    counter.lastCommitAt = performance.now();
    counter.commitTimes.push(counter.lastCommitAt);
    count(current);
  },
};
