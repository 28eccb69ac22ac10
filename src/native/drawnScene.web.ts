/**
 * Paints a moving landscape from nothing but a seed and a time. `createScene` draws its random
 * numbers once and keeps places and sizes as shares of the picture; `draw` combines them with the
 * seconds and stores nothing, so frames can be asked for in any order and at any size. The layers
 * go from back to front: sky, stars, sun or moon, clouds, hills, a veil of darkness and birds.
 */
type Context = CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D;

/** The sky from night over dawn and noon to dusk: top and bottom colour. */
const SKIES = [
  { top: '#0b1037', bottom: '#3b2667' },
  { top: '#3f4c9a', bottom: '#ffa585' },
  { top: '#2b86d9', bottom: '#bfe9ff' },
  { top: '#3a6fd0', bottom: '#ffe2a8' },
  { top: '#3d2a78', bottom: '#ff7e5f' },
] as const;
/**
 * From the farthest range to the nearest: each stands lower than the one before and is painted
 * over it.
 */
const HILLS = ['#5f7fae', '#3f6f7a', '#2c5a4c', '#173a33'];

export interface Scene {
  /** Draws the view as it is after so many seconds. */
  draw(context: Context, width: number, height: number, seconds: number): void;
}

/**
 * What a phone without a camera sees: hills under a moving sky, different for each seed and each
 * moment, since the app takes two equal pictures for one photo.
 */
export function createScene(seed: number): Scene {
  // The order of the calls below is part of the result: one more or one fewer changes everything
  // after it for the same seed.
  const random = createRandom(seed);
  // A place on the circle of skies, from 0 to just under 5: whole numbers are entries of `SKIES`,
  // fractions lie between two.
  const hour = random() * SKIES.length;
  const lightX = 0.2 + random() * 0.6;
  const ranges = HILLS.map((color, index) => ({
    color,
    level: 0.5 + index * 0.12,
    waves: [0, 1, 2].map(() => ({
      length: 1 + random() * 4,
      size: 0.02 + random() * 0.04,
      shift: random() * 7,
    })),
  }));
  const clouds = [0, 1, 2, 3].map(() => ({
    x: random(),
    y: 0.1 + random() * 0.25,
    size: 0.05 + random() * 0.07,
  }));
  const stars = Array.from({ length: 60 }, () => ({ x: random(), y: random() * 0.5, twinkle: random() * 6 }));
  const birds = [0, 1, 2, 3].map((place) => ({ x: place * 0.05, y: 0.25 + random() * 0.08 }));

  return {
    draw(context, width, height, seconds) {
      // One sky lasts 40 seconds, so a whole day takes 200.
      const time = (hour + seconds / 40) % SKIES.length;
      // 1 at time 0, gone from 1 to 4, then growing again: at 4.5 the distance to the turn of the
      // day is 0.5, which gives 0.5.
      const night = Math.max(0, 1 - Math.min(time, SKIES.length - time));

      const sky = context.createLinearGradient(0, 0, 0, height * 0.75);
      sky.addColorStop(0, skyColor(time, 'top'));
      sky.addColorStop(1, skyColor(time, 'bottom'));
      context.fillStyle = sky;
      context.fillRect(0, 0, width, height);

      context.fillStyle = 'white';
      for (const { x, y, twinkle } of night > 0 ? stars : []) {
        context.globalAlpha = night * (0.6 + 0.4 * Math.sin(seconds * 2 + twinkle));
        circle(context, x * width, y * height, width * 0.002);
      }
      // The stars left their own opacity behind; what follows would be drawn as faintly.
      context.globalAlpha = 1;

      // Sun by day, moon by night, rising and sinking behind the hills.
      const x = lightX * width;
      // Highest at time 2.5, at 0.2 of the height; at time 0 it is down at 0.5, the level of the
      // farthest hills.
      const y = height * (0.5 - 0.3 * Math.sin((time / SKIES.length) * Math.PI));
      const glow = context.createRadialGradient(x, y, 0, x, y, width * 0.4);
      glow.addColorStop(0, 'rgba(255, 244, 214, 0.7)');
      glow.addColorStop(1, 'rgba(255, 244, 214, 0)');
      context.fillStyle = glow;
      context.fillRect(0, 0, width, height);
      context.fillStyle = night > 0.5 ? '#f1f0ff' : '#fff3c4';
      circle(context, x, y, width * 0.06);

      context.fillStyle = `rgba(255, 255, 255, ${0.75 - night * 0.6})`;
      for (const cloud of clouds) {
        // Runs from -0.2 to 1.2 of the width and starts again on the left; bigger clouds drift
        // faster. With x 0.5 and size 0.1, 40 seconds lead to 1.1 - 0.2 = 0.9.
        const left = (((cloud.x + seconds * cloud.size * 0.15) % 1.4) - 0.2) * width;
        const size = cloud.size * width;
        circle(context, left, cloud.y * height, size * 0.6);
        circle(context, left + size * 0.8, cloud.y * height - size * 0.25, size * 0.8);
        circle(context, left + size * 1.7, cloud.y * height, size * 0.55);
        context.fillRect(left, cloud.y * height, size * 1.7, size * 0.55);
      }

      for (const { color, level, waves } of ranges) {
        context.fillStyle = color;
        context.beginPath();
        context.moveTo(0, height);
        for (let step = 0; step <= 40; step++) {
          const place = step / 40;
          // Three waves of at most 0.06 each, so a ridge strays from its level by no more than
          // 0.18 of the height.
          const rise = waves.reduce(
            (sum, { length, size, shift }) => sum + size * Math.sin(place * length * 2 + shift),
            0,
          );
          context.lineTo(place * width, (level - rise) * height);
        }
        context.lineTo(width, height);
        context.fill();
      }
      // Darkens the hills by night. The birds come after it and keep their colour.
      context.fillStyle = `rgba(10, 8, 40, ${night * 0.45})`;
      context.fillRect(0, height * 0.4, width, height);

      context.strokeStyle = 'rgba(20, 20, 40, 0.7)';
      context.lineWidth = width * 0.004;
      for (const bird of birds) {
        // The place in the row shifts the beat by 0, 2, 4 and 6, so the birds don't flap in step.
        const flap = Math.sin(seconds * 9 + bird.x * 40) * 0.008 * width;
        const centre = ((bird.x + seconds * 0.04) % 1.2) * width;
        context.beginPath();
        context.moveTo(centre - width * 0.014, bird.y * height - flap);
        context.lineTo(centre, bird.y * height);
        context.lineTo(centre + width * 0.014, bird.y * height - flap);
        context.stroke();
      }
    },
  };
}

/**
 * Without a new path, each fill would paint the earlier circles again.
 */
function circle(context: Context, x: number, y: number, radius: number) {
  context.beginPath();
  context.arc(x, y, radius, 0, Math.PI * 2);
  context.fill();
}

/**
 * Blends two neighbouring skies. At time 4.6 the upper index 5 is past the end, so dusk passes
 * into the first sky, night. At 0.5 the top's red is halfway between 11 and 63: 37.
 */
function skyColor(time: number, edge: 'top' | 'bottom') {
  const from = SKIES[Math.floor(time)] ?? SKIES[0];
  const to = SKIES[Math.ceil(time)] ?? SKIES[0];
  const share = time % 1;
  const channel = (start: number) =>
    Math.round(
      parseInt(from[edge].slice(start, start + 2), 16) * (1 - share) +
        parseInt(to[edge].slice(start, start + 2), 16) * share,
    );
  return `rgb(${channel(1)}, ${channel(3)}, ${channel(5)})`;
}

/** A repeatable row of numbers from 0 to 1 (mulberry32). */
function createRandom(seed: number) {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    // The shift by 0 makes the number unsigned, and the divisor is one more than the largest, so 1
    // itself never comes out.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}
