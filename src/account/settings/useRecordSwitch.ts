import { useRef } from 'react';

interface RecordSwitch {
  /** What the user's record on this phone says. */
  value: boolean;
  edit: (value: boolean) => void;
  send: (value: boolean) => Promise<unknown>;
  /** The switch has gone back by itself. */
  onRefused: (error: unknown) => void;
}

/**
 * Turns a value of the user's record over, at once on this phone and then at the server. However fast it is pressed,
 * one call runs at a time, and only for a value that the server doesn't have.
 */
export function useRecordSwitch({ value, edit, send, onRefused }: RecordSwitch) {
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
    while (run.wanted !== held) {
      const sent = run.wanted;
      try {
        await send(sent);
        held = sent;
      } catch (error) {
        if (run.wanted !== sent) continue;
        run.wanted = held;
        onRefused(error);
      }
    }
    running.current = undefined;
    edit(held);
  };
}
