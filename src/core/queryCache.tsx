/*
 * Connects React Query to the phone's network and app state as soon as it is imported, and
 * provides the client.
 */
import { focusManager, onlineManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { type ReactNode, useState } from 'react';
import { AppState } from 'react-native';
import { observeConnection } from '../native/network';
import { onAppStateChange } from './useAppState';

// Reads that failed or grew old run again when the network is back, or the user.
onlineManager.setEventListener(observeConnection);
// 'inactive' and 'background' both count as unfocused.
focusManager.setEventListener((setFocused) =>
  onAppStateChange(() => setFocused(AppState.currentState === 'active')),
);

/**
 * Failed reads wait 1, 2 and 4 seconds; the cap would matter only from a sixth retry.
 */
export const createQueryClient = () =>
  new QueryClient({
    defaultOptions: {
      queries: { retry: 3, retryDelay: (retry) => Math.min(1000 * 2 ** retry, 30_000) },
    },
  });

export function QueryProvider({ children }: { children: ReactNode }) {
  // Kept in state, so that rendering again doesn't replace the client and lose its cache.
  const [client] = useState(createQueryClient);
  return <QueryClientProvider client={client}>{children}</QueryClientProvider>;
}
