/** What friends send, drawn on 240 by 240. Several pictures show at once, so each names its own gradients. */
const scenes = {
  sunset: `<rect width="240" height="240" fill="url(#sunset-sky)"/><circle cx="120" cy="138" r="44" fill="#FFE9A8"/>
    <circle cx="120" cy="138" r="62" fill="#FFE9A8" opacity=".25"/><rect y="146" width="240" height="94" fill="#7A2E52"/>
    <path d="M78 156h84M92 170h56M62 184h70M112 198h54M84 214h40" stroke="#FFC56B" stroke-width="6" stroke-linecap="round" opacity=".85"/>
    <path d="M36 62q9-9 16 0q8-9 17 0M170 44q7-7 13 0q7-7 13 0" stroke="#7A2E52" stroke-width="4" fill="none" stroke-linecap="round"/>`,
  dog: `<rect width="240" height="240" fill="#FFD27A"/><circle cx="196" cy="44" r="74" fill="#FFE1A3"/>
    <path d="M52 240c0-46 30-66 68-66s68 20 68 66Z" fill="#B9743C"/><path d="M92 240c0-30 10-44 28-44s28 14 28 44Z" fill="#FFF4E2"/>
    <rect x="60" y="58" width="120" height="128" rx="58" fill="#C98547"/><path d="M66 70C34 64 26 96 30 126c2 18 26 20 36 2ZM174 70c32-6 40 26 36 56-2 18-26 20-36 2Z" fill="#8A5128"/>
    <path d="M104 60h32l6 54H98Z" fill="#FFF4E2"/><ellipse cx="120" cy="146" rx="36" ry="30" fill="#FFF4E2"/>
    <path d="M110 160h20v18a10 12 0 0 1-20 0Z" fill="#F0767E"/><ellipse cx="120" cy="132" rx="13" ry="9" fill="#33200F"/>
    <circle cx="92" cy="110" r="9" fill="#33200F"/><circle cx="148" cy="110" r="9" fill="#33200F"/><circle cx="95" cy="107" r="3" fill="#FFF"/><circle cx="151" cy="107" r="3" fill="#FFF"/>`,
  coffee: `<rect width="240" height="240" fill="#8F5A3C"/><path d="M0 60h240M0 122h240M0 184h240" stroke="#7C4B30" stroke-width="4"/>
    <circle cx="112" cy="126" r="84" fill="#F7EFE4"/><circle cx="112" cy="126" r="68" fill="#E9DCCB"/><rect x="166" y="112" width="54" height="28" rx="14" fill="#FFF"/>
    <circle cx="112" cy="126" r="58" fill="#FFF"/><circle cx="112" cy="126" r="48" fill="#A9683A"/>
    <path d="M112 160c-30-18-36-32-30-46 6-13 22-13 30 0 8-13 24-13 30 0 6 14 0 28-30 46Z" fill="#FBE9CF"/>
    <circle cx="204" cy="208" r="24" fill="#D99A4E"/><circle cx="197" cy="202" r="4" fill="#5B341C"/><circle cx="211" cy="207" r="4" fill="#5B341C"/><circle cx="201" cy="216" r="4" fill="#5B341C"/>`,
  camp: `<rect width="240" height="240" fill="url(#camp-sky)"/><path d="M30 40h1M70 24h1M112 52h1M160 28h1M208 60h1M186 92h1M52 84h1" stroke="#FFF3C9" stroke-width="6" stroke-linecap="round"/>
    <path d="M0 170 66 84l42 54 34-42 98 88v56H0Z" fill="#2C3E63"/><path d="m66 84 18 24-16 8-18-10ZM142 96l18 18-16 6-14-10Z" fill="#E5EDFF"/>
    <path d="M0 186q120-28 240 0v54H0Z" fill="#16233D"/><path d="m120 138 58 76H62Z" fill="#FFB703"/><path d="m120 138 58 76h-42Z" fill="#E08E00"/><path d="m120 168 17 46h-34Z" fill="#FFF0BF"/>`,
  selfie: `<rect width="240" height="240" fill="#F6A06B"/><circle cx="120" cy="92" r="112" fill="#FFBE85"/>
    <path d="M-6 240c0-46 26-62 74-62s70 18 70 62Z" fill="#3E6FA8"/><path d="M112 240c0-44 24-60 68-60s66 16 66 60Z" fill="#F3D34A"/>
    <path d="M26 120c-4-56 20-74 46-74s50 20 46 78v58H34Z" fill="#4A2616"/><ellipse cx="72" cy="124" rx="36" ry="44" fill="#F2BE94"/><path d="M34 108c6-34 36-44 76-16-24 4-52 4-76 16Z" fill="#4A2616"/>
    <ellipse cx="174" cy="128" rx="37" ry="44" fill="#8C5532"/><path d="M134 116c-8-44 16-62 42-62s48 20 38 64c-10-26-24-28-40-28s-32 4-40 26Z" fill="#22140D"/>
    <path d="M58 122q5-7 10 0M82 122q5-7 10 0M158 126q5-7 10 0M182 126q5-7 10 0" stroke="#2A150C" stroke-width="4.5" fill="none" stroke-linecap="round"/>
    <path d="M58 138h32a16 15 0 0 1-32 0ZM158 142h32a16 15 0 0 1-32 0Z" fill="#FFF"/>`,
  pizza: `<rect width="240" height="240" fill="#2F6B57"/><path d="M0 0h40v40H0ZM80 0h40v40H80ZM160 0h40v40h-40ZM40 40h40v40H40ZM120 40h40v40h-40ZM200 40h40v40h-40ZM0 80h40v40H0ZM200 120h40v40h-40ZM0 160h40v40H0ZM40 200h40v40H40ZM120 200h40v40h-40ZM200 200h40v40h-40Z" fill="#F4EFE0" opacity=".16"/>
    <circle cx="120" cy="122" r="92" fill="#D98B3B"/><circle cx="120" cy="122" r="78" fill="#FFD25E"/>
    <path d="M120 44v156M52 84l136 76M52 160l136-76" stroke="#E3A640" stroke-width="3"/>
    <circle cx="92" cy="84" r="14" fill="#D9432F"/><circle cx="78" cy="134" r="14" fill="#D9432F"/><circle cx="118" cy="168" r="14" fill="#D9432F"/><circle cx="134" cy="74" r="12" fill="#D9432F"/><circle cx="156" cy="158" r="11" fill="#D9432F"/>
    <path d="M104 112q14-14 20 0-10 12-20 0ZM92 160q4-16 16-8 0 14-16 8ZM58 104q10-12 18-2-6 12-18 2Z" fill="#3F8F4E"/>`,
  city: `<rect width="240" height="240" fill="url(#city-sky)"/><path d="M180 30a28 28 0 1 0 26 42 26 26 0 0 1-26-42Z" fill="#FFE9A8"/>
    <path d="M0 128h38v-26h34v46h22V76h40v60h20v-38h36v34h22v-18h28v126H0Z" fill="#241A45"/><path d="M0 176h52v-22h44v30h38v-44h46v36h60v64H0Z" fill="#160F2E"/>
    <path d="M12 144h8M50 118h8M104 94h8M118 94h8M104 116h8M168 116h8M182 134h8M222 132h8M14 194h8M34 194h8M64 172h8M80 172h8M64 194h8M148 158h8M164 158h8M148 180h8M196 194h8M218 194h8M112 204h8" stroke="#FFC24A" stroke-width="9"/>`,
  cat: `<rect width="240" height="240" fill="#7FB7C9"/><path d="M0 0h240v150H0Z" fill="#BFE3EC"/><circle cx="56" cy="52" r="24" fill="#FFF2C4"/><path d="M120 0v170M0 84h240" stroke="#FFF" stroke-width="10"/><rect y="182" width="240" height="58" fill="#F2E3CE"/>
    <path d="M176 196c40 4 46-30 30-42" stroke="#E0873A" stroke-width="16" fill="none" stroke-linecap="round"/><path d="M70 204c0-54 20-78 52-78s54 24 54 78Z" fill="#F09A48"/>
    <path d="m78 60 6 46h76l6-46-28 22h-32Z" fill="#F09A48"/><ellipse cx="122" cy="114" rx="48" ry="40" fill="#F09A48"/><path d="M122 74v18M108 76l3 14M136 76l-3 14" stroke="#C96F24" stroke-width="6" stroke-linecap="round"/>
    <ellipse cx="122" cy="130" rx="20" ry="14" fill="#FFF1DC"/><path d="M94 112q8-9 16 0M134 112q8-9 16 0" stroke="#4A2A12" stroke-width="5" fill="none" stroke-linecap="round"/><path d="m116 122 12 0-6 7Z" fill="#D9606A"/>
    <path d="M78 124 54 118M78 132l-24 4M166 124l24-6M166 132l24 4" stroke="#FFF1DC" stroke-width="3" stroke-linecap="round"/>`,
  beach: `<rect width="240" height="240" fill="#F6DFA9"/><path d="M0 78q30 20 60 0t60 0 60 0 60 0V0H0Z" fill="#37B3C4"/><path d="M0 78q30 20 60 0t60 0 60 0 60 0" stroke="#FFF" stroke-width="9" fill="none"/>
    <rect x="132" y="128" width="54" height="92" rx="8" fill="#E2574C" transform="rotate(14 159 174)"/><path d="m150 126-14 88M172 132l-14 88" stroke="#FFF" stroke-width="8"/>
    <circle cx="88" cy="152" r="54" fill="#FFF"/><path d="M88 152 88 98a54 54 0 0 1 38 16ZM88 152l54 0a54 54 0 0 1-16 38ZM88 152v54a54 54 0 0 1-38-16ZM88 152H34a54 54 0 0 1 16-38Z" fill="#FFB703"/><circle cx="88" cy="152" r="6" fill="#8A5A12"/>`,
  cake: `<rect width="240" height="240" fill="#4B2450"/><circle cx="120" cy="84" r="92" fill="#7A3A66" opacity=".7"/><path d="M30 34h1M62 70h1M204 38h1M184 84h1M34 118h1M212 124h1" stroke="#FFD66B" stroke-width="10" stroke-linecap="round"/>
    <path d="M84 78v40M120 70v48M156 78v40" stroke="#9BE0E6" stroke-width="10"/><path d="M84 50q14 18 0 28-14-10 0-28ZM120 42q14 18 0 28-14-10 0-28ZM156 50q14 18 0 28-14-10 0-28Z" fill="#FFC83D"/>
    <rect x="46" y="116" width="148" height="86" rx="16" fill="#F6B7C1"/><path d="M46 136c0-14 8-22 20-22h108c12 0 20 8 20 22 0 18-24 20-26 4-4 24-30 24-34 0-4 18-24 18-28 0-4 24-30 24-34 0-4 16-26 14-26-4Z" fill="#FFF6EC"/><path d="M46 174h148" stroke="#E58FA0" stroke-width="8"/><rect x="26" y="200" width="188" height="12" rx="6" fill="#FFF6EC"/>`,
  tulips: `<rect width="240" height="240" fill="#F9C9B6"/><circle cx="66" cy="60" r="86" fill="#FDDCCB"/>
    <path d="M120 150q-8-40-44-62M120 150q0-60 2-84M120 150q10-38 48-58" stroke="#4E8A4B" stroke-width="8" fill="none"/><path d="M108 152q-40-4-52-34 40-6 58 26ZM132 152q44-2 58-30-42-8-62 22Z" fill="#5FA25A"/>
    <path d="M50 88C40 60 50 48 56 44l14 14 16-16c10 14 12 36 0 50-12 10-28 8-36-4Z" fill="#E2574C"/><path d="M98 62c-8-28 2-42 8-46l15 15 15-15c10 14 12 38 0 50-12 10-30 8-38-4Z" fill="#FFB703"/><path d="M146 90c-8-28 4-40 10-44l12 14 18-12c8 16 8 36-4 48-12 8-28 6-36-6Z" fill="#C94F8C"/>
    <path d="M78 150h84l-12 70a14 14 0 0 1-14 12h-32a14 14 0 0 1-14-12Z" fill="#FFF"/><path d="M82 174h76" stroke="#7FB7C9" stroke-width="10"/>`,
};

/**
 * The skies of sunset, camp and city, which those scenes fill in by url(#…). drawPhone puts all
 * three into the defs of each phone, whichever scene it shows, so a scene that needs another
 * gradient gets it by an entry here with an id of its own. They run straight down, and below the
 * last stop its colour goes on unchanged: on a height of 240 the sunset's offset of .65 is reached
 * at y 156, just under the upper edge of the sea at 146, so the sky ends almost at its lightest.
 */
const gradients = `<linearGradient id="sunset-sky" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#F2663B"/><stop offset=".65" stop-color="#FFB54A"/></linearGradient>
<linearGradient id="camp-sky" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#141B3C"/><stop offset=".8" stop-color="#4C5C96"/></linearGradient>
<linearGradient id="city-sky" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#3A2A66"/><stop offset=".7" stop-color="#D9657A"/></linearGradient>`;

/**
 * The names of the drawings, derived from scenes, so that a new drawing can be passed to drawPhone
 * at once and a misspelt one doesn't compile. The name does double work there: it picks the
 * drawing and begins the ids of the wallpaper and the clip path, as in dog-wall and dog-widget. A
 * key must therefore also do as part of an id within url(#…), which a name with a space or a
 * bracket wouldn't. A drawing that is added to scenes alone isn't shown until introPictures draws
 * a phone with it.
 */
type Scene = keyof typeof scenes;

/**
 * One colour for each app icon, in reading order with four to a row: the first is at the top left,
 * the fifth begins the second row. Their number decides the height of the grid. A ninth would open
 * a third row from y 530 to 574, which still ends above the bar at 586; a thirteenth would start
 * at 596 and run to 640, past the phone's height of 616. The icons are half transparent, so the
 * same colour looks different on each wallpaper.
 */
const APPS = ['#F2F2F2', '#6FC3A2', '#F4B860', '#7FA8E0', '#E88B8B', '#B79BE0', '#8FD0DA', '#F0D27A'];

/**
 * Places the icons in the phone's own coordinates. Columns are 63 apart, an icon of 44 and a gap
 * of 19, so they start at 34, 97, 160 and 223 and the last ends at 267, which leaves about the
 * same margin at both sides of 300. Index 5, for instance, has column 1 and row 1 and lands at x
 * 97, y 464. The join matters: an array put into the template of drawPhone would come out with
 * commas between the elements. All phones share this one string.
 */
const appIcons = APPS.map(
  (color, index) =>
    `<rect x="${34 + (index % 4) * 63}" y="${398 + Math.floor(index / 4) * 66}" width="44" height="44" rx="13" fill="${color}" opacity=".5"/>`,
).join('');

/** A phone whose home screen shows a friend's photo, 300 by 616. */
const drawPhone = (
  scene: Scene,
  top: string,
  bottom: string,
) => `<svg viewBox="0 0 300 616"><defs>${gradients}
  <linearGradient id="${scene}-wall" x1="0" y1="0" x2=".4" y2="1"><stop offset="0" stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>
  <clipPath id="${scene}-widget"><rect width="240" height="240" rx="44"/></clipPath></defs>
  <rect x="1.5" y="1.5" width="297" height="613" rx="56" fill="#0B0908" stroke="#4A413A" stroke-width="3"/>
  <rect x="12" y="12" width="276" height="592" rx="46" fill="url(#${scene}-wall)"/><circle cx="150" cy="36" r="8" fill="#0B0908"/>
  <path d="M40 36h30M232 36h8M248 36h12" stroke="#FFF" stroke-width="7" stroke-linecap="round" opacity=".7"/>
  <rect x="26" y="100" width="248" height="248" rx="48" fill="#000" opacity=".18"/>
  <g transform="translate(30 96)"><g clip-path="url(#${scene}-widget)">${scenes[scene]}</g></g>
  ${appIcons}<path d="M110 586h80" stroke="#FFF" stroke-width="5" stroke-linecap="round" opacity=".7"/></svg>`;

/**
 * The order is part of the carousel's behaviour, since IntroCarousel knows pictures by position:
 * 3, 7 and 10 slide out, and 4 to 7 lean the other way. So coffee slides away before city, cat
 * before beach, and tulips before dog comes round again. Whoever inserts, removes or moves a
 * picture must adjust SLIDING and getTilt; just the wrap to 0 follows the length by itself. Each
 * scene stands here once, which keeps the ids made from its name distinct while two pictures show
 * at once. The colours are the wallpaper's upper and lower end.
 */
export const introPictures = [
  drawPhone('dog', '#5B4630', '#1E1711'),
  drawPhone('sunset', '#6B2F45', '#22101B'),
  drawPhone('selfie', '#3F5877', '#141C28'),
  drawPhone('coffee', '#5A4033', '#1B1310'),
  drawPhone('city', '#54407C', '#191329'),
  drawPhone('pizza', '#35594C', '#101B17'),
  drawPhone('camp', '#3B4A70', '#11172A'),
  drawPhone('cat', '#54767F', '#182327'),
  drawPhone('beach', '#2E7480', '#0E2529'),
  drawPhone('cake', '#6E3A66', '#201022'),
  drawPhone('tulips', '#84584A', '#241713'),
];
