import { createCanvas } from '@napi-rs/canvas';
import { createRandom } from '../random';
import { scenes } from './scenes';

/** As large as what phones send; the mark on a shared photo has room there. */
const SIDE = 1020;

/** A picture that could be somebody's photo of that day, the same for the same number. */
export function drawPhoto(seed: number): Promise<Buffer> {
  const canvas = createCanvas(SIDE, SIDE);
  const context = canvas.getContext('2d');
  const random = createRandom(seed);
  context.scale(SIDE, SIDE);
  scenes[Math.floor(random() * scenes.length)]?.(context, random);

  const vignette = context.createRadialGradient(0.5, 0.5, 0.4, 0.5, 0.5, 0.8);
  vignette.addColorStop(0, 'rgba(0, 0, 0, 0)');
  vignette.addColorStop(1, 'rgba(0, 0, 0, 0.35)');
  context.fillStyle = vignette;
  context.fillRect(0, 0, 1, 1);
  return canvas.encode('jpeg', 85);
}
