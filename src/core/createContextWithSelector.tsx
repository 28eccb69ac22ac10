// biome-ignore-all lint/correctness/noComponentHookFactories: called once for each context, while its module loads.

import {
  createContext,
  type ReactNode,
  useContext,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react';

interface Store<T> {
  value: T;
  getValue: () => T;
  subscribe: (listener: () => void) => () => void;
  notify: () => void;
}

function createStore<T>(value: T): Store<T> {
  const listeners = new Set<() => void>();
  const store: Store<T> = {
    value,
    getValue: () => store.value,
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    notify() {
      for (const listener of listeners) listener();
    },
  };
  return store;
}

/**
 * A context whose readers select a part of the value and draw again only when that part changes.
 * A selector must give the identical result for an unchanged value: no new object on each call.
 */
export function createContextWithSelector<T>(defaultValue: T) {
  const context = createContext<Store<T>>(createStore(defaultValue));

  function Provider({ value, children }: { value: T; children?: ReactNode }) {
    const [store] = useState(() => createStore(value));
    useLayoutEffect(() => {
      if (Object.is(store.value, value)) return;
      store.value = value;
      store.notify();
    });
    return <context.Provider value={store}>{children}</context.Provider>;
  }

  function useContextSelector<Selected>(selector: (value: T) => Selected): Selected {
    const store = useContext(context);
    const select = () => selector(store.value);
    return useSyncExternalStore(store.subscribe, select, select);
  }

  const useContextValue = () => useContextSelector((value) => value);

  /** For callbacks: the value as it is when they run. Nothing draws again for it. */
  const useContextGetter = () => useContext(context).getValue;

  return { context, Provider, useContextSelector, useContextValue, useContextGetter };
}
