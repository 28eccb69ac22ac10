import { atom, getDefaultStore, useAtomValue } from 'jotai';
import type { ReactNode } from 'react';

const isFirstScreenThereAtom = atom(false);

export const endFirstScreen = () => getDefaultStore().set(isFirstScreenThereAtom, true);

/** What nobody sees at the start: it is drawn once the first screen is there, and at once ever after. */
export const AfterFirstScreen = ({ children }: { children: ReactNode }) =>
  useAtomValue(isFirstScreenThereAtom) && children;
