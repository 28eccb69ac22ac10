const { createContext, runInContext } = require('node:vm');
const { silent } = require('./silent');

// The numbers by which the packages know the two threads.
const APP = 1;
const ANIMATIONS = 2;

const thread = createContext({ __RUNTIME_KIND: ANIMATIONS, performance });
runInContext('var global = globalThis;', thread);
const globals = { [APP]: global, [ANIMATIONS]: thread };

/** Nothing crosses between the threads but copies: each knows how it comes out on either side. */
const copies = new WeakMap();
const unpack = (copy, on) => copies.get(copy)?.(on);
const unpackAll = (parts, on) =>
  Object.fromEntries(Object.entries(parts).map(([key, part]) => [key, unpack(part, on)]));

function pack(make, copy = { __serializableRef: true }) {
  copies.set(copy, make);
  return copy;
}
function once(make) {
  const made = {};
  return (on) => {
    made[on] ??= make(on);
    return made[on];
  };
}
const packValue = (value) => pack(() => value);
const packList = (parts, make) => pack((on) => make(parts.map((part) => unpack(part, on))));
const packObject = (parts) => pack((on) => unpackAll(parts, on));
/** Comes out as a function compiled from the worklet's own text. */
const packWorklet = (parts) => pack(once((on) => globals[on].__valueUnpacker(unpackAll(parts, on))));
/** Any other function can only be sent back to where it is from. */
function packFunction(call) {
  const make = once((on) => (on === APP ? call : pack(make, thread.__remoteFunctionUnpacker(call.name))));
  return pack(make);
}

/** By the names under which the packages ask for them. */
const packers = {
  Array: (parts) => packList(parts, (list) => list),
  Boolean: packValue,
  Initializer: packWorklet,
  LEGACY: (parts) => ('__workletHash' in parts ? packWorklet(parts) : packObject(parts)),
  NonWorkletFunction: packFunction,
  Null: () => packValue(null),
  Number: packValue,
  Object: packObject,
  RegExp: (pattern, flags) => packValue(new RegExp(pattern, flags)),
  Set: (parts) => packList(parts, (list) => new Set(list)),
  String: packValue,
  Undefined: () => packValue(undefined),
  Worklet: packWorklet,
};
const listPackers = (prefix) =>
  Object.fromEntries(Object.entries(packers).map(([name, pack]) => [`${prefix}${name}`, pack]));

const schedule = (run, delay = 0) =>
  void setTimeout(() => {
    try {
      run();
    } catch (error) {
      console.error(error);
    }
  }, delay);

const worklets = silent({
  loadUnpackers(...files) {
    // Each comes with its place and its source map.
    for (let index = 0; index < files.length; index += 3) runInContext(`(${files[index]}\n)()`, thread);
  },
  ...listPackers('createSerializable'),
  createShareable(_host, initial, _isAtOnce, decorate) {
    const shared = {};
    const unpackHere = (copy) => unpack(copy, ANIMATIONS);
    const make = (on) =>
      on === APP ? shared : thread.__shareableHostUnpacker(...[initial, decorate].map(unpackHere));
    return pack(once(make), shared);
  },
  runOnUISync: (worklet) => unpack(unpack(worklet, ANIMATIONS)(), APP),
  runOnRuntimeSyncWithId: (on, worklet) => unpack(unpack(worklet, on)(), APP),
  scheduleOnUI: (list) =>
    schedule(() => {
      for (const worklet of unpack(list, ANIMATIONS)) worklet();
      thread.__callMicrotasks();
    }),
  scheduleOnRuntimeWithId: (on, worklet) => schedule(() => unpack(worklet, on)()),
  scheduleOnRN: (call, values) => schedule(() => unpack(call, APP)(...(unpack(values, APP) ?? []))),
});

Object.assign(thread, {
  ...listPackers('_createSerializable'),
  __workletsModuleProxy: worklets,
  __nativeRequestAnimationFrame: (draw) => schedule(() => draw(performance.now()), 16),
  _getAnimationTimestamp: () => performance.now(),
  _maybeFlushUIUpdatesQueue() {},
  _updateProps() {},
});

/** What the app's own thread can ask of the other one. */
module.exports = worklets;
