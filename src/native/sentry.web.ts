/*
 * Offers the app's Sentry calls in the browser by handing each call's name and arguments to
 * `record`, under the channel 'sentry'. Nothing here calls the real library, from which only types
 * are imported.
 */
import type * as Sentry from '@sentry/react-native';
import type { ComponentType } from 'react';
import { record } from './browser/sentRecord';

export type { ReactNativeOptions as SentryOptions } from '@sentry/react-native';

export function init(options: Sentry.ReactNativeOptions) {
  record('sentry', 'init', [options]);
}

export function wrap<P extends Record<string, unknown>>(Component: ComponentType<P>): ComponentType<P> {
  // The component comes back unchanged, so wrapping adds no layer to the tree.
  return Component;
}

export function addBreadcrumb(breadcrumb: Sentry.Breadcrumb) {
  record('sentry', 'addBreadcrumb', [breadcrumb]);
}

export function captureException(error: unknown) {
  record('sentry', 'captureException', [error]);
}

export function captureMessage(message: string) {
  record('sentry', 'captureMessage', [message]);
}

export function setUser(user: Sentry.User | null) {
  record('sentry', 'setUser', [user]);
}

export function reactNavigationIntegration(options: { routeChangeTimeoutMs: number }) {
  return {
    name: 'ReactNavigation',
    options,
    registerNavigationContainer(_container: unknown) {
      // The argument list stays empty: the call is noted, the container is not.
      record('sentry', 'registerNavigationContainer', []);
    },
  };
}
