/*
 * Draws the app inside an error boundary. An error thrown while drawing swaps the app for the
 * fallback and runs the handler, which hides the splash screen before it logs and reports. Errors
 * in event handlers don't arrive here by themselves.
 */
import type { ErrorInfo } from 'react';
import { ErrorBoundary } from 'react-error-boundary';
import { logger } from '../core/logger';
import { hideSplash } from '../native/splash';
import { logAndroidAppRootError } from '../telemetry/events/app';
import App from './App';
import { RootErrorBoundaryFallback } from './RootErrorBoundaryFallback';

function handleError(error: unknown, { componentStack }: ErrorInfo) {
  // First of all: whatever else is broken, people have to see the fallback.
  hideSplash().catch(logger.error);
  // React may have no component stack to give.
  logger.log(componentStack ?? '');
  logger.error(error, 'RootErrorBoundary');
  logAndroidAppRootError();
}

export function Root() {
  return (
    <ErrorBoundary FallbackComponent={RootErrorBoundaryFallback} onError={handleError}>
      <App />
    </ErrorBoundary>
  );
}
