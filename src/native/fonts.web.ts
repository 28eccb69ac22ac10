import ranges from '@fontsource-variable/nunito/unicode.json';

// One variable file holds all weights; the browser fetches only the scripts that a page shows.
const files: Record<keyof typeof ranges, string> = {
  latin: require('@fontsource-variable/nunito/files/nunito-latin-wght-normal.woff2'),
  'latin-ext': require('@fontsource-variable/nunito/files/nunito-latin-ext-wght-normal.woff2'),
  vietnamese: require('@fontsource-variable/nunito/files/nunito-vietnamese-wght-normal.woff2'),
  cyrillic: require('@fontsource-variable/nunito/files/nunito-cyrillic-wght-normal.woff2'),
  'cyrillic-ext': require('@fontsource-variable/nunito/files/nunito-cyrillic-ext-wght-normal.woff2'),
};

const weights = { ProximaSoft: 400, ProximaSoftMedium: 500, ProximaSoftSemibold: 600, ProximaSoftBold: 700 };

// Each family names a single weight, so its texts are drawn in it without asking for one. "block" keeps
// a text unseen for the moment until its font is there: no other typeface flashes up.
const faces = Object.entries(weights).flatMap(([family, weight]) =>
  Object.entries(files).map(
    ([script, file]) =>
      `@font-face{font-family:${family};font-weight:${weight};font-display:block;src:url(${file});` +
      `unicode-range:${ranges[script as keyof typeof ranges]}}`,
  ),
);

// Some of the fonts that a browser falls back to have emojis of their own, in black. Those that join others need
// the joining signs from the same font. Only computers without any in colour load the file.
const emojis: string = require('../../assets/fonts/emojis.woff2');
const emojiFaces = Object.entries(weights).map(
  ([family, weight]) =>
    `@font-face{font-family:${family};font-weight:${weight};` +
    `src:local('Apple Color Emoji'),local('Segoe UI Emoji'),local('Noto Color Emoji'),url(${emojis});` +
    'unicode-range:U+1F000-1FAFF,U+2300-23FF,U+2600-27BF,U+2B00-2BFF,U+200D,U+20E3,U+FE0F}',
);

// The file on its way beside the rest of the script, not after the first text asks for it.
const preload = Object.assign(document.createElement('link'), {
  rel: 'preload',
  as: 'font',
  crossOrigin: 'anonymous',
  href: files.latin,
});

/** Makes the families known that texts name. Nothing waits for their files. */
export async function loadFonts(): Promise<void> {
  const style = document.createElement('style');
  style.textContent = [...faces, ...emojiFaces].join('\n');
  document.head.append(preload, style);
}
