import type { Backend } from '../backend';
import { Timestamp } from '../documents/timestamp';
import { momentsIn } from '../moments';

const HOUR = 60 * 60 * 1000;

const CAPTIONS = [
  'Good morning from the hill',
  'Look at that sky',
  undefined,
  'Wish you were here',
  'Nearly home',
  undefined,
  'The long way round',
];

interface Sample {
  /** The two people who send them to each other, in turn. */
  between: [string, string];
  count: number;
}

/** Fills two histories with drawn landscapes, one for each hour that has passed. */
export function addSampleMoments(backend: Backend, { between, count }: Sample) {
  const now = Math.floor(Date.now() / 1000) * 1000;
  // A large history needs many moments, not many files.
  const pictures = Array.from({ length: Math.min(count, 24) }, (_, index) => {
    const path = `users/${between[index % 2]}/moments/thumbnails/sample-${count}-${index}.svg`;
    return addSamplePicture(backend, path, index);
  });
  for (let index = count - 1; index >= 0; index--) {
    const [user, friend] = index % 2 === 0 ? between : between.toReversed();
    const text = CAPTIONS[index % CAPTIONS.length];
    momentsIn(backend).add({
      user: user as string,
      recipients: [friend as string],
      date: Timestamp.fromMillis(now - (index + 1) * HOUR),
      thumbnail_url: pictures[index % pictures.length] as string,
      md5: `sample-${user}-${index}`,
      caption: text,
      overlays: text ? [textCaption(text)] : undefined,
    });
  }
}

/** Gives the address of a drawn landscape, another for each number. */
export const addSamplePicture = ({ files }: Pick<Backend, 'files'>, path: string, seed: number) =>
  files.put({ bucket: 'default', path }, drawLandscape(seed));

export const textCaption = (text: string) => ({
  overlay_id: 'caption:standard',
  overlay_type: 'caption',
  alt_text: text,
  data: {
    type: 'standard',
    text,
    text_color: '#FFFFFFE6',
    background: { colors: [], material_blur: 'ultra_thin' },
  },
});

/** Hills under a sky, each with colours of its own. */
function drawLandscape(seed: number) {
  const hue = (seed * 47 + 200) % 360;
  const lightX = 90 + ((seed * 83) % 220);
  const rise = (seed * 29) % 60;
  const hill = (y: number, bend: number, lightness: number) =>
    `<path d="M0 ${y}C120 ${y - bend} 260 ${y + bend} 400 ${y - bend / 2}V400H0z" fill="hsl(${hue + 40} 35% ${lightness}%)"/>`;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="1080" height="1080" viewBox="0 0 400 400">
  <linearGradient id="sky" x2="0" y2="1"><stop stop-color="hsl(${hue} 70% 45%)"/><stop offset=".7" stop-color="hsl(${hue + 60} 85% 80%)"/></linearGradient>
  <rect width="400" height="400" fill="url(#sky)"/>
  <circle cx="${lightX}" cy="${110 + rise}" r="30" fill="#FFF3C4"/>
  ${hill(250, 40 + rise, 45)}${hill(300, -30 - rise, 30)}${hill(350, 25, 18)}
</svg>`;
}
