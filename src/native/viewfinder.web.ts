import { createScene } from './drawnScene';

type Context = CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D;

/** A running camera: what to show, and its picture to draw for a photo or a video. */
export interface Viewfinder {
  readonly element: HTMLElement;
  /** Draws the part in the middle that fills a square of this side, as large as the zoom makes it. */
  drawSquare(context: Context, side: number, zoom: number): void;
  stop(): void;
}

/**
 * The computer's camera, or a drawn view where there is none or the user keeps it to themselves. The
 * drawn one shows until the camera answers, so that the viewfinder is never empty.
 */
export function openViewfinder(facingMode: 'user' | 'environment'): Viewfinder {
  const element = document.createElement('div');
  let feed = openDrawnFeed();
  let stopped = false;
  element.append(feed.element);

  openCameraFeed(facingMode).then(
    (camera) => {
      if (stopped) {
        camera.stop();
        return;
      }
      feed.stop();
      feed = camera;
      element.replaceChildren(camera.element);
    },
    () => {
      // No camera, or none for us: the drawn view stays.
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
  return {
    element,
    drawSquare(context, side, zoom) {
      const part = Math.min(element.videoWidth, element.videoHeight) / zoom;
      const left = (element.videoWidth - part) / 2;
      const top = (element.videoHeight - part) / 2;
      context.drawImage(element, left, top, part, part, 0, 0, side, side);
    },
    stop() {
      for (const track of stream.getTracks()) track.stop();
    },
  };
}

const FRAME = 1000 / 30;
const PREVIEW_SIDE = 600;

function openDrawnFeed(): Viewfinder {
  const scene = createScene(Math.random() * 2 ** 32);
  const element = document.createElement('canvas');
  element.width = PREVIEW_SIDE;
  element.height = PREVIEW_SIDE;
  fill(element);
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

function fill(element: HTMLElement) {
  Object.assign(element.style, { display: 'block', width: '100%', height: '100%', objectFit: 'cover' });
}
