/*
 * Draws a person who asks to be friends, with a button that accepts. A press goes through
 * acceptFriendRequest, and telemetry hears of it after that has succeeded. The row doesn't remove
 * itself: it stays until its parent stops drawing it.
 */
import { useState } from 'react';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { PersonRow } from '../../people/PersonRow';
import type { User } from '../../people/users';
import { logAcceptedFriendRequest } from '../../telemetry/events/friends';
import { BrivetButton } from '../../ui/buttons/BrivetButton';
import { alert } from '../../ui/dialog/alert';
import { getFailureMessage } from '../../ui/getFailureMessage';
import { acceptFriendRequest } from './acceptFriendRequest';

/** Somebody who wants to be friends. The row goes once the server has made them friends. */
export function FriendRequestRow({ user, duringSignUp }: { user: User; duringSignUp: boolean }) {
  const [isLoading, setLoading] = useState(false);

  async function accept() {
    setLoading(true);
    try {
      await acceptFriendRequest({ user_uid: user.uid });
      logAcceptedFriendRequest(duringSignUp);
    } catch (error) {
      // Reset on failure alone, so that the user can try again. After a success the button keeps
      // its loading look for as long as the row is still there.
      setLoading(false);
      logger.error(error);
      alert({ title: t('something_went_wrong'), message: getFailureMessage(error) });
    }
  }

  return (
    <PersonRow
      user={user}
      buttons={
        <BrivetButton
          size="small"
          backgroundColor="gold"
          textColor="dark"
          loading={isLoading}
          onPress={accept}
        >
          {t('accept')}
        </BrivetButton>
      }
    />
  );
}
