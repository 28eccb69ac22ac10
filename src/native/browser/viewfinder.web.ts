import { createScene } from './drawnScene';

type Context = CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D;

/** A running camera: what to show, and its picture to draw for a photo or a video. */
export interface Viewfinder {
  readonly element: HTMLElement;
  /** Draws the part in the middle that fills a square of this side, as large as the zoom makes it. */
  drawSquare(context: Context, side: number, zoom: number): void;
  stop(): void;
}

/** The computer's camera when it was last on: as long as it is off, it shows what it saw last. */
let lastCamera: Viewfinder | undefined;

/**
 * The computer's camera, or a drawn view where there is none or the user keeps it to themselves. A
 * camera takes up to a second to start; until then its last picture shows, or the drawn view.
 */
export function openViewfinder(facingMode: 'user' | 'environment'): Viewfinder {
  const element = document.createElement('div');
  let feed = lastCamera ?? openDrawnFeed();
  let stopped = false;
  element.append(feed.element);

  function replaceFeed(next: Viewfinder) {
    feed.stop();
    feed = next;
    element.replaceChildren(next.element);
  }

  openCameraFeed(facingMode).then(
    (camera) => {
      if (stopped) camera.stop();
      else replaceFeed(camera);
    },
    () => {
      // No camera, or none for us any more.
      if (lastCamera && !stopped) replaceFeed(openDrawnFeed());
      lastCamera = undefined;
    },
  );

  return {
    element,
    drawSquare: (context, side, zoom) => feed.drawSquare(context, side, zoom),
    stop() {
      stopped = true;
      feed.stop();
    },
  };
}

async function openCameraFeed(facingMode: 'user' | 'environment'): Promise<Viewfinder> {
  const stream = await navigator.mediaDevices.getUserMedia({
    video: { facingMode, width: { ideal: 1920 }, height: { ideal: 1080 } },
  });
  const element = document.createElement('video');
  element.muted = true;
  element.playsInline = true;
  element.srcObject = stream;
  fill(element);
  await element.play();
  const camera: Viewfinder = {
    element,
    drawSquare(context, side, zoom) {
      const part = Math.min(element.videoWidth, element.videoHeight) / zoom;
      const left = (element.videoWidth - part) / 2;
      const top = (element.videoHeight - part) / 2;
      context.drawImage(element, left, top, part, part, 0, 0, side, side);
    },
    stop() {
      // Without the pause it would turn black.
      element.pause();
      for (const track of stream.getTracks()) track.stop();
      lastCamera = camera;
    },
  };
  return camera;
}

const FRAME = 1000 / 30;
const PREVIEW_SIDE = 600;

function openDrawnFeed(): Viewfinder {
  const scene = createScene(Math.random() * 2 ** 32);
  const element = createCanvas();
  const context = element.getContext('2d', { alpha: false });

  const opened = performance.now();
  const seconds = () => (performance.now() - opened) / 1000;
  let drawn = Number.NEGATIVE_INFINITY;
  let request = requestAnimationFrame(function draw(now) {
    request = requestAnimationFrame(draw);
    if (!context || now - drawn < FRAME - 2) return;
    drawn = now;
    scene.draw(context, PREVIEW_SIDE, seconds());
  });

  return {
    element,
    drawSquare(target, side, zoom) {
      target.save();
      target.translate((side * (1 - zoom)) / 2, (side * (1 - zoom)) / 2);
      target.scale(zoom, zoom);
      scene.draw(target, side, seconds());
      target.restore();
    },
    stop: () => cancelAnimationFrame(request),
  };
}

function createCanvas() {
  const canvas = document.createElement('canvas');
  canvas.width = PREVIEW_SIDE;
  canvas.height = PREVIEW_SIDE;
  fill(canvas);
  return canvas;
}

function fill(element: HTMLElement) {
  Object.assign(element.style, { display: 'block', width: '100%', height: '100%', objectFit: 'cover' });
}
