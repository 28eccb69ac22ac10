/** Paints the launcher icons that people choose from. Run it after a change here: `npx tsx scripts/appIcons.ts`. */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { createCanvas, GlobalFonts, Path2D, type SKRSContext2D } from '@napi-rs/canvas';
import { scenes } from '../backend/photos/scenes';
import { createRandom } from '../backend/random';

const ROOT = join(__dirname, '..');
const FOLDER = join(ROOT, 'assets/png/app_icons');
const SIDE = 192;

const GOLD = '#FFB703';
const DARK = '#1A1200';
const GOLD_LIGHT = ['#FFF1C2', '#FFC83A', '#E89A00'];

/** Draws on a square whose side is 100. */
type Painter = (context: SKRSContext2D) => void;
type Fill = string | readonly string[];

const random = createRandom(7);
const between = (low: number, high: number) => low + random() * (high - low);
const pick = <Item>(items: readonly Item[]) => items[Math.floor(random() * items.length)] as Item;
const times = (count: number, draw: (index: number) => void) => {
  for (let index = 0; index < count; index++) draw(index);
};

function inkOf(context: SKRSContext2D, fill: Fill, [x0, y0, x1, y1] = [0, 0, 100, 100]) {
  if (typeof fill === 'string') return fill;
  const gradient = context.createLinearGradient(x0 ?? 0, y0 ?? 0, x1 ?? 0, y1 ?? 0);
  fill.forEach((color, index) => {
    gradient.addColorStop(index / (fill.length - 1), color);
  });
  return gradient;
}

const ground =
  (fill: Fill): Painter =>
  (context) => {
    context.fillStyle = inkOf(context, fill);
    context.fillRect(0, 0, 100, 100);
  };

/** Puts the origin to a place, with another size and direction, for as long as `draw` takes. */
function at(
  context: SKRSContext2D,
  place: { x: number; y: number; size?: number; turn?: number },
  draw: () => void,
) {
  context.save();
  context.translate(place.x, place.y);
  context.rotate(place.turn ?? 0);
  context.scale(place.size ?? 1, place.size ?? 1);
  draw();
  context.restore();
}

// The logomark in a box of 64, whose middle comes to the origin.
const drawing = readFileSync(join(ROOT, 'assets/drawings/ic_brivet_logomark.svg'), 'utf8');
const mark = new Path2D(/ d="([^"]+)"/.exec(drawing)?.[1]);
mark.moveTo(56, 12);
mark.arc(50, 12, 6, 0, 7);

const withMark = (context: SKRSContext2D, draw: () => void, place = { x: 50, y: 50, size: 1.02 }) =>
  at(context, place, () => {
    context.translate(-33, -32);
    draw();
  });

const logo =
  (fill: Fill, place?: { x: number; y: number; size: number }): Painter =>
  (context) =>
    withMark(
      context,
      () => {
        context.fillStyle = inkOf(context, fill, [10, 4, 50, 60]);
        context.fill(mark, 'evenodd');
      },
      place,
    );

const shade =
  (color: string, blur: number, painter: Painter): Painter =>
  (context) => {
    context.save();
    context.shadowColor = color;
    context.shadowBlur = (blur * SIDE) / 100;
    context.shadowOffsetY = (blur * SIDE) / 300;
    painter(context);
    context.restore();
  };

const outline: Painter = (context) =>
  withMark(context, () => {
    context.strokeStyle = inkOf(context, GOLD_LIGHT, [10, 4, 50, 60]);
    context.lineWidth = 2.6;
    context.stroke(mark);
  });

const raised =
  (face: Fill, side: string): Painter =>
  (context) => {
    times(14, (step) =>
      logo(side, { x: 48 + (14 - step) * 0.45, y: 48 + (14 - step) * 0.45, size: 1.04 })(context),
    );
    logo(face, { x: 48, y: 48, size: 1.04 })(context);
  };

const neon =
  (color: string): Painter =>
  (context) => {
    const tube = (width: number, ink: string, blur: number) =>
      withMark(context, () => {
        context.shadowColor = color;
        context.shadowBlur = blur;
        context.strokeStyle = ink;
        context.lineWidth = width;
        context.lineJoin = 'round';
        context.stroke(mark);
      });
    for (const blur of [60, 34, 16]) tube(3.2, color, blur);
    tube(1.1, '#FFFFFFE0', 4);
  };

/** Cut like a gem: triangles between points of a grid that is slightly out of order. */
const facets =
  (colors: readonly string[]): Painter =>
  (context) => {
    const count = 5;
    const step = 100 / count;
    const isEdge = (index: number) => index === 0 || index === count;
    const points = Array.from({ length: count + 1 }, (_, row) =>
      Array.from({ length: count + 1 }, (_, column) => [
        column * step + (isEdge(column) ? 0 : between(-6, 6)),
        row * step + (isEdge(row) ? 0 : between(-6, 6)),
      ]),
    );
    const triangle = (corners: readonly (readonly number[] | undefined)[]) => {
      context.beginPath();
      for (const [x = 0, y = 0] of corners as number[][]) context.lineTo(x, y);
      context.closePath();
      for (const ink of [pick(colors), `rgba(255, 255, 255, ${between(0, 0.28)})`]) {
        context.fillStyle = ink;
        context.strokeStyle = ink;
        context.lineWidth = 0.2;
        context.fill();
        context.stroke();
      }
    };
    times(count * count, (index) => {
      const [row, column] = [Math.floor(index / count), index % count];
      const [a, b] = [points[row]?.[column], points[row]?.[column + 1]];
      const [c, d] = [points[row + 1]?.[column], points[row + 1]?.[column + 1]];
      triangle([a, b, c]);
      triangle([b, c, d]);
    });
  };

const waves =
  (colors: readonly string[]): Painter =>
  (context) =>
    colors.forEach((color, index) => {
      const top = (index * 100) / colors.length - 6;
      context.beginPath();
      context.moveTo(0, 100);
      for (let x = 0; x <= 100; x += 2) context.lineTo(x, top + 7 * Math.sin(x / 16 + index * 1.9));
      context.lineTo(100, 100);
      context.fillStyle = color;
      context.fill();
    });

const heart = new Path2D('M0 8C-14-1-9-10-4-10C-1.5-10 0-8 0-6.5C0-8 1.5-10 4-10C9-10 14-1 0 8Z');

/** Strews something over the whole square, with the same room for each. */
const strew =
  (count: number, draw: (context: SKRSContext2D) => void, size: [number, number]): Painter =>
  (context) =>
    times(count * count, (index) => {
      const room = 110 / count;
      const row = Math.floor(index / count);
      const place = {
        x: ((index % count) + (row % 2 ? 0.5 : 0)) * room + between(-2, 2),
        y: (row + 0.3) * room + between(-2, 2),
        size: between(...size),
        turn: between(-0.5, 0.5),
      };
      at(context, place, () => draw(context));
    });

const hearts = (colors: readonly string[], count = 5) =>
  strew(
    count,
    (context) => {
      context.fillStyle = pick(colors);
      context.fill(heart);
    },
    [0.6, 1.05],
  );

const flowers = (petals: readonly string[], centre: string) =>
  strew(
    5,
    (context) => {
      context.fillStyle = pick(petals);
      times(6, (petal) => {
        context.beginPath();
        const angle = (petal * Math.PI) / 3;
        context.ellipse(6 * Math.cos(angle), 6 * Math.sin(angle), 5.4, 3.4, angle, 0, 7);
        context.fill();
      });
      context.fillStyle = centre;
      context.beginPath();
      context.arc(0, 0, 3, 0, 7);
      context.fill();
    },
    [0.8, 1.25],
  );

const photos: Painter = (context) => {
  const places = [
    { x: 28, y: 30, turn: -0.2 },
    { x: 72, y: 27, turn: 0.16 },
    { x: 30, y: 74, turn: 0.13 },
    { x: 73, y: 72, turn: -0.12 },
  ];
  places.forEach((place, index) => {
    at(context, { ...place, size: 42 }, () => {
      context.translate(-0.5, -0.5);
      context.fillStyle = 'white';
      context.beginPath();
      context.roundRect(-0.07, -0.07, 1.14, 1.14, 0.16);
      context.fill();
      context.beginPath();
      context.roundRect(0, 0, 1, 1, 0.11);
      context.clip();
      scenes[(index * 2) % scenes.length]?.(context, random);
    });
  });
};

const bigHeart = (fill: Fill) =>
  shade('#00000066', 4, (context) =>
    at(context, { x: 50, y: 52, size: 2.5 }, () => {
      context.fillStyle = inkOf(context, fill, [0, -10, 0, 8]);
      context.fill(heart);
    }),
  );

const notebook: Painter = (context) => {
  const line = (color: string, width: number, from: [number, number], to: [number, number]) => {
    context.strokeStyle = color;
    context.lineWidth = width;
    context.beginPath();
    context.moveTo(...from);
    context.lineTo(...to);
    context.stroke();
  };
  times(9, (index) => line('#8FB9E0', 0.9, [0, 12 + index * 10], [100, 12 + index * 10]));
  line('#F08A8A', 1, [20, 0], [20, 100]);
  context.fillStyle = '#00000038';
  times(4, (index) => {
    context.beginPath();
    context.arc(9, 14 + index * 24, 3.4, 0, 7);
    context.fill();
  });
};

const tunnel: Painter = (context) =>
  times(9, (index) => {
    const edge = index * 5.6;
    context.fillStyle = `hsl(${250 + index * 17}, ${70 + index * 3}%, ${16 + index * 6}%)`;
    context.beginPath();
    context.roundRect(edge, edge, 100 - 2 * edge, 100 - 2 * edge, 26 - index * 2);
    context.fill();
  });

const chain: Painter = (context) => {
  context.strokeStyle = inkOf(context, GOLD_LIGHT);
  context.lineWidth = 1.8;
  context.setLineDash([2.6, 1.4]);
  for (const x of [4, 96]) {
    context.beginPath();
    context.moveTo(x, -2);
    context.quadraticCurveTo(x < 50 ? 18 : 78, 26, 41, 33);
    context.stroke();
  }
  context.setLineDash([]);
  context.beginPath();
  context.arc(40.5, 34.5, 3.4, 0, 7);
  context.stroke();
};

const horseshoe: Painter = (context) => {
  context.strokeStyle = inkOf(context, GOLD_LIGHT);
  context.lineWidth = 12;
  context.beginPath();
  context.ellipse(50, 48, 31, 34, 0, Math.PI * 0.68, Math.PI * 2.32);
  context.stroke();
  context.fillStyle = '#8E1010';
  times(7, (index) => {
    const angle = Math.PI * (0.78 + index * 0.24);
    context.beginPath();
    context.arc(50 + 31 * Math.cos(angle), 48 + 34 * Math.sin(angle), 1.7, 0, 7);
    context.fill();
  });
};

const beta: Painter = (context) => {
  context.fillStyle = DARK;
  context.fillRect(0, 78, 100, 22);
  context.fillStyle = GOLD;
  context.font = '14px Nunito';
  context.textAlign = 'center';
  context.fillText('BETA', 50, 94);
};

const softShade = (painter: Painter) => shade('#00000059', 5, painter);
const onHeart = logo('#FFFFFF', { x: 50, y: 48, size: 0.38 });
const white = softShade(logo('#FFFFFF'));

const icons: Record<string, readonly Painter[]> = {
  default: [ground(GOLD), logo(DARK, { x: 50, y: 41, size: 0.88 }), beta],
  gold: [ground(GOLD), logo(DARK)],
  year_of_the_horse: [
    ground(['#E3342B', '#A80F14']),
    softShade(horseshoe),
    logo(GOLD_LIGHT, { x: 50, y: 50, size: 0.56 }),
  ],
  gold_on_black_outline: [ground('#0B0A0A'), outline],
  gold_on_black: [ground(['#24201A', '#0B0A0A']), logo(GOLD_LIGHT)],
  black_on_gold: [ground(GOLD_LIGHT), logo('#0B0A0A')],
  pastel_3d_gold: [ground(['#FFE7A8', '#FFC94F']), raised('#FFF8E3', '#D9981C')],
  pastel_3d_pink: [ground(['#FFC9E0', '#FF9AC6']), raised('#FFF1F7', '#D65C94')],
  pastel_3d_blue: [ground(['#BFE0FF', '#86C1FF']), raised('#F0F8FF', '#4285CC')],
  pastel_3d_green: [ground(['#C4F0C0', '#8FDB89']), raised('#F1FCF0', '#4B9E45')],
  gem_bg_mono: [facets(['#2A2A2E', '#55555C', '#8A8A93', '#3C3C42']), white],
  gem_bg_multi: [facets(['#FF5D73', '#FFB703', '#2EC4B6', '#3A86FF', '#8338EC']), white],
  gem_bg_pink: [facets(['#FF4F9A', '#FF85BC', '#D92D7B', '#FF6AAE']), white],
  gem_bg_candy: [facets(['#FF9DE2', '#9DE7FF', '#C7A0FF', '#FFC9A0']), white],
  neon_yellow: [ground('#0A0906'), neon('#FFE600')],
  neon_pink: [ground('#0B060A'), neon('#FF2DA6')],
  neon_blue: [ground('#05080D'), neon('#1FA8FF')],
  neon_green: [ground('#050B07'), neon('#2BFF6A')],
  notebook: [ground('#FBF8EF'), notebook, logo('#24408E', { x: 58, y: 51, size: 0.96 })],
  photos_hearts: [ground(['#FFE3EC', '#FFB8CE']), photos, bigHeart(['#FF7A9C', '#F22E5F']), onHeart],
  photos_hearts_black: [ground('#0B0A0A'), photos, bigHeart(['#3A3636', '#0B0A0A']), onHeart],
  tunnel: [tunnel, logo('#FFFFFF', { x: 50, y: 50, size: 0.62 })],
  pendant: [ground(['#3B1D4F', '#190A24']), chain, softShade(logo(GOLD_LIGHT, { x: 55, y: 62, size: 0.86 }))],
  waves_gold: [ground('#FFF1C2'), waves(['#FFE08A', '#FFCB45', '#FFB703', '#E89A00']), white],
  waves_black: [ground('#4A4A4F'), waves(['#3A3A3F', '#2A2A2E', '#1B1B1E', '#0B0A0A']), white],
  waves_blue: [ground('#BFE6FF'), waves(['#7CC6FF', '#3EA2FF', '#1F7AE8', '#1556B8']), white],
  waves_purple: [ground('#E3CCFF'), waves(['#C49BFF', '#A06BFA', '#7D42E3', '#5A24B8']), white],
  flowers_autumn: [ground('#6B2E12'), flowers(['#E8752B', '#F2A541', '#C9432A'], '#FFE3A3'), white],
  flowers_beige: [ground('#E9DCC6'), flowers(['#FFFBF2', '#F6E7CB'], '#D9A860'), softShade(logo('#7A5A36'))],
  flowers_magenta: [ground('#7E0F55'), flowers(['#FF4FB0', '#E02A92', '#FF8CCB'], '#FFE66B'), white],
  flowers_pink: [ground('#FFD3E2'), flowers(['#FFFFFF', '#FF9DBF'], '#FFC83A'), softShade(logo('#D9356F'))],
  flat_yellow: [ground('#FFD60A'), logo('#FFFFFF')],
  flat_pink: [ground('#FF5C9E'), logo('#FFFFFF')],
  flat_blue: [ground('#2F8BFF'), logo('#FFFFFF')],
  flat_purple: [ground('#8E4DFF'), logo('#FFFFFF')],
  light_hearts: [ground(['#FFF5F8', '#FFE3EB']), hearts(['#FFC2D3', '#FFD6E1', '#FFB0C6']), logo('#FF4F7E')],
};

GlobalFonts.registerFromPath(
  join(ROOT, 'node_modules/@expo-google-fonts/nunito/900Black/Nunito_900Black.ttf'),
  'Nunito',
);
mkdirSync(FOLDER, { recursive: true });
for (const [name, painters] of Object.entries(icons)) {
  const canvas = createCanvas(SIDE, SIDE);
  const context = canvas.getContext('2d');
  context.scale(SIDE / 100, SIDE / 100);
  for (const paint of painters) paint(context);
  writeFileSync(join(FOLDER, `ic_${name}.png`), canvas.toBuffer('image/png'));
}
