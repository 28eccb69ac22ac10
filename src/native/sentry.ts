export type { ReactNativeOptions as SentryOptions } from '@sentry/react-native';
export {
  addBreadcrumb,
  captureException,
  captureMessage,
  init,
  reactNavigationIntegration,
  setUser,
  wrap,
} from '@sentry/react-native';
