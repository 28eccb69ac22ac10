import { getUserByUid } from '../../core/paths';
import { withDefaultRetry } from '../../core/retry';
import { t } from '../../i18n/t';
import { alert } from '../../native/alert';
import type { CurrentUserProfile } from '../../session/currentUserProfile';

const tellAboutConnection = () =>
  new Promise<void>((resolve) => {
    const retry = { text: 'OK', onPress: () => resolve() };
    alert(t('something_went_wrong'), t('connectivity'), [retry], { cancelable: false });
  });

/**
 * The record of somebody who has just signed in; undefined when they have none yet. Nothing goes on
 * without it, so it is read until it is there or `signal` says that nobody waits for it any more.
 */
export async function readSignedInUser(
  uid: string,
  signal: AbortSignal,
): Promise<CurrentUserProfile | undefined> {
  for (;;) {
    try {
      const shouldRetry = () => !signal.aborted;
      return (await withDefaultRetry(() => getUserByUid<CurrentUserProfile>(uid), { shouldRetry })).data();
    } catch {
      if (signal.aborted) return undefined;
      await tellAboutConnection();
    }
  }
}
