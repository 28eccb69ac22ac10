/*
 * Lets code elsewhere in the tree ask where a day's photo is. Cells register a measuring function
 * under their day key, and `measureDayCell` runs it on demand, so positions are fresh rather than
 * stored.
 */
import { createContext, type ReactNode, useContext, useState } from 'react';
import type { MeasuredLayout } from '../../ui/useViewLayout';

type Measure = () => Promise<MeasuredLayout>;

/** Finds the photo of a day on the screen. */
interface DayCellRegistry {
  /** Gives the function that takes the cell out again, unless a newer one has taken its place. */
  registerDayCell(dayKey: string, measure: Measure): () => void;
  measureDayCell: (dayKey: string) => Promise<MeasuredLayout>;
}

function createDayCellRegistry(): DayCellRegistry {
  const cells = new Map<string, Measure>();
  return {
    registerDayCell(dayKey, measure) {
      cells.set(dayKey, measure);
      return () => {
        // When a new cell takes over a key before the old one cleans up, the late cleanup must not
        // remove the newcomer.
        if (cells.get(dayKey) === measure) cells.delete(dayKey);
      };
    },
    async measureDayCell(dayKey) {
      const measure = cells.get(dayKey);
      // Inside an async function this rejects the promise, so callers handle it like a failed
      // measurement.
      if (!measure) throw new Error(`No day cell registered for ${dayKey}.`);
      return measure();
    },
  };
}

const DayCellRegistryContext = createContext<DayCellRegistry | null>(null);

export function DayCellRegistryProvider({ children }: { children: ReactNode }) {
  // Created once per provider. The context value never changes, so registering a cell renders
  // nothing again.
  const [registry] = useState(createDayCellRegistry);
  return <DayCellRegistryContext value={registry}>{children}</DayCellRegistryContext>;
}

export function useDayCellRegistry(): DayCellRegistry {
  const registry = useContext(DayCellRegistryContext);
  if (!registry) throw new Error('No DayCellRegistryProvider mounted.');
  return registry;
}
