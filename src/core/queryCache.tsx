import { focusManager, onlineManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { type ReactNode, useEffect, useState } from 'react';
import { observeConnection } from '../native/network';
import { useAppState } from './useAppState';

// Reads that failed or grew old run again when the network is back.
onlineManager.setEventListener(observeConnection);

export const createQueryClient = () =>
  new QueryClient({
    defaultOptions: {
      queries: { retry: 3, retryDelay: (retry) => Math.min(1000 * 2 ** retry, 30_000) },
    },
  });

export function QueryProvider({ children }: { children: ReactNode }) {
  const [client] = useState(createQueryClient);
  const appState = useAppState();
  useEffect(() => focusManager.setFocused(appState === 'active'), [appState]);
  return <QueryClientProvider client={client}>{children}</QueryClientProvider>;
}
