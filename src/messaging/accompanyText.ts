import { logger } from '../core/logger';
import { endTrace, startTrace } from '../core/traces';
import { t } from '../i18n/t';
import { showToast } from '../native/toast';
import { logSentConversationMessage } from '../telemetry/events/conversations';

const TRACE = 'send_message';

/** Measures and counts a text on its way, and tells its writer when it was refused. Never fails. */
export async function accompanyText(
  sending: Promise<void>,
  event: Parameters<typeof logSentConversationMessage>[0],
) {
  startTrace(TRACE);
  try {
    await sending;
    logSentConversationMessage(event);
  } catch (cause) {
    logger.error(new Error('Failed to send message', { cause }));
    showToast(t('send_message_toast_error'));
  } finally {
    endTrace(TRACE);
  }
}
