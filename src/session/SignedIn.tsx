import { Fragment, type ReactNode } from 'react';
import { useAuthState } from './AuthProvider';

/** Holds what belongs to the signed-in user, and begins it anew for the next one. */
export function SignedIn({ children }: { children: ReactNode }) {
  const { authUserId } = useAuthState();
  return authUserId && <Fragment key={authUserId}>{children}</Fragment>;
}

/** Whose phone it is. Inside `SignedIn` there is always somebody. */
export function useUserId(): string {
  const { authUserId } = useAuthState();
  if (!authUserId) throw new Error('useUserId must be used within SignedIn, where somebody is signed in');
  return authUserId;
}
