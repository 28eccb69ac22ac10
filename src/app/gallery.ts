import type { ComponentType } from 'react';

/** The phone app carries no gallery. */
export const Gallery: ComponentType | undefined = undefined;
