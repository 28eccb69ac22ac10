/** Real pictures for tests that draw, cut or shrink them; jsdom has no canvas. Loaded on first use. */
const loadCanvas = () => require('@napi-rs/canvas') as typeof import('@napi-rs/canvas');

function OffscreenCanvas(width: number, height: number) {
  return loadCanvas().createCanvas(width, height);
}

function Path2D() {
  return new (loadCanvas().Path2D)();
}

const createImageBitmap = async (picture: Blob) =>
  loadCanvas().loadImage(Buffer.from(await picture.arrayBuffer()));

Object.assign(window, { OffscreenCanvas, Path2D, createImageBitmap });
