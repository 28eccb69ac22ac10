import {
  createContext,
  type ReactNode,
  type RefObject,
  useContext,
  useEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import { StyleSheet, type View } from 'react-native';
import { createZoomRegistry, type ZoomRegistry, type ZoomRole } from './zoomRegistry';

export const ZoomTransitionContext = createContext<ZoomRegistry | null>(null);

/** Lets pictures fly between the screens within. */
export function ZoomTransitionProvider({ children }: { children: ReactNode }) {
  const [registry] = useState(createZoomRegistry);
  return <ZoomTransitionContext.Provider value={registry}>{children}</ZoomTransitionContext.Provider>;
}

const nothing = () => {};

/** Makes a moment's picture one that can fly. The view behind `ref` takes the style that comes back. */
export function useZoomView(role: ZoomRole, key: string, ref: RefObject<View | null>, borderRadius: number) {
  const registry = useContext(ZoomTransitionContext);
  useEffect(
    () => registry?.register(role, key, { view: ref, borderRadius }),
    [registry, role, key, ref, borderRadius],
  );
  const isHidden = () => registry?.isHidden(role, key) ?? false;
  const hidden = useSyncExternalStore(registry?.subscribe ?? (() => nothing), isHidden, isHidden);
  return { style: hidden ? styles.hidden : styles.shown };
}

const styles = StyleSheet.create({ hidden: { opacity: 0 }, shown: { opacity: 1 } });
