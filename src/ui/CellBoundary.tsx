import type { ReactNode } from 'react';
import { ErrorBoundary } from 'react-error-boundary';
import { logger } from '../core/logger';

interface Props {
  /** By which the log tells what failed. */
  name: string;
  /** What the cell shows. It is tried again with the next. */
  content?: unknown;
  /** For whoever has to know that nothing shows. */
  onError?: () => void;
  children: ReactNode;
}

/** An error while drawing costs what lies within, and nothing else on the screen. */
export const CellBoundary = ({ name, content, onError, children }: Props) => (
  <ErrorBoundary
    fallback={null}
    resetKeys={[content]}
    onError={(error) => {
      logger.error(error, name);
      onError?.();
    }}
  >
    {children}
  </ErrorBoundary>
);
