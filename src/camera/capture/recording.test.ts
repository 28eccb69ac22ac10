/*
 * Drives `startRecording` with fake timers and a recorder that waits at two gates, one for its
 * creation and one for its start. Each test opens the gates in its own order around a stop or a
 * cancel, then compares the calls that the recorder got with the reports that came out.
 */
import type { Recorder, VideoOutput } from '../../native/cameraTypes';
import { startRecording } from './recording';

/**
 * The promise runs its function at once, so `open` is already the real resolver when it is
 * returned.
 */
function createGate() {
  let open = () => {};
  const passed = new Promise<void>((resolve) => {
    open = resolve;
  });
  return { open, passed };
}

/** A camera whose recorder is made and started only when the test says so, as a busy phone's is. */
function createSlowCamera() {
  const calls: string[] = [];
  const creation = createGate();
  const beginning = createGate();
  let finish: (path: string) => void = () => {};
  const recorder: Recorder = {
    async start(onFinished) {
      calls.push('start');
      finish = onFinished;
      await beginning.passed;
    },
    async stop() {
      calls.push('stop');
      finish('/video.mp4');
    },
    // It hands over a path just as `stop` does, so a cancelled recording stays silent only if
    // `startRecording` drops the report.
    async cancel() {
      calls.push('cancel');
      finish('/video.mp4');
    },
  };
  const output: VideoOutput = { createRecorder: () => creation.passed.then(() => recorder) };
  return { calls, output, create: creation.open, start: beginning.open };
}

function record(output: VideoOutput) {
  // All callbacks write to one list, which shows their order and any report that comes twice.
  const reports: string[] = [];
  const recording = startRecording({
    output,
    maximumDuration: 2500,
    onFinished: (path) => reports.push(path),
    onError: (error) => reports.push(String(error)),
    onTimeLimit: () => reports.push('time limit'),
  });
  return { recording, reports };
}

/**
 * Ten seconds is well past the limit of 2500 ms, so a timer that was left running would show up as
 * a report.
 */
const settle = () => jest.advanceTimersByTimeAsync(10_000);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a recording runs until its time limit, and no longer when it is stopped', async () => {
  const camera = createSlowCamera();
  const { recording, reports } = record(camera.output);
  camera.create();
  camera.start();
  await jest.advanceTimersByTimeAsync(2499);
  expect(reports).toEqual([]);
  await jest.advanceTimersByTimeAsync(1);
  recording.stop();
  // The second stop must not reach the recorder, as the calls below show.
  recording.stop();
  await settle();
  expect(reports).toEqual(['time limit', '/video.mp4']);
  expect(camera.calls).toEqual(['start', 'stop']);
});

test('a finger faster than the camera is obeyed once there is a recorder', async () => {
  const stopped = createSlowCamera();
  const quick = record(stopped.output);
  stopped.create();
  quick.recording.stop();
  await settle();
  // The recorder is still starting, so the stop has to wait. It is carried out when `start`
  // returns, and no time limit is set.
  expect(stopped.calls).toEqual(['start']);
  stopped.start();
  await settle();
  expect(quick.reports).toEqual(['/video.mp4']);

  const cancelled = createSlowCamera();
  const regretted = record(cancelled.output);
  // Cancelled before there is a recorder, so `start` is never called.
  regretted.recording.cancel();
  cancelled.create();
  await settle();
  expect(cancelled.calls).toEqual([]);

  const late = createSlowCamera();
  const dropped = record(late.output);
  late.create();
  await settle();
  // Cancelled while `start` is pending: the recorder is cancelled afterwards and its path is
  // dropped.
  dropped.recording.cancel();
  late.start();
  await settle();
  expect(late.calls).toEqual(['start', 'cancel']);
  expect([...regretted.reports, ...dropped.reports]).toEqual([]);
});

test('a camera that refuses is reported once', async () => {
  const { reports } = record({ createRecorder: () => Promise.reject(new Error('No room')) });
  await settle();
  expect(reports).toEqual(['Error: No room']);
});
