import { type ComponentType, lazy } from 'react';
import { keepTrying } from './keepTrying';

const FOREVER = new AbortController().signal;

/**
 * A component that loads when it is first shown. A browser fetches it then: without a network it stays away
 * until there is one again, where a plain `lazy` would take down the whole app. Put a `Suspense` around it.
 *
 *     const OverlaySheet = lazyPart(async () => (await import('./OverlaySheet')).OverlaySheet);
 */
export const lazyPart = <Props>(load: () => Promise<ComponentType<Props>>) =>
  lazy(async () => ({ default: (await keepTrying(load, FOREVER)) as ComponentType<Props> }));
