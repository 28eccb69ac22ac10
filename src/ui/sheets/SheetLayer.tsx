import { createContext, type ReactNode, useState } from 'react';
import { Layer } from '../Layer';

/** For the backdrop, which sees the sheet move: whether it covers what lies beneath. */
export const SetSheetCoversContext = createContext<(covers: boolean) => void>(() => {});

/** Around a sheet and its backdrop. */
export function SheetLayer({ children }: { children?: ReactNode }) {
  const [covers, setCovers] = useState(true);
  return (
    <SetSheetCoversContext.Provider value={setCovers}>
      <Layer isOpen={covers}>{children}</Layer>
    </SetSheetCoversContext.Provider>
  );
}
