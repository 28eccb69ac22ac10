import { createContext, type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { TouchGate } from '../../native/TouchGate';
import { useLayer } from '../layers';

/** For the backdrop, which sees the sheet move: whether it covers what lies beneath. */
export const SetSheetCoversContext = createContext<(covers: boolean) => void>(() => {});

/** Around a sheet and its backdrop. It closes with the sheet's first step down, and while another sheet lies over it. */
export function SheetLayer({ children }: { children?: ReactNode }) {
  const [covers, setCovers] = useState(true);
  return (
    <SetSheetCoversContext.Provider value={setCovers}>
      <TouchGate open={useLayer(covers)} style={StyleSheet.absoluteFill}>
        {children}
      </TouchGate>
    </SetSheetCoversContext.Provider>
  );
}
