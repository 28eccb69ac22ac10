import { recordCanvas } from './browser/recordCanvas';
import { readContent } from './files';

const SIDE = 720;
/** How long each picture shows, in milliseconds. The video takes as long to make as to watch. */
const FRAME = 300;

const frames = new Map<string, ImageBitmap>();

export async function downloadFrames(urls: string[]) {
  const ready: string[] = [];
  const failed: { url: string; reason: string }[] = [];
  await Promise.all(
    urls.map(async (url) => {
      try {
        frames.set(url, await createImageBitmap(await readContent(url)));
        ready.push(url);
      } catch (error) {
        failed.push({ url, reason: String(error) });
      }
    }),
  );
  return { ready, failed };
}

/** Makes one video of the frames, each with its label; answers its path without a scheme. */
export async function encodeFrames(urls: string[], labels: string[]): Promise<string> {
  const start = performance.now();
  const recorder = recordCanvas(SIDE, 4_000_000, (context) => {
    const index = Math.min(Math.floor((performance.now() - start) / FRAME), urls.length - 1);
    const frame = frames.get(urls[index] ?? '');
    if (!frame) return;
    const part = Math.min(frame.width, frame.height);
    const [left, top] = [(frame.width - part) / 2, (frame.height - part) / 2];
    context.drawImage(frame, left, top, part, part, 0, 0, SIDE, SIDE);
    context.font = '800 36px Nunito, sans-serif';
    context.textAlign = 'center';
    context.fillStyle = 'white';
    context.shadowBlur = 12;
    context.shadowColor = 'black';
    context.fillText(labels[index] ?? '', SIDE / 2, SIDE - 48);
    context.shadowBlur = 0;
  });
  return new Promise((resolve, reject) => {
    recorder.start(resolve, reject).then(() => setTimeout(recorder.stop, urls.length * FRAME), reject);
  });
}
