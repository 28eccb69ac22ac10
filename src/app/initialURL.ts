import { logger } from '../core/logger';
import { endTrace, startTrace } from '../core/traces';
import { getInitialURL } from '../native/links';

async function readInitialURL() {
  startTrace('linking_get_initial_url');
  try {
    return await getInitialURL();
  } catch (cause) {
    logger.error(new Error('Failed to get initial URL', { cause }));
    return null;
  } finally {
    endTrace('linking_get_initial_url');
  }
}

/** The link that started the app, or null. It never fails. */
export const initialURLPromise = readInitialURL();
