/*
 * Turns a canvas that is redrawn with every animation frame into a video file in the cache
 * directory. Starting sets the handlers and the drawing loop going; stopping ends both the loop
 * and the recorder. The result comes only with the recorder's stop event, which writes the file
 * and reports its path, or an error.
 */
import type { Recorder } from '../cameraTypes';
import { cacheDirectory, toPath, writeContent } from '../files';

/**
 * In order of preference. If the browser supports none, the type stays undefined and the recorder
 * chooses by itself.
 */
const TYPES = ['video/mp4;codecs=avc1', 'video/mp4', 'video/webm'];

/** Records what `draw` puts on a square canvas, frame by frame. */
export function recordCanvas(
  side: number,
  bitsPerSecond: number | undefined,
  draw: (context: CanvasRenderingContext2D) => void,
): Recorder {
  const canvas = document.createElement('canvas');
  canvas.width = side;
  canvas.height = side;
  const context = canvas.getContext('2d', { alpha: false });
  const mimeType = TYPES.find((type) => MediaRecorder.isTypeSupported(type));
  const recorder = new MediaRecorder(canvas.captureStream(30), {
    mimeType,
    videoBitsPerSecond: bitsPerSecond,
  });
  let frame = 0;
  let cancelled = false;

  const stop = async () => {
    cancelAnimationFrame(frame);
    if (recorder.state !== 'inactive') recorder.stop();
  };

  return {
    async start(onFinished, onError) {
      const parts: Blob[] = [];
      // Without a time slice the data comes when recording stops, ahead of the stop event that
      // puts it together.
      recorder.ondataavailable = ({ data }) => parts.push(data);
      recorder.onerror = () => onError(new Error('The browser stopped recording.'));
      recorder.onstop = async () => {
        if (cancelled) return;
        // Drops the codecs: "video/mp4;codecs=avc1" becomes "video/mp4", which the extension is
        // chosen by.
        const content = new Blob(parts, { type: recorder.mimeType.split(';')[0] });
        if (content.size === 0) {
          onError(new Error('ERROR_NO_VALID_DATA: the recording ended before its first picture.'));
          return;
        }
        const extension = content.type.endsWith('mp4') ? 'mp4' : 'webm';
        const uri = `${cacheDirectory}${crypto.randomUUID()}.${extension}`;
        await writeContent(uri, content).then(() => onFinished(toPath(uri)), onError);
      };
      recorder.start();
      (function drawFrame() {
        try {
          if (context) draw(context);
          frame = requestAnimationFrame(drawFrame);
        } catch {
          // The camera went off, as it does when the app is left. What it has seen so far is the video.
          stop();
        }
      })();
    },
    stop,
    async cancel() {
      // Must be set before stopping, since the stop event would otherwise save and report the
      // video.
      cancelled = true;
      await stop();
    },
  };
}
