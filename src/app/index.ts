import { registerRootComponent } from 'expo';
import { enableMapSet } from 'immer';
import { logger } from '../core/logger';
import { init, wrap } from '../native/sentry';
import { getSentryInitConfig } from '../telemetry/crashReporter';
import { Gallery } from './gallery';
import { Root } from './Root';
import { startServices } from './startServices';

enableMapSet();
startServices().catch(logger.error);
init(getSentryInitConfig());
registerRootComponent(wrap(Gallery ?? Root));
