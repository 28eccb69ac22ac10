/*
 * Paints made-up photos on a unit square, each scene from back to front, so that later shapes
 * cover earlier ones. The helpers at the top fill bands, glows, discs and ridges, and the scenes
 * combine them with colours and places taken from `random`. Since the numbers come in a fixed row,
 * the order and count of `random()` calls are part of the picture: one call more or less changes
 * all that is drawn after it for the same seed.
 */
import type { SKRSContext2D } from '@napi-rs/canvas';

/** Draws on a square whose side is 1. `random` gives the next of a repeatable row of numbers from 0 to 1. */
type Scene = (context: SKRSContext2D, random: () => number) => void;

type Stops = readonly string[];

/**
 * Hue is an angle, so the scenes may go past 360: 370 is the same as 10.
 */
const hsl = (hue: number, saturation: number, lightness: number, opacity = 1) =>
  `hsla(${hue}, ${saturation}%, ${lightness}%, ${opacity})`;

function paint(context: SKRSContext2D, stops: Stops, top = 0, bottom = 1) {
  const gradient = context.createLinearGradient(0, top, 0, bottom);
  stops.forEach((stop, index) => {
    // Spreads the colours evenly: three of them sit at 0, 0.5 and 1. It takes at least two, as one
    // alone would divide 0 by 0.
    gradient.addColorStop(index / (stops.length - 1), stop);
  });
  context.fillStyle = gradient;
  context.fillRect(0, top, 1, bottom - top);
}

/** Light that fades outwards: the sun's glow, fog, lamps out of focus. */
function glow(context: SKRSContext2D, x: number, y: number, radius: number, stops: Stops) {
  const gradient = context.createRadialGradient(x, y, 0, x, y, radius);
  stops.forEach((stop, index) => {
    gradient.addColorStop(index / (stops.length - 1), stop);
  });
  context.fillStyle = gradient;
  // The gradient's last colour goes on beyond the radius into the corners of this square, so it
  // has to be fully transparent or the square's edges show.
  context.fillRect(x - radius, y - radius, 2 * radius, 2 * radius);
}

/**
 * Leaves its ellipse as the current path, which cityLights then outlines.
 */
function disc(context: SKRSContext2D, x: number, y: number, radius: number, color: string, flatness = 1) {
  context.fillStyle = color;
  context.beginPath();
  context.ellipse(x, y, radius, radius * flatness, 0, 0, Math.PI * 2);
  context.fill();
}

const times = (count: number, draw: (index: number) => void) => {
  for (let index = 0; index < count; index++) draw(index);
};

/** A ridge from edge to edge, filled down to the ground. */
function ridge(context: SKRSContext2D, random: () => number, level: number, height: number, fill: string) {
  // Four sine waves added up, from broad to fine. `length` is how many radians a wave covers
  // across the picture, so a larger one means more bumps. Sizes shrink as they get finer: a height
  // of 0.06 gives about 0.06, 0.023, 0.013 and 0.009.
  const waves = [2, 4.5, 9, 19].map((length, index) => ({
    length: length * (0.8 + 0.4 * random()),
    size: height / (index + 1) ** 1.4,
    shift: random() * 7,
  }));
  context.fillStyle = fill;
  context.beginPath();
  context.moveTo(0, 1);
  // Adding 0.01 a hundred times can end slightly above 1; the slack keeps the last point at the
  // right edge.
  for (let x = 0; x <= 1.001; x += 0.01) {
    context.lineTo(
      x,
      waves.reduce((y, { length, size, shift }) => y - size * Math.sin(x * length + shift), level),
    );
  }
  context.lineTo(1, 1);
  context.fill();
}

const mountains: Scene = (context, random) => {
  const hue = 200 + random() * 60;
  const light = random() < 0.5 ? 35 : 345;
  paint(context, [hsl(hue, 55, 45), hsl(light, 80, 78), hsl(light + 15, 90, 88)], 0, 0.75);
  const x = 0.2 + random() * 0.6;
  glow(context, x, 0.42, 0.4, [hsl(45, 100, 94), hsl(40, 100, 80, 0.35), hsl(40, 100, 80, 0)]);
  disc(context, x, 0.42, 0.035, hsl(48, 100, 95));
  // Each ridge stands lower and darker than the one behind it: levels go from 0.5 to 0.9,
  // lightness from 68 to 16.
  times(5, (layer) => {
    ridge(context, random, 0.5 + layer * 0.1, 0.06, hsl(hue + 5 * layer, 18 + layer * 6, 68 - layer * 13));
  });
};

const sea: Scene = (context, random) => {
  const warm = 5 + random() * 35;
  const horizon = 0.5 + random() * 0.12;
  paint(context, [hsl(230 + random() * 40, 45, 35), hsl(warm, 75, 62), hsl(warm + 20, 95, 78)], 0, horizon);
  const x = 0.25 + random() * 0.5;
  glow(context, x, horizon - 0.05, 0.45, [hsl(50, 100, 92), hsl(35, 100, 70, 0.4), hsl(30, 100, 70, 0)]);
  disc(context, x, horizon - 0.06, 0.05, hsl(50, 100, 94));
  paint(context, [hsl(warm + 10, 60, 62), hsl(215, 45, 38), hsl(220, 55, 18)], horizon, 1);
  times(90, (index) => {
    // Glints on the water crowd at the horizon and get wider and fainter towards the viewer. Glint
    // 45 of 90 has a depth of 0.33, so it lies a third of the way down the water, not halfway.
    const depth = (index / 90) ** 1.6;
    const width = (0.02 + depth * 0.12) * (0.5 + random());
    const spread = (random() - 0.5) * (0.12 + depth * 0.5);
    context.fillStyle = hsl(45, 100, 85, 0.5 * (1 - depth * 0.7));
    context.fillRect(x + spread - width / 2, horizon + depth * (1 - horizon), width, 0.002 + depth * 0.005);
  });
};

const cityLights: Scene = (context, random) => {
  const hue = random() * 360;
  paint(context, [hsl(hue, 40, 8), hsl(hue + 30, 45, 16), hsl(hue + 50, 50, 6)]);
  times(60, () => {
    // The power below 1 pushes the lamps downwards: 0.5 becomes 0.62, which puts y at 0.61.
    const [x, y] = [random(), 0.15 + random() ** 0.7 * 0.75];
    const radius = 0.015 + random() * 0.065;
    // Picks a hue anew at each call, so a lamp's rim may differ in colour from its inside.
    const color = (opacity: number) =>
      hsl([40, 25, 350, 200, hue][Math.floor(random() * 5)] ?? 40, 95, 65, opacity);
    disc(context, x, y, radius, color(0.1 + random() * 0.35));
    context.lineWidth = 0.002;
    context.strokeStyle = color(0.5);
    context.stroke();
  });
};

const coffee: Scene = (context, random) => {
  const wood = 18 + random() * 16;
  paint(context, [hsl(wood, 35, 40), hsl(wood, 40, 26)]);
  times(70, () => {
    context.fillStyle = hsl(wood, 35, random() < 0.5 ? 18 : 52, 0.12);
    context.fillRect(0, random(), 1, 0.002 + random() * 0.01);
  });
  const [x, y] = [0.4 + random() * 0.2, 0.46 + random() * 0.12];
  // The shadow, moved right and down, has to be there before the saucer covers its middle.
  glow(context, x + 0.05, y + 0.07, 0.46, [
    hsl(wood, 50, 5, 0.85),
    hsl(wood, 50, 5, 0.5),
    hsl(wood, 50, 5, 0),
  ]);
  const china = random() * 360;
  disc(context, x, y, 0.34, hsl(china, 25, 86));
  disc(context, x, y, 0.3, hsl(china, 20, 93));
  disc(context, x + 0.26, y - 0.1, 0.07, hsl(china, 25, 80));
  disc(context, x, y, 0.215, hsl(china, 30, 80));
  disc(context, x, y, 0.2, hsl(25, 60, 22));
  disc(context, x, y, 0.185, hsl(28, 60, 42));
  const petals = 3 + Math.floor(random() * 3);
  times(petals, (petal) => {
    // Smaller discs on top of larger ones, pale and brown in turn and each 0.03 higher, leave the
    // rings of a pattern in the milk.
    const size = 0.13 - petal * 0.024;
    disc(context, x, y + 0.05 - petal * 0.03, size, hsl(36, 70, petal % 2 ? 42 : 88), 0.8);
  });
};

const forest: Scene = (context, random) => {
  const hue = 30 + random() * 110;
  paint(context, [hsl(hue + 20, 55, 82), hsl(hue, 40, 62), hsl(hue, 40, 25)]);
  glow(context, 0.3 + random() * 0.4, 0.25, 0.5, [hsl(55, 100, 95, 0.9), hsl(55, 100, 85, 0)]);
  times(5, (layer) => {
    // Far layers have more and thinner trunks: seven of 0.012 at the back, three of 0.051 to 0.085
    // in front.
    times(7 - layer, () => {
      const width = 0.012 + layer * 0.014 * (0.7 + random() * 0.6);
      const x = random();
      context.fillStyle = hsl(hue - 15, 25, 52 - layer * 10);
      context.fillRect(x, 0, width, 0.72 + layer * 0.06);
    });
    ridge(context, random, 0.7 + layer * 0.06, 0.02, hsl(hue, 35, 48 - layer * 9));
    // A thin veil over all that is there so far. The back layer ends up under five of them and the
    // front one under one, which makes the distance hazy.
    context.fillStyle = hsl(hue + 20, 50, 85, 0.12);
    context.fillRect(0, 0, 1, 1);
  });
};

const skyline: Scene = (context, random) => {
  const hue = 230 + random() * 70;
  paint(context, [hsl(hue, 55, 22), hsl(hue + 60, 55, 50), hsl(25, 90, 70)], 0, 0.85);
  times(3, (layer) => {
    // The step is at the end of the body, as each house has its own width; starting left of 0 lets
    // the edge cut the first one.
    for (let x = -0.05; x < 1; ) {
      const width = 0.06 + random() * 0.09;
      const top = 0.38 + layer * 0.13 + random() * 0.2;
      context.fillStyle = hsl(hue, 35, 32 - layer * 11);
      context.fillRect(x, top, width, 1 - top);
      for (let row = top + 0.02; row < 0.98; row += 0.025) {
        // The margin keeps the last window inside the wall: a house 0.06 wide gets columns at
        // 0.01, 0.028 and 0.046, the last ending at 0.055.
        for (let column = x + 0.01; column < x + width - 0.012; column += 0.018) {
          // Leaves about two windows in three dark.
          if (random() > 0.35) continue;
          context.fillStyle = hsl(40 + random() * 15, 95, 70, 0.35 + layer * 0.25);
          context.fillRect(column, row, 0.009, 0.012);
        }
      }
      x += width + random() * 0.02;
    }
  });
};

const snow: Scene = (context, random) => {
  const hue = 205 + random() * 40;
  paint(context, [hsl(hue, 45, 30), hsl(hue, 45, 62), hsl(hue - 10, 50, 86)]);
  times(3, (layer) => {
    times(6 - layer, () => {
      const [x, foot, height] = [random(), 0.72 + layer * 0.1, 0.16 + layer * 0.09 + random() * 0.08];
      // A fir of four triangles, each narrower than the one below. They rise by height / 4.4 but
      // are height / 2.4 tall, so they overlap, and the tip ends about 1.1 heights above the foot.
      times(4, (branch) => {
        const [y, width] = [foot - (height * branch) / 4.4, (height * (1 - branch * 0.2)) / 3];
        context.fillStyle = hsl(hue - 20, 30, 45 - layer * 12);
        context.beginPath();
        context.moveTo(x - width, y);
        context.lineTo(x, y - height / 2.4);
        context.lineTo(x + width, y);
        context.fill();
      });
    });
    ridge(context, random, 0.74 + layer * 0.1, 0.025, hsl(hue, 45, 84 + layer * 5));
  });
  // The fourth power makes most flakes tiny: 0.5 gives a radius of 0.0034, while the largest come
  // near 0.024.
  times(110, () => disc(context, random(), random(), 0.002 + random() ** 4 * 0.022, hsl(0, 0, 100, 0.55)));
};

const flowers: Scene = (context, random) => {
  const leaf = 85 + random() * 50;
  paint(context, [hsl(leaf, 45, 55), hsl(leaf, 50, 28)]);
  times(30, () =>
    disc(context, random(), random(), 0.03 + random() * 0.12, hsl(leaf + random() * 30, 60, 65, 0.13)),
  );
  // Runs from 300 over red to 70, which keeps the blossoms clear of green and blue; 417, for one,
  // becomes 57.
  const hue = (300 + random() * 130) % 360;
  times(6, (index) => {
    const size = 0.06 + index * 0.014 + random() * 0.03;
    const [x, y] = [0.1 + random() * 0.8, 0.15 + random() * 0.65];
    context.strokeStyle = hsl(leaf, 45, 25);
    context.lineWidth = size / 9;
    context.beginPath();
    context.moveTo(x, y);
    // Ends below the picture, so that no stem stops in mid-air.
    context.quadraticCurveTo(x + 0.05, y + 0.3, x - 0.02, 1.1);
    context.stroke();
    times(9, (petal) => {
      // Petals stand 40 degrees apart; adding the index turns each flower differently.
      const angle = (petal / 9) * Math.PI * 2 + index;
      disc(
        context,
        x + Math.cos(angle) * size * 0.62,
        y + Math.sin(angle) * size * 0.62,
        size * 0.42,
        hsl(hue + random() * 12, 80, 62 + random() * 14, 0.92),
      );
    });
    disc(context, x, y, size * 0.36, hsl(46, 95, 55));
  });
};

const starryNight: Scene = (context, random) => {
  const hue = 215 + random() * 50;
  paint(context, [hsl(hue, 60, 8), hsl(hue + 10, 55, 22), hsl(hue - 30, 50, 40)], 0, 0.85);
  // Overlapping glows climb from 0.65 at the left edge to 0.065 at the right and merge into one
  // slanting band.
  times(14, (index) =>
    glow(context, index / 13, 0.65 - index * 0.045, 0.16, [
      hsl(hue + 50, 70, 75, 0.16),
      hsl(hue + 50, 70, 75, 0),
    ]),
  );
  // The sixth power leaves few stars much larger than the smallest.
  times(260, () =>
    disc(context, random(), random() * 0.8, 0.0008 + random() ** 6 * 0.003, hsl(50, 60, 95, 0.9)),
  );
  ridge(context, random, 0.78, 0.04, hsl(hue, 50, 8));
  const x = 0.3 + random() * 0.4;
  glow(context, x, 0.88, 0.2, [hsl(35, 100, 60, 0.7), hsl(30, 100, 50, 0)]);
  context.fillStyle = hsl(32, 95, 62);
  context.beginPath();
  context.moveTo(x - 0.09, 0.93);
  context.lineTo(x, 0.8);
  context.lineTo(x + 0.09, 0.93);
  context.fill();
};

const balloons: Scene = (context, random) => {
  const hue = 190 + random() * 30;
  paint(context, [hsl(hue, 70, 48), hsl(hue, 65, 78), hsl(35, 80, 88)]);
  times(12, () =>
    disc(context, random(), 0.55 + random() * 0.3, 0.06 + random() * 0.08, hsl(0, 0, 100, 0.3), 0.35),
  );
  ridge(context, random, 0.88, 0.03, hsl(110, 25, 40));
  times(5, (index) => {
    const size = 0.035 + index * 0.018 + random() * 0.02;
    const [x, y] = [0.12 + random() * 0.76, 0.15 + random() * 0.5];
    const color = random() * 360;
    // Ellipses of equal height, each a fifth of the full width narrower than the last, leave only
    // their sides visible, which look like upright stripes in two colours.
    times(5, (stripe) => {
      context.fillStyle = hsl(color + (stripe % 2) * 45, 80, 56);
      context.beginPath();
      context.ellipse(x, y, size * (1 - stripe * 0.2), size * 1.12, 0, 0, Math.PI * 2);
      context.fill();
    });
    context.fillStyle = hsl(25, 45, 28);
    context.fillRect(x - size * 0.16, y + size * 1.45, size * 0.32, size * 0.24);
  });
};

/**
 * drawPhoto picks by position with its first random number, so adding, removing or moving a scene
 * changes which one a seed gets.
 */
export const scenes: readonly Scene[] = [
  mountains,
  coffee,
  sea,
  skyline,
  flowers,
  cityLights,
  forest,
  balloons,
  starryNight,
  snow,
];
