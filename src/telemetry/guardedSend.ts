import { logger } from '../core/logger';

const outOfOrder = new Set<string>();

/**
 * Hands something to a telemetry service without waiting for it. A service that fails is reported
 * once, until it accepts something again: with no network or no configuration every event fails.
 */
export async function guardedSend(service: string, warning: string, send: () => unknown) {
  try {
    await send();
    outOfOrder.delete(service);
  } catch (error) {
    if (outOfOrder.has(service)) return;
    outOfOrder.add(service);
    logger.warn(`${warning}: ${error instanceof Error ? error.message : error}`);
  }
}
