/** One picture of a CSS mask, placed in pixels from the upper left corner of what it masks. */
interface Layer {
  image: string;
  x: number;
  y: number;
  width: number;
  height: number;
}

/**
 * Turns what an element shows into the pictures of a CSS mask, since a browser masks by pictures only:
 * texts, drawings, gradients and plain boxes.
 */
export function applyMask(mask: HTMLElement, masked: HTMLElement) {
  const origin = mask.getBoundingClientRect();
  // Places are measured as they are seen, also while a parent grows or shrinks; a mask has none of that.
  const scale = origin.width / mask.offsetWidth || 1;
  const layers = [...mask.querySelectorAll('*')].flatMap(describe).map(({ image, x, y, width, height }) => ({
    image,
    x: (x - origin.x) / scale,
    y: (y - origin.y) / scale,
    width: width / scale,
    height: height / scale,
  }));
  const texts = drawTexts(mask, origin, scale);
  if (texts) layers.push({ image: texts, x: 0, y: 0, width: mask.offsetWidth, height: mask.offsetHeight });

  const { style } = masked;
  // Without any picture everything would show; an empty mask hides everything.
  style.maskImage = layers.map(({ image }) => image).join() || 'linear-gradient(transparent, transparent)';
  style.maskPosition = layers.map(({ x, y }) => `${x}px ${y}px`).join();
  style.maskSize = layers.map(({ width, height }) => `${width}px ${height}px`).join();
  style.maskRepeat = 'no-repeat';
}

function describe(element: Element): Layer[] {
  const { x, y, width, height } = element.getBoundingClientRect();
  const place = { x, y, width, height };
  if (width === 0 || height === 0 || element.parentElement?.closest('svg')) return [];
  if (element instanceof SVGSVGElement) {
    const drawing = element.cloneNode(true) as SVGSVGElement;
    drawing.setAttribute('xmlns', 'http://www.w3.org/2000/svg');
    drawing.setAttribute('color', getComputedStyle(element).color);
    return [{ ...place, image: toUrl(drawing.outerHTML) }];
  }
  const { backgroundImage, backgroundColor, borderRadius, borderWidth, borderColor } =
    getComputedStyle(element);
  if (backgroundImage.includes('gradient')) return [{ ...place, image: backgroundImage }];
  const border = Number.parseFloat(borderWidth) || 0;
  if (border === 0 && isClear(backgroundColor)) return [];
  const radius = Math.min(Number.parseFloat(borderRadius) || 0, width / 2, height / 2) - border / 2;
  const box = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect x="${border / 2}" y="${border / 2}" width="${width - border}" height="${height - border}" rx="${Math.max(radius, 0)}" fill="${backgroundColor}" stroke="${borderColor}" stroke-width="${border}"/></svg>`;
  return [{ ...place, image: toUrl(box) }];
}

const isClear = (color: string) => /^(transparent|rgba\(.*, 0\))$/.test(color);
const toUrl = (svg: string) => `url("data:image/svg+xml,${encodeURIComponent(svg)}")`;

/** Draws every word where the browser has laid it out; a picture of its own could not use our fonts. */
function drawTexts(mask: HTMLElement, origin: DOMRect, scale: number): string | undefined {
  const canvas = document.createElement('canvas');
  canvas.width = Math.ceil(mask.offsetWidth * devicePixelRatio);
  canvas.height = Math.ceil(mask.offsetHeight * devicePixelRatio);
  const context = canvas.getContext('2d');
  const nodes = document.createTreeWalker(mask, NodeFilter.SHOW_TEXT);
  let drawn = false;
  while (context && nodes.nextNode()) {
    const text = nodes.currentNode as Text;
    const parent = text.parentElement;
    if (!parent || parent.closest('svg')) continue;
    const { font, letterSpacing, color } = getComputedStyle(parent);
    context.setTransform(devicePixelRatio, 0, 0, devicePixelRatio, 0, 0);
    Object.assign(context, { font, letterSpacing, fillStyle: color });
    const { fontBoundingBoxAscent } = context.measureText('x');
    for (const { 0: word, index } of text.data.matchAll(/\S+/g)) {
      for (const part of splitIntoLines(text, index, index + word.length)) {
        const { x, y } = part.getBoundingClientRect();
        const baseline = (y - origin.y) / scale + fontBoundingBoxAscent;
        context.fillText(part.toString(), (x - origin.x) / scale, baseline);
      }
      drawn = true;
    }
  }
  return drawn ? `url("${canvas.toDataURL()}")` : undefined;
}

/** A word that is too long for its line goes on in the next. */
function splitIntoLines(text: Text, start: number, end: number): Range[] {
  const select = (to: number) => {
    const range = document.createRange();
    range.setStart(text, start);
    range.setEnd(text, to);
    return range;
  };
  const isOneLine = (to: number) => select(to).getClientRects().length <= 1;
  if (isOneLine(end)) return [select(end)];
  let lineEnd = start + 1;
  while (isOneLine(lineEnd + 1)) lineEnd++;
  return [select(lineEnd), ...splitIntoLines(text, lineEnd, end)];
}
