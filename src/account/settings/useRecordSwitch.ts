import { useRef } from 'react';
import { logger } from '../../core/logger';

interface RecordSwitch {
  /** What the user's record on this phone says. */
  value: boolean;
  edit: (value: boolean) => void;
  send: (value: boolean) => Promise<unknown>;
  /** Reads the record from the server again. */
  reload: () => Promise<void>;
  /** The switch has gone back by itself. */
  onRefused: (error: unknown) => void;
}

/**
 * Turns a value of the user's record over, at once on this phone and then at the server. However fast it is pressed,
 * one call runs at a time, and only for a value that the server doesn't have.
 */
export function useRecordSwitch({ value, edit, send, reload, onRefused }: RecordSwitch) {
  const running = useRef<{ wanted: boolean }>(undefined);

  return async function toggle() {
    if (running.current) {
      running.current.wanted = !running.current.wanted;
      return edit(running.current.wanted);
    }
    const run = { wanted: !value };
    running.current = run;
    edit(run.wanted);
    let held = value;
    let hasFailed = false;
    while (run.wanted !== held) {
      const sent = run.wanted;
      try {
        await send(sent);
        held = sent;
      } catch (error) {
        hasFailed = true;
        if (run.wanted !== sent) continue;
        run.wanted = held;
        onRefused(error);
      }
    }
    running.current = undefined;
    edit(held);
    // Perhaps the server did it, and couldn't even be asked.
    if (hasFailed) reload().catch(logger.error);
  };
}
