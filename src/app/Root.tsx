import type { ErrorInfo } from 'react';
import { ErrorBoundary } from 'react-error-boundary';
import { logger } from '../core/logger';
import { hideSplash } from '../native/splash';
import { logAndroidAppRootError } from '../telemetry/events/app';
import App from './App';
import { RootErrorBoundaryFallback } from './RootErrorBoundaryFallback';

function handleError(error: unknown, { componentStack }: ErrorInfo) {
  try {
    logger.log(componentStack ?? '');
    logger.error(error, 'RootErrorBoundary');
    logAndroidAppRootError();
    hideSplash();
  } catch {
    // Whatever is broken here, people have to see the fallback.
  }
}

export function Root() {
  return (
    <ErrorBoundary FallbackComponent={RootErrorBoundaryFallback} onError={handleError}>
      <App />
    </ErrorBoundary>
  );
}
