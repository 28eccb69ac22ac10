export type { ReactNativeOptions as SentryOptions } from '@sentry/react-native';
export {
  addBreadcrumb,
  captureException,
  init,
  reactNavigationIntegration,
  setUser,
  wrap,
} from '@sentry/react-native';
