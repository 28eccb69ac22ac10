/** Paints what lies over the sky of a weather caption. Run it after a change here: `npx tsx scripts/weatherTextures.ts`. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { createCanvas, type SKRSContext2D } from '@napi-rs/canvas';
import { createRandom } from '../backend/random';

const FOLDER = join(__dirname, '../assets/images/weather');
const WIDTH = 330;
const HEIGHT = 111;

/**
 * The seed fixes every random draw, so painting again gives the same picture. Adding, removing or
 * reordering calls of `random` in a painter changes all that follows them.
 */
function paint(name: string, draw: (context: SKRSContext2D, random: () => number) => void, seed = 1) {
  const canvas = createCanvas(WIDTH, HEIGHT);
  draw(canvas.getContext('2d'), createRandom(seed));
  writeFileSync(join(FOLDER, `${name}.png`), canvas.toBuffer('image/png'));
}

function paintBall(context: SKRSContext2D, x: number, y: number, radius: number, opacity: number) {
  // White that fades from the centre to nothing at the radius. The square filled below just
  // encloses the circle, and its corners stay clear because the last stop is fully transparent.
  const light = context.createRadialGradient(x, y, 0, x, y, radius);
  light.addColorStop(0, `rgba(255, 255, 255, ${opacity})`);
  light.addColorStop(0.5, `rgba(255, 255, 255, ${opacity * 0.7})`);
  light.addColorStop(1, 'rgba(255, 255, 255, 0)');
  context.fillStyle = light;
  context.fillRect(x - radius, y - radius, 2 * radius, 2 * radius);
}

function paintClouds(context: SKRSContext2D, random: () => number) {
  for (let bank = 0; bank < 13; bank++) {
    const x = random() * WIDTH;
    const y = random() * HEIGHT;
    for (let ball = 0; ball < 9; ball++) {
      // Each ball lands up to 55 pixels beside and 11 above or below its bank's centre, with a
      // radius from 14 to 34. At an opacity of 0.08 a single ball hardly shows; overlapping ones
      // add up to a cloud.
      paintBall(context, x + (random() - 0.5) * 110, y + (random() - 0.5) * 22, 14 + random() * 20, 0.08);
    }
  }
}

function paintSnow(context: SKRSContext2D, random: () => number) {
  for (let flake = 0; flake < 34; flake++) {
    paintBall(context, random() * WIDTH, random() * HEIGHT, 3 + random() * 4, 0.95);
  }
}

mkdirSync(FOLDER, { recursive: true });
paint('cloud_cover', paintClouds, 5);
// Same painter, different seeds: the two frames differ in where the flakes lie and how large they
// are.
paint('snow_frame_a', paintSnow, 2);
paint('snow_frame_b', paintSnow, 3);
