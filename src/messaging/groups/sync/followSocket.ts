import { delay } from '../../../core/async';
import { pauseAfter } from '../../../core/keepTrying';

interface SocketListener {
  onOpen: () => void;
  onMessage: (text: string) => void;
  onClose: () => void;
}

/** Opens one connection and gives the way to close it. */
export type Connect = (listener: SocketListener) => () => void;

interface Options {
  connect: Connect;
  onOpen: () => void;
  onMessage: (text: string) => void;
  signal: AbortSignal;
}

/** Keeps a connection open until it is told to stop, with growing pauses while none can be had. */
export function followSocket({ connect, onOpen, onMessage, signal }: Options) {
  let close = () => {};

  /** Resolves when the connection has ended, with whether it ever opened. */
  const connectOnce = () =>
    new Promise<boolean>((resolve) => {
      let hasOpened = false;
      const end = () => resolve(hasOpened);
      const disconnect = connect({
        onOpen() {
          hasOpened = true;
          onOpen();
        },
        onMessage,
        onClose: end,
      });
      // A network that is gone never confirms the end.
      close = () => {
        disconnect();
        end();
      };
    });

  async function run() {
    for (let failures = 1; !signal.aborted; failures++) {
      if (await connectOnce()) failures = 1;
      close();
      if (!signal.aborted) await delay(pauseAfter(failures));
    }
  }
  run();
  signal.addEventListener('abort', () => close());

  /** For a connection that has gone deaf without a word. */
  return { reconnect: () => close() };
}
