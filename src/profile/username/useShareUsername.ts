/*
 * Builds the link from the configured domain and a name, and opens it for sharing through
 * useSubmission, whose busy flag is handed on as isSharing.
 */
import { buildConfig } from '../../core/buildConfig';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { shareText } from '../../native/share';
import { showToast } from '../../native/toast';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { logSharedInviteLink } from '../../telemetry/events/invites';
import { useSubmission } from '../../ui/useSubmission';

/** Shares the link under which friends find a username; without one given, the user's own. */
export function useShareUsername(username?: string) {
  const { currentUser } = useCurrentUser();
  // Only null or undefined falls back to the own name; an empty string stays and ends the
  // submission below.
  const name = username ?? currentUser?.username;

  const [isSharing, shareUsername] = useSubmission(async () => {
    if (!name) return;
    try {
      await shareText(`${buildConfig.usernameLink.domain}/${name}`);
    } catch (cause) {
      // The original error is kept as the cause, while the user sees only a general message.
      logger.error(new Error('Error trying to share username', { cause }));
      showToast(t('something_went_wrong'));
    }
    logSharedInviteLink('UsernameLink', false);
  });
  return { shareUsername, isSharing };
}
