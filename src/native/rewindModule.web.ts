import { cacheDirectory, readContent, toPath, writeContent } from './files';

export const canMakeRewinds = true;

const SIDE = 720;
const MARGIN = 40;
const LABEL_HEIGHT = 64;
const FONT = '34px ProximaSoftBold';
/** In seconds. */
const SHORTEST_FRAME = 0.3;
const LONGEST_FRAME = 0.6;
/** A month with few photos shows each of them for longer. */
const WANTED_LENGTH = 9;

/** Kept as they came: a hundred decoded pictures would fill the memory. */
const frames = new Map<string, Blob>();

export async function downloadFrames(urls: string[]) {
  frames.clear();
  const ready: string[] = [];
  const failed: { url: string; reason: string }[] = [];
  await Promise.all(
    urls.map(async (url) => {
      try {
        frames.set(url, await readContent(url));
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
  // Encoded picture by picture: a recording would take as long as the film, and stop in a hidden tab.
  const { BufferTarget, CanvasSource, getFirstEncodableVideoCodec, Mp4OutputFormat, Output, QUALITY_HIGH } =
    await import('mediabunny');
  const quality = { quality: QUALITY_HIGH };
  const size = { width: SIDE, height: SIDE };
  const codec = await getFirstEncodableVideoCodec(['avc', 'vp9', 'av1'], { ...size, ...quality });
  if (!codec) throw new Error('This browser encodes no video.');

  const canvas = new OffscreenCanvas(SIDE, SIDE);
  const context = canvas.getContext('2d', { alpha: false });
  if (!context) throw new Error('This browser draws no pictures.');
  const source = new CanvasSource(canvas, { codec, ...quality, keyFrameInterval: 1 });
  const target = new BufferTarget();
  const film = new Output({ format: new Mp4OutputFormat({ fastStart: 'in-memory' }), target });
  film.addVideoTrack(source);
  await Promise.all([film.start(), document.fonts.load(FONT)]);

  const duration = Math.min(Math.max(WANTED_LENGTH / urls.length, SHORTEST_FRAME), LONGEST_FRAME);
  for (const [index, url] of urls.entries()) {
    await drawPicture(context, frames.get(url));
    drawLabel(context, labels[index] ?? '');
    await source.add(index * duration, duration);
  }
  await film.finalize();
  frames.clear();
  if (!target.buffer) throw new Error('The film came out empty.');

  // Always the same file, so that films don't pile up.
  const uri = `${cacheDirectory}rewind.mp4`;
  await writeContent(uri, new Blob([target.buffer], { type: 'video/mp4' }));
  return toPath(uri);
}

async function drawPicture(context: OffscreenCanvasRenderingContext2D, content: Blob | undefined) {
  if (!content) throw new Error('Call downloadFrames with all addresses first.');
  const address = URL.createObjectURL(content);
  const picture = new Image();
  picture.src = address;
  try {
    await picture.decode();
    const part = Math.min(picture.width, picture.height);
    const [left, top] = [(picture.width - part) / 2, (picture.height - part) / 2];
    context.drawImage(picture, left, top, part, part, 0, 0, SIDE, SIDE);
  } finally {
    URL.revokeObjectURL(address);
  }
}

function drawLabel(context: OffscreenCanvasRenderingContext2D, label: string) {
  context.font = FONT;
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  const width = context.measureText(label).width + LABEL_HEIGHT;
  const top = SIDE - MARGIN - LABEL_HEIGHT;
  context.fillStyle = 'rgba(0, 0, 0, 0.45)';
  context.beginPath();
  context.roundRect((SIDE - width) / 2, top, width, LABEL_HEIGHT, LABEL_HEIGHT / 2);
  context.fill();
  context.fillStyle = 'white';
  context.fillText(label, SIDE / 2, top + LABEL_HEIGHT / 2 + 2);
}
