import type { Recorder, VideoOutput } from '../../native/cameraTypes';

export interface RecordingInput {
  output: VideoOutput;
  /** Milliseconds. */
  maximumDuration: number;
  /** Gets the video's path and its length in seconds. Never called for a cancelled recording. */
  onFinished(path: string, duration: number): void;
  /** Called at most once, and not after `onFinished`. */
  onError(error: unknown): void;
  onTimeLimit(): void;
}

export interface Recording {
  stop(): void;
  /** Nothing of it is reported any more. */
  cancel(): void;
}

/**
 * The camera takes a while to make and start its recorder, and a quick finger is done before that. So
 * the recording remembers what was wanted last, and does it as soon as there is a recorder.
 */
export function startRecording({
  output,
  maximumDuration,
  onFinished,
  onError,
  onTimeLimit,
}: RecordingInput): Recording {
  let wanted: 'record' | 'stop' | 'cancel' = 'record';
  let isOver = false;
  let startedRecorder: Recorder | undefined;
  let timeLimit: ReturnType<typeof setTimeout> | undefined;

  function end(report: () => void) {
    if (isOver) return;
    isOver = true;
    clearTimeout(timeLimit);
    if (wanted !== 'cancel') report();
  }
  const fail = (error: unknown) => end(() => onError(error));

  async function run() {
    const recorder = await output.createRecorder();
    if (wanted === 'cancel') return;
    const startTime = performance.now();
    await recorder.start((path) => end(() => onFinished(path, (performance.now() - startTime) / 1000)), fail);
    startedRecorder = recorder;
    if (wanted === 'record') timeLimit = setTimeout(onTimeLimit, maximumDuration);
    else await recorder[wanted]();
  }
  run().catch(fail);

  function finish(how: 'stop' | 'cancel') {
    if (wanted !== 'record') return;
    wanted = how;
    clearTimeout(timeLimit);
    startedRecorder?.[how]().catch(fail);
  }
  return { stop: () => finish('stop'), cancel: () => finish('cancel') };
}
