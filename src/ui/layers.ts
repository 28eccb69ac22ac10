import { atom, getDefaultStore, useAtomValue } from 'jotai';
import { useLayoutEffect, useState } from 'react';
import { holdPresses } from './presses/presses';

/** What lies over the pages, from the lowest to the uppermost. */
const layersAtom = atom<readonly symbol[]>([]);
const store = getDefaultStore();

/** Puts a layer over the pages and the layers that are there, and tells whether people reach it. */
export function useLayer(isOpen: boolean): boolean {
  const [layer] = useState(() => Symbol());
  useLayoutEffect(() => {
    if (!isOpen) return;
    holdPresses();
    store.set(layersAtom, (layers) => [...layers, layer]);
    return () => {
      holdPresses();
      store.set(layersAtom, (layers) => layers.filter((other) => other !== layer));
    };
  }, [isOpen, layer]);
  const layers = useAtomValue(layersAtom, { store });
  return isOpen && (layers.at(-1) === layer || !layers.includes(layer));
}

const isAnyOpenAtom = atom((get) => get(layersAtom).length > 0);
export const useIsAnyLayerOpen = () => useAtomValue(isAnyOpenAtom, { store });
