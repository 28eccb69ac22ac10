import type { ReactNode } from 'react';
import { DialogReaderContext } from '../ui/dialog/Dialog';
import { useAuthState } from './AuthProvider';

/** Holds what belongs to the signed-in user, and begins it anew for the next one. */
export function SignedIn({ children }: { children: ReactNode }) {
  const { authUserId } = useAuthState();
  if (!authUserId) return null;
  return (
    <DialogReaderContext key={authUserId} value={authUserId}>
      {children}
    </DialogReaderContext>
  );
}

/** Whose phone it is. Inside `SignedIn` there is always somebody. */
export function useUserId(): string {
  const { authUserId } = useAuthState();
  if (!authUserId) throw new Error('useUserId must be used within SignedIn, where somebody is signed in');
  return authUserId;
}
