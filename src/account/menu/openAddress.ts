import { logger } from '../../core/logger';
import { openURL } from '../../native/links';

/** Opens an address outside the app. Where nothing can show it, the menu stays as it is. */
export const openAddress = (address: string) =>
  openURL(address).catch((cause) => logger.warn(`Failed to open ${address}: ${cause}`));
