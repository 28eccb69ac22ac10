import { type ComponentType, lazy, useState } from 'react';
import { keepTrying } from './keepTrying';

const FOREVER = new AbortController().signal;

/**
 * A component that loads when it is first shown. A browser fetches it then: without a network it stays away
 * until there is one again, where a plain `lazy` would take down the whole app. Put a `Suspense` around it.
 *
 *     const OverlaySheet = lazyPart(async () => (await import('./OverlaySheet')).OverlaySheet);
 *
 * Whatever suspends is drawn last, however fast it loads, which takes seconds on a busy phone. `getLoaded` spares
 * it that: it gives the component if it is there already.
 */
export const lazyPart = <Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  getLoaded: () => ComponentType<Props> | undefined = () => undefined,
): ComponentType<Props> =>
  choosePart(
    lazy(async () => ({ default: (await keepTrying(load, FOREVER)) as ComponentType<Props> })),
    getLoaded,
  );

const choosePart = <Props extends object>(
  Lazy: ComponentType<Props>,
  getLoaded: () => ComponentType<Props> | undefined,
) =>
  function Part(props: Props) {
    const [Component] = useState(() => getLoaded() ?? Lazy);
    return <Component {...props} />;
  };
