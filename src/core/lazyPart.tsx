import { type ComponentType, lazy, useState } from 'react';
import { keepTrying } from './keepTrying';

const FOREVER = new AbortController().signal;

/**
 * A component that loads when it is first shown. A browser fetches it then: without a network it stays away
 * until there is one again, where a plain `lazy` would take down the whole app. Put a `Suspense` around it, and
 * a boundary for a script that throws.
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
    lazy(async () => ({ default: await fetchPart(load) })),
    getLoaded,
  );

/** What can't be fetched is tried again. A script that has thrown would only throw again. */
async function fetchPart<Part>(load: () => Promise<Part>): Promise<Part> {
  let failure: unknown;
  const part = await keepTrying(
    () =>
      load().catch((error) => {
        if (error?.name === 'AsyncRequireError') throw error;
        failure = error;
      }),
    FOREVER,
  );
  if (!part) throw failure;
  return part;
}

const choosePart = <Props extends object>(
  Lazy: ComponentType<Props>,
  getLoaded: () => ComponentType<Props> | undefined,
) =>
  function Part(props: Props) {
    const [Component] = useState(() => getLoaded() ?? Lazy);
    return <Component {...props} />;
  };
