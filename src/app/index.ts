/*
 * Starts the app: library setup, services and crash reporter come first, then the gallery, if this
 * build has one, or Root is registered.
 */
import { registerRootComponent } from 'expo';
import { enableMapSet } from 'immer';
import { logger } from '../core/logger';
import { init, wrap } from '../native/sentry';
import { getSentryInitConfig } from '../telemetry/crashReporter';
import { Gallery } from './gallery';
import { Root } from './Root';
import { startServices } from './startServices';

enableMapSet();
// Not awaited, so the first render doesn't wait for the services; a rejection is logged.
startServices().catch(logger.error);
try {
  init(getSentryInitConfig());
} catch (error) {
  // The app opens without its crash reporter, too.
  logger.error(error);
}
registerRootComponent(wrap(Gallery ?? Root));
