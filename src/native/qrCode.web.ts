/*
 * Draws QR codes and the golden card behind them on offscreen canvases, and saves the results as
 * PNG files whose addresses go back to the caller. A code is drawn twice, transparent for display
 * and on gold for sharing. The card comes as three layers of equal size, so that they can be laid
 * exactly over one another.
 */
import type { ImageFile, QrCardLayers } from './deviceTypes';
import { readContent } from './files';
import { getContext, saveCanvas } from './images';

export type { QrCardLayers } from './deviceTypes';

const INK = '#1d1400';
const GOLD = 'rgb(255, 184, 0)';
const MODULE = 24;
/** Readers need four empty modules around a code. */
const MARGIN = 4;

/** Draws a code from its modules, row by row, with the owner's picture in the middle. */
export async function renderQrCode(size: number, modules: boolean[], pictureUri: string | null) {
  // Loaded once and used for both drawings.
  const picture = pictureUri ? await loadPicture(pictureUri) : null;
  const draw = async (background: string | null) => {
    // The margin counts on both sides: a code of 21 modules gives (21 + 8) * 24 = 696 pixels.
    const side = (size + 2 * MARGIN) * MODULE;
    const canvas = new OffscreenCanvas(side, side);
    const context = getContext(canvas);
    if (background) {
      context.fillStyle = background;
      context.fillRect(0, 0, side, side);
    }
    context.fillStyle = INK;
    modules.forEach((dark, index) => {
      // The remainder is the column and the quotient the row. With a size of 21, index 22 is
      // column 1, row 1, and starts at (4 + 1) * 24 = 120 both ways.
      const x = (MARGIN + (index % size)) * MODULE;
      const y = (MARGIN + Math.floor(index / size)) * MODULE;
      if (dark) context.fillRect(x, y, MODULE, MODULE);
    });
    if (picture) {
      // A fifth of the side: what it hides, the code's error correction restores.
      const radius = (size * MODULE) / 10;
      // One circle serves as ring and as clip. The stroke lies half inside it, where the picture
      // then covers it, so 12 pixels of gold remain outside. The clip is never lifted, so anything
      // drawn later would be cut to the circle as well.
      context.beginPath();
      context.arc(side / 2, side / 2, radius, 0, Math.PI * 2);
      context.lineWidth = MODULE;
      context.strokeStyle = GOLD;
      context.stroke();
      context.clip();
      context.drawImage(picture, side / 2 - radius, side / 2 - radius, radius * 2, radius * 2);
    }
    return (await saveCanvas(canvas, 'png')).uri;
  };
  return { displayUri: await draw(null), shareUri: await draw(GOLD) };
}

/** Null for one that can't be had: the code leads to its owner all the same. */
async function loadPicture(uri: string): Promise<HTMLImageElement | null> {
  const picture = new Image();
  try {
    // A picture of another origin would keep the canvas from being read.
    picture.src = URL.createObjectURL(await readContent(uri));
    await picture.decode();
    return picture;
  } catch {
    return null;
  } finally {
    // Runs after decoding has succeeded or failed, so the picture no longer needs the object URL.
    URL.revokeObjectURL(picture.src);
  }
}

/** The golden card behind a code: its glow, its face and the light that moves over it. */
export async function renderCardLayers(
  width: number,
  height: number,
  glow: number,
): Promise<QrCardLayers | null> {
  const scale = devicePixelRatio;
  // Leaves twice the glow free on each side for the blur to fade out. A width of 300 with a glow
  // of 20 at scale 2 gives (300 + 80) * 2 = 760 pixels.
  const outer = {
    width: Math.ceil((width + 4 * glow) * scale),
    height: Math.ceil((height + 4 * glow) * scale),
  };
  const draw = async (paint: (context: OffscreenCanvasRenderingContext2D) => void) => {
    const canvas = new OffscreenCanvas(outer.width, outer.height);
    const context = getContext(canvas);
    context.scale(scale, scale);
    // Moves the origin to the card's corner, so the painters can work in the card's own
    // coordinates.
    context.translate(2 * glow, 2 * glow);
    paint(context);
    return (await saveCanvas(canvas, 'png')).uri;
  };
  const fillCard = (context: OffscreenCanvasRenderingContext2D) => {
    context.beginPath();
    context.roundRect(0, 0, width, height, 32);
    context.fill();
  };
  const gradient = (context: OffscreenCanvasRenderingContext2D, colors: string[]) => {
    const fill = context.createLinearGradient(0, 0, width, height);
    // Spreads the colours evenly, five of them at 0, 0.25, 0.5, 0.75 and 1. It takes at least two,
    // as one would divide by zero.
    for (const [index, color] of colors.entries()) fill.addColorStop(index / (colors.length - 1), color);
    return fill;
  };

  const [dropGlowUri, baseUri, sheenUri] = await Promise.all([
    draw((context) => {
      // A canvas filter ignores the context's scaling, so the blur has to be multiplied by it
      // here.
      context.filter = `blur(${glow * scale}px)`;
      context.fillStyle = 'rgba(255, 184, 0, 0.5)';
      fillCard(context);
    }),
    draw((context) => {
      context.fillStyle = gradient(context, ['#ffd35c', GOLD, '#f09a00']);
      fillCard(context);
    }),
    draw((context) => {
      const clear = 'rgba(255, 255, 255, 0)';
      context.fillStyle = gradient(context, [clear, clear, 'rgba(255, 255, 255, 0.35)', clear, clear]);
      // Covers the whole canvas, margin included, and not just the rounded card.
      context.fillRect(-2 * glow, -2 * glow, width + 4 * glow, height + 4 * glow);
    }),
  ]);
  return { ...outer, dropGlowUri, baseUri, sheenUri };
}

export async function renderCardBackground(width: number, height: number): Promise<ImageFile | null> {
  const canvas = new OffscreenCanvas(width * devicePixelRatio, height * devicePixelRatio);
  const context = getContext(canvas);
  // Nothing is scaled here, so the gradient and the fill are measured in the canvas's real pixels.
  const fill = context.createLinearGradient(0, 0, canvas.width, canvas.height);
  fill.addColorStop(0, '#ffd35c');
  fill.addColorStop(1, '#f09a00');
  context.fillStyle = fill;
  context.fillRect(0, 0, canvas.width, canvas.height);
  return saveCanvas(canvas, 'png');
}
