/*
 * Passes a username link to shareText and tells the caller whether that is still going on.
 */
import { useRef, useState } from 'react';
import { buildConfig } from '../core/buildConfig';
import { logger } from '../core/logger';
import { shareText } from '../native/share';
import { useCurrentUser } from '../session/CurrentUserProvider';
import { logSharedInviteLink } from '../telemetry/events/invites';

/** Shares the link under which friends find a username; without one given, the user's own. */
export function useShareUsername(username?: string) {
  const { currentUser } = useCurrentUser();
  const [isSharing, setSharing] = useState(false);
  // The state alone couldn't stop a second press: until the next render both presses would see
  // isSharing as false.
  const isRunning = useRef(false);
  const name = username ?? currentUser?.username;

  async function shareUsername() {
    if (!name || isRunning.current) return;
    isRunning.current = true;
    setSharing(true);
    try {
      await shareText(`${buildConfig.usernameLink.domain}/${name}`);
    } catch (cause) {
      // Not thrown again, so the lines below still run and free the guard for the next press.
      logger.error(new Error('Error trying to share username', { cause }));
    }
    logSharedInviteLink('UsernameLink', false);
    isRunning.current = false;
    setSharing(false);
  }
  return { shareUsername, isSharing };
}
