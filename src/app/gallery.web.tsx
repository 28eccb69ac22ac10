import { type ComponentType, lazy, Suspense } from 'react';

const isAskedFor = new URLSearchParams(window.location.search).has('gallery');
const Content = lazy(async () => ({ default: (await import('../ui/gallery/Gallery')).Gallery }));

/** All building blocks in all states, shown in place of the app at the address `?gallery`. */
export const Gallery: ComponentType | undefined = isAskedFor
  ? () => (
      <Suspense>
        <Content />
      </Suspense>
    )
  : undefined;
