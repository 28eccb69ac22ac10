import { useMemo } from 'react';
import { parseAuthConfig } from './authConfig';
import { androidAuthConfig } from './remoteValues';

/** The sign-in's remote settings as they are now. */
export function useAuthConfig() {
  const text = androidAuthConfig();
  return useMemo(() => parseAuthConfig(text), [text]);
}
