import { logger } from '../../core/logger';

/** What a link to a notification carries, like the data of a push; null for every other link. */
export function parseNotificationUrl(link: string): Record<string, string> | null {
  try {
    const { host, searchParams } = new URL(link);
    return host === 'notification' ? Object.fromEntries(searchParams) : null;
  } catch (cause) {
    logger.error(new Error('Failed to parse notification URL', { cause }));
    return null;
  }
}
