/**
 * Paints a landscape on a canvas from nothing but a seed and a time. `createScene` draws all
 * random choices once, and `draw` then computes every position and colour from `seconds`, keeping
 * no state between calls, so moments can be drawn in any order. Everything is measured in a unit
 * square with y growing downwards, and is painted from back to front: sky, stars, light, clouds,
 * birds, hills.
 */
type Context = CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D;

/** The round of a day, from night to night: the sky's upper and lower edge and the far and near hills. */
const HOURS = [
  { top: '#0b1037', bottom: '#3b2667', far: '#2b2f5c', near: '#0a1226' },
  { top: '#3f4c9a', bottom: '#ffa585', far: '#8a6f9c', near: '#23324a' },
  { top: '#2b86d9', bottom: '#bfe9ff', far: '#7fb0c9', near: '#1f5c46' },
  { top: '#3a6fd0', bottom: '#ffe2a8', far: '#9aa88f', near: '#23573a' },
  { top: '#3d2a78', bottom: '#ff7e5f', far: '#9c5a7c', near: '#2a2140' },
] as const;
/**
 * With five entries in `HOURS`, a whole round takes 200 seconds.
 */
const SECONDS_PER_HOUR = 40;
const HILL_RANGES = 4;

export interface Scene {
  /** Draws the view on a square as it is after so many seconds. */
  draw(context: Context, side: number, seconds: number): void;
}

/**
 * What a phone without a camera sees: hills under a moving sky, different for each seed and each
 * moment, so that people and tests can tell their photos apart.
 */
export function createScene(seed: number): Scene {
  // All parts take their numbers from this one row, so an added or moved call changes everything
  // after it for the same seed.
  const random = createRandom(seed);
  const many = <Thing>(count: number, create: (index: number) => Thing) =>
    Array.from({ length: count }, (_, index) => create(index));

  const firstHour = random() * HOURS.length;
  const lightX = 0.2 + random() * 0.6;
  const stars = many(50, () => ({ x: random(), y: random() * 0.45, phase: random() * 6 }));
  const clouds = many(3, () => ({
    x: random() * 1.4,
    y: 0.12 + random() * 0.22,
    size: 0.05 + random() * 0.05,
  }));
  const birds = many(4, (index) => ({ x: index * 0.05, y: 0.24 + random() * 0.08 }));
  const hills = many(HILL_RANGES, (index) => createHill(0.52 + index * 0.12, random));

  return {
    draw(context, side, seconds) {
      const time = (firstHour + seconds / SECONDS_PER_HOUR) % HOURS.length;
      // 1 at time 0, 0 from 1 to 4, then rising again: at 4.5 it is 0.5.
      const night = Math.max(0, 1 - Math.min(time, HOURS.length - time));
      context.save();
      context.scale(side, side);

      const sky = context.createLinearGradient(0, 0, 0, 0.7);
      sky.addColorStop(0, colorAt(time, 'top'));
      sky.addColorStop(1, colorAt(time, 'bottom'));
      context.fillStyle = sky;
      // The farthest hills reach down to 0.67 at the lowest (0.52 + 3 × 0.05), so a sky that ends
      // at 0.8 leaves no gap.
      context.fillRect(0, 0, 1, 0.8);

      if (night > 0) {
        for (const { x, y, phase } of stars) {
          context.fillStyle = `rgba(255, 255, 255, ${night * (0.6 + 0.4 * Math.sin(seconds * 2 + phase))})`;
          context.fillRect(x, y, 0.004, 0.004);
        }
      }

      // The sun by day and the moon by night, rising and sinking behind the hills.
      const lightY = 0.5 - 0.3 * Math.sin((time / HOURS.length) * Math.PI);
      const glow = context.createRadialGradient(lightX, lightY, 0, lightX, lightY, 0.3);
      glow.addColorStop(0, `rgba(255, 244, 214, ${0.6 - night * 0.4})`);
      glow.addColorStop(1, 'rgba(255, 244, 214, 0)');
      context.fillStyle = glow;
      context.fillRect(lightX - 0.3, lightY - 0.3, 0.6, 0.6);
      context.fillStyle = night > 0.5 ? '#eceaff' : '#fff3c4';
      context.beginPath();
      context.arc(lightX, lightY, 0.055, 0, Math.PI * 2);
      context.fill();

      context.fillStyle = `rgba(255, 255, 255, ${0.85 - night * 0.7})`;
      // Larger clouds drift faster. Each runs from -0.3 to 1.1, and as the widest covers less than
      // 0.23, it is out of sight when it jumps back.
      for (const { x, y, size } of clouds)
        drawCloud(context, ((x + seconds * size * 0.15) % 1.4) - 0.3, y, size);

      context.strokeStyle = 'rgba(20, 20, 40, 0.7)';
      context.lineWidth = 0.004;
      for (const { x, y } of birds) {
        drawBird(context, (x + seconds * 0.04) % 1.2, y, Math.sin(seconds * 9 + x * 40) * 0.008);
      }

      // Nearer hills must come later to cover the farther ones; the shares of the near colour are
      // 0, 1/3, 2/3 and 1.
      hills.forEach((hill, index) => {
        context.fillStyle = mix(colorAt(time, 'far'), colorAt(time, 'near'), index / (HILL_RANGES - 1));
        context.fill(hill);
      });
      context.restore();
    },
  };
}

function createHill(level: number, random: () => number) {
  const waves = [0, 1, 2].map(() => ({
    length: 2 + random() * 8,
    size: 0.02 + random() * 0.03,
    shift: random() * 7,
  }));
  const heightAt = (x: number) =>
    waves.reduce((height, { length, size, shift }) => height - size * Math.sin(x * length + shift), level);

  const hill = new Path2D();
  hill.moveTo(0, 1);
  for (let x = 0; x <= 1; x += 0.025) hill.lineTo(x, heightAt(x));
  // Added steps of 0.025 may miss 1 by a rounding error, so the right edge gets its own point.
  hill.lineTo(1, heightAt(1));
  hill.lineTo(1, 1);
  hill.closePath();
  // Firs grow nearer the viewer, and larger.
  const trees = Math.round(random() * 8 * (level - 0.5) * 4);
  // At level 0.52 there is one tree at most, at 0.88 up to 12.
  for (let tree = 0; tree < trees; tree++) {
    const x = random();
    const size = 0.12 * (level - 0.45) * (0.7 + random() * 0.6);
    // Set a little below the ridge, so that no corner hangs in the air on a slope.
    const foot = heightAt(x) + size * 0.3;
    // Three overlapping triangles, each narrower and higher. They run clockwise like the hill
    // itself; the other way round, the overlaps would cancel out and become holes when filled.
    for (const part of [0, 0.6, 1.2]) {
      hill.moveTo(x - size * (0.6 - part * 0.2), foot - size * part);
      hill.lineTo(x, foot - size * (part + 1.3));
      hill.lineTo(x + size * (0.6 - part * 0.2), foot - size * part);
      hill.closePath();
    }
  }
  return hill;
}

function drawCloud(context: Context, x: number, y: number, size: number) {
  context.beginPath();
  context.arc(x, y, size * 0.55, Math.PI / 2, Math.PI * 1.5);
  context.arc(x + size * 0.8, y - size * 0.35, size * 0.75, Math.PI, Math.PI * 2);
  context.arc(x + size * 1.7, y, size * 0.55, Math.PI * 1.5, Math.PI / 2);
  context.fill();
}

function drawBird(context: Context, x: number, y: number, flap: number) {
  context.beginPath();
  context.moveTo(x - 0.014, y - flap);
  context.lineTo(x, y);
  context.lineTo(x + 0.014, y - flap);
  context.stroke();
}

function colorAt(time: number, part: keyof (typeof HOURS)[number]) {
  // After the last entry comes the first: at 4.5 `Math.ceil` gives 5, which isn't there, so the
  // colour lies halfway between entries 4 and 0.
  const before = HOURS[Math.floor(time)] ?? HOURS[0];
  const after = HOURS[Math.ceil(time)] ?? HOURS[0];
  return mix(before[part], after[part], time % 1);
}

function mix(from: string, to: string, share: number) {
  const channels = [1, 3, 5].map((start) => {
    const [a, b] = [from, to].map((color) => Number.parseInt(color.slice(start, start + 2), 16)) as [
      number,
      number,
    ];
    // Halfway from 00 to ff is 127.5, rounded to 128, so "80"; values below 16 need the leading
    // zero to keep the colour at six digits.
    return Math.round(a + (b - a) * share)
      .toString(16)
      .padStart(2, '0');
  });
  return `#${channels.join('')}`;
}

/** A repeatable row of numbers from 0 to 1 (mulberry32). */
function createRandom(seed: number) {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    // `>>> 0` makes the 32 bits unsigned, and dividing by 2^32 keeps the result below 1.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}
