/*
 * Decodes the drawn address with a real canvas and reads single points back, so the order of rows,
 * the order of colour channels and the row length are all put to the proof.
 */
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { drawBitmap } from './drawBitmap';

test('a bitmap has its colours where they were wanted', async () => {
  const address = drawBitmap(
    35,
    [
      [255, 184, 0],
      [29, 20, 0],
    ],
    (x, y) => x === 33 && y === 2,
  );
  const context = createCanvas(35, 35).getContext('2d');
  context.drawImage(await loadImage(Buffer.from(address.split(',')[1] ?? '', 'base64')), 0, 0);
  const colorAt = (x: number, y: number) => [...context.getImageData(x, y, 1, 1).data];
  // Column 33 lies past the first 32 bits, so it needs the second four bytes of a row. Row 32
  // mirrors row 2 (34 - 2) and would be inked if the rows were stored upside down.
  expect([colorAt(33, 2), colorAt(32, 2), colorAt(33, 32)]).toEqual([
    [29, 20, 0, 255],
    [255, 184, 0, 255],
    [255, 184, 0, 255],
  ]);
});
