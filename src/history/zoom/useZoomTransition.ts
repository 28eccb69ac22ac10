import { useContext, useMemo } from 'react';
import { delay } from '../../core/async';
import { ZoomTransitionContext } from '../../moments/cell/ZoomTransitionProvider';
import type { ZoomEntry, ZoomPlace, ZoomRegistry, ZoomRole } from '../../moments/cell/zoomRegistry';
import { addBackKeyListener } from '../../native/backKey';
import { measureView } from '../../native/measureView';

/** How long the other screen may take to bring up the moment's picture. */
const LANDING_TIMEOUT = 600;
const TAKE_OFF_TIMEOUT = 80;

interface Flight {
  key: string;
  /** Of the picture. */
  uri: string;
  /** Goes to the other screen; runs once, as soon as the flying picture covers the one that it leaves. */
  onReady: () => void;
}

/** Flies a moment's picture from the grid into the pager and back. Where it can't fly, the screens change at once. */
export function useZoomTransition() {
  const registry = useContext(ZoomTransitionContext);
  return useMemo(
    () => ({
      isBusy: () => registry?.isBusy ?? false,
      open: (flight: Flight) => fly(registry, 'source', 'target', flight),
      close: (flight: Flight) => fly(registry, 'target', 'source', flight),
    }),
    [registry],
  );
}

async function fly(
  registry: ZoomRegistry | null,
  from: ZoomRole,
  to: ZoomRole,
  { key, uri, onReady }: Flight,
) {
  if (registry?.isBusy) return;
  const departure = registry?.get(from, key);
  if (!registry?.layer || !departure?.view.current) return onReady();
  const { layer } = registry;

  registry.isBusy = true;
  let stopListening = () => {};
  try {
    const start = await measure(departure);
    registry.hide(to, key);
    // A picture that the phone has to fetch first keeps nobody waiting.
    const takeOff = start && layer.show(uri, start).then(() => registry.hide(from, key));
    await Promise.race([takeOff, delay(TAKE_OFF_TIMEOUT)]);
    onReady();
    const landing = start && (await registry.waitFor(to, key, LANDING_TIMEOUT));
    // A list that has just come up scrolls to its place within two frames.
    await nextFrame();
    await nextFrame();
    const end = landing && (await measure(landing));
    if (!end) return;
    stopListening = addBackKeyListener(() => {
      layer.finish();
      return false;
    });
    await layer.animateTo(end);
  } finally {
    stopListening();
    registry.showAll();
    layer.clear();
    registry.isBusy = false;
  }
}

async function measure({ view, borderRadius }: ZoomEntry): Promise<ZoomPlace | undefined> {
  return view.current ? { ...(await measureView(view.current)), borderRadius } : undefined;
}

const nextFrame = () => new Promise(requestAnimationFrame);
