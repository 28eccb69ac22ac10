import { useState } from 'react';
import { logger } from '../core/logger';
import { t } from '../i18n/t';
import { useDialog } from '../ui/dialog/Dialog';

type FailureKey =
  | 'hide_friend_error'
  | 'remove_friend_error_message'
  | 'couldnt_block_friend'
  | 'couldnt_remove_friend'
  | 'couldnt_unblock_user';

interface Operation {
  run: () => Promise<unknown>;
  onDone?: () => void;
  /** What the user reads when the server didn't do it, and what the log says. */
  failure: { text: FailureKey; log: string };
}

/** Runs what a person's row asks of the server, and says so when it failed. */
export function useFriendOperation() {
  const [isLoading, setLoading] = useState(false);
  const { openDialog } = useDialog();
  const run = async ({ run, onDone, failure }: Operation) => {
    setLoading(true);
    try {
      await run();
      onDone?.();
    } catch (cause) {
      logger.error(new Error(failure.log, { cause }));
      openDialog({
        title: t('error'),
        message: t(failure.text),
        buttons: [{ text: t('ok') }],
      });
    } finally {
      setLoading(false);
    }
  };
  return { isLoading, run: (operation: Operation) => void run(operation) };
}
