import { useMemo } from 'react';
import { androidAuthConfig } from '../core/remoteConfig/values';
import { parseAuthConfig } from './authConfig';

/** The sign-in's remote settings as they are now. */
export function useAuthConfig() {
  const text = androidAuthConfig();
  return useMemo(() => parseAuthConfig(text), [text]);
}
