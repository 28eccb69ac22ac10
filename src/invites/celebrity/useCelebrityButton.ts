import { useState } from 'react';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { openURL } from '../../native/links';
import type { InviteUser } from '../../sharing/contract';
import type { VectorDrawableName } from '../../ui/icons/VectorDrawable';
import { holdPresses } from '../../ui/presses/presses';
import { useFollow } from './useFollow';

interface CelebrityButton {
  label?: string;
  icon?: VectorDrawableName;
  press?: () => void;
}

/** What a celebrity's page offers: their own link first, then what fits how the user stands to them. */
export function useCelebrityButton(celebrity: InviteUser): CelebrityButton & { isBusy: boolean } {
  const { celebrity_data: data, friendship_status } = celebrity;
  const presave = usePresave(data?.celebrity_presave_button?.url);
  const { isBusy, follow, remove } = useFollow(celebrity);
  if (data?.celebrity_presave_button && !presave.isCompleted) {
    return { isBusy, label: data.celebrity_presave_button.title, press: presave.open };
  }
  const hasSpots = (data?.friend_count ?? 0) < (data?.max_friends ?? 0);
  const button = ((): CelebrityButton => {
    switch (friendship_status) {
      case 'none':
        return hasSpots
          ? { label: t('add_friend'), press: () => follow('add-friend') }
          : { label: t('notify_me'), icon: 'ic_notifications', press: () => follow('notify-me') };
      case 'outgoing-follow-request':
        return { label: t('requested'), icon: 'ic_checkmark' };
      case 'follower-waitlist':
        return { label: t('remove_notification'), icon: 'ic_mute', press: remove };
      case 'friends':
        return { label: t('friends'), icon: 'ic_checkmark' };
      default:
        return {};
    }
  })();
  return { isBusy, ...button };
}

/** The press completes that step, since a phone without an app for the link can't open it. */
function usePresave(url: string | undefined) {
  const [isCompleted, setCompleted] = useState(false);
  const open = () => {
    setCompleted(true);
    // The button turns into the next one under the finger.
    holdPresses();
    if (url) openURL(url).catch(logger.error);
  };
  return { isCompleted, open };
}
