/** Draws the pile of photos that welcomes people to the weekly posts: `npx tsx scripts/welcomePhotos.ts`. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { drawPhoto } from '../backend/photos/drawPhoto';

const FOLDER = join(__dirname, '../assets/images/welcome');
const WIDTH = 390;
const HEIGHT = 500;
/**
 * The key becomes the file name, the number the seed from which the photo is drawn.
 */
const PHOTOS = { balloons: 567, coffee: 572, hills: 515, flowers: 546, camp: 548 };

async function drawAll() {
  mkdirSync(FOLDER, { recursive: true });
  for (const [name, seed] of Object.entries(PHOTOS)) {
    const canvas = createCanvas(WIDTH, HEIGHT);
    const photo = await loadImage(await drawPhoto(seed));
    // The photo is drawn as a square of 500, wider than the canvas. It starts at (390 - 500) / 2 =
    // -55, so 55 pixels are cut off on either side and the middle stays.
    canvas.getContext('2d').drawImage(photo, (WIDTH - HEIGHT) / 2, 0, HEIGHT, HEIGHT);
    writeFileSync(join(FOLDER, `${name}.jpg`), await canvas.encode('jpeg', 82));
  }
}

drawAll();
