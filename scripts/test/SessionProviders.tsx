import type { ReactNode } from 'react';
import { FeatureGatesProvider } from '../../src/core/featureGates';
import { QueryProvider } from '../../src/core/queryCache';
import { AuthProvider } from '../../src/session/AuthProvider';

const doNothing = async () => {};
const accountData = { startWidget: doNothing, clearWidget: doNothing, clearGroupsDatabase: doNothing };

/** For hooks that need nothing of the app but who is signed in, the query cache and the feature gates. */
export const SessionProviders = ({ children }: { children: ReactNode }) => (
  <QueryProvider>
    <AuthProvider accountData={accountData} onReady={() => {}}>
      <FeatureGatesProvider>{children}</FeatureGatesProvider>
    </AuthProvider>
  </QueryProvider>
);
