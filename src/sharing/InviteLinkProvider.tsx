// Stand-in: it reads no invite links.
import type { ReactNode } from 'react';

interface Props {
  initialURLPromise: Promise<string | null>;
  children: ReactNode;
}

export const InviteLinkProvider = ({ children }: Props) => children;
