/*
 * Builds the pictures of the guide as SVG text, once, when the module loads. The smaller helpers
 * return bare shapes, `drawPhone` sets them into a phone with its own `<svg>`, and the exports
 * hold the finished text. Shapes that come later in a string cover the earlier ones, so the order
 * of the pieces matters. Positions are in the units of the phone, except within a group that moves
 * or scales its content.
 */
import { startDrawables } from '../../ui/icons/drawables/start';

// Each picture is a phone of 300 by 616 whose home screen shows one step. Several show at once, so each
// names its own gradients.

const APPS = ['#F2F2F2', '#6FC3A2', '#F4B860', '#7FA8E0', '#E88B8B', '#B79BE0', '#8FD0DA', '#F0D27A'];

/** Rows of four app icons; `top` is that of the first row. */
const drawApps = (count: number, top: number) =>
  Array.from({ length: count }, (_, index) => {
    // Icons are 44 wide and start every 63, which puts the columns at 34, 97, 160 and 223. The
    // last one ends at 267, about as far from the right edge as the first is from the left.
    const x = 34 + (index % 4) * 63;
    // Rows start every 66: with `top` at 84, icon 5 lies in the second row, at x 97 and y 150.
    const y = top + Math.floor(index / 4) * 66;
    // Colours go by the index within one call, so each call starts again with the first, and a
    // ninth icon would repeat it.
    return `<rect x="${x}" y="${y}" width="44" height="44" rx="13" fill="${APPS[index % APPS.length]}" opacity=".5"/>`;
  }).join('');

/** A fingertip that presses, with the rings of its touch. */
const drawTouch = (x: number, y: number) => `<g transform="translate(${x} ${y})">
  <circle r="44" fill="#FFB703" opacity=".14"/><circle r="30" fill="#FFB703" opacity=".25"/><circle r="17" fill="#FFB703"/>
  <path d="M-9 4a9 9 0 0 1 18 0v34c4-5 20-4 21 6l3 26c1 14-8 24-22 24H4c-8 0-13-3-17-9l-19-29c-4-7 5-14 11-9l12 11Z" fill="#FFF1DC" stroke="#3A2A12" stroke-width="4" stroke-linejoin="round"/></g>`;

/** What the widget shows: a friend's photo, 120 by 120. */
const photo = `<rect width="120" height="120" fill="#F2663B"/><rect width="120" height="56" fill="#FF9A4A"/><circle cx="60" cy="66" r="34" fill="#FFE9A8" opacity=".3"/>
  <circle cx="60" cy="66" r="23" fill="#FFE9A8"/><path d="M0 70h120v50H0Z" fill="#7A2E52"/><path d="M38 78h44M46 88h36M30 98h40" stroke="#FFC56B" stroke-width="4" stroke-linecap="round"/>
  <path d="M18 28q5-5 9 0q5-5 9 0M84 20q4-4 7 0q4-4 7 0" stroke="#7A2E52" stroke-width="3" fill="none" stroke-linecap="round"/>`;

/**
 * The photo is drawn at 120 and scaled to `side`, with the corners clipped. The golden frame lies
 * outside of `side`: at 196 the scale is about 1.63, so its 3.5 units stick out by some 5.7 all
 * around. `name` keeps the id of the clip path apart from those of other widgets on show.
 */
const drawWidget = (name: string, x: number, y: number, side: number) => `<defs><clipPath id="${name}-widget">
  <rect width="120" height="120" rx="24"/></clipPath></defs><g transform="translate(${x} ${y}) scale(${side / 120})">
  <rect x="-3.5" y="-3.5" width="127" height="127" rx="27" fill="#FFB703"/><g clip-path="url(#${name}-widget)">${photo}</g></g>`;

/** As the launcher shows it, 42 by 42. A whole drawing inside another would fill it, so only the shapes are taken. */
const appIcon = `<rect width="42" height="42" rx="13" fill="#FFB703"/>
  <g transform="translate(8 8.500) scale(.39)" fill="#1A1200">${startDrawables.ic_brivet_logomark.replace(/<\/?svg[^>]*>/g, '')}</g>`;

/**
 * `name` goes into the id of the wallpaper's gradient, so pictures shown together need different
 * ones. The content covers the wallpaper and the marks at the top, while the bar at the bottom is
 * drawn after it and stays visible.
 */
const drawPhone = (
  name: string,
  content: string,
) => `<svg viewBox="0 0 300 616" preserveAspectRatio="xMidYMin meet">
  <defs><linearGradient id="${name}-wall" x1="0" y1="0" x2=".5" y2="1"><stop offset="0" stop-color="#54442E"/><stop offset="1" stop-color="#1B1611"/></linearGradient></defs>
  <rect x="1.5" y="1.5" width="297" height="613" rx="56" fill="#0B0908" stroke="#5A4E42" stroke-width="3"/>
  <rect x="12" y="12" width="276" height="592" rx="46" fill="url(#${name}-wall)"/><circle cx="150" cy="36" r="8" fill="#0B0908"/>
  <path d="M40 36h30M232 36h8M248 36h12" stroke="#FFF" stroke-width="7" stroke-linecap="round" opacity=".7"/>
  ${content}<path d="M110 586h80" stroke="#FFF" stroke-width="5" stroke-linecap="round" opacity=".7"/></svg>`;

/**
 * The two upper rows end at 194 and the lower one starts at 498, so the finger at 330 presses an
 * empty part of the home screen.
 */
const holdHomeScreen = `${drawApps(8, 84)}${drawTouch(150, 330)}${drawApps(4, 498)}`;

/**
 * The home screen shrinks to 72 percent to fit its outline: the first row, at 84, lands at 40 + 84
 * × 0.72, about 100. Below it is a bar with three choices. The finger comes last, so that it lies
 * over the golden one in the middle, which spans 108 to 192 across and 442 to 522 down.
 */
const tapWidgets = `<rect x="46" y="74" width="208" height="330" rx="28" fill="#FFF" fill-opacity=".07" stroke="#FFF" stroke-opacity=".35" stroke-width="2"/>
  <g transform="translate(42 40) scale(.72)">${drawApps(8, 84)}${drawApps(4, 420)}</g>
  <rect x="30" y="434" width="240" height="96" rx="26" fill="#0B0908" fill-opacity=".55"/>
  <rect x="108" y="442" width="84" height="80" rx="20" fill="#FFB703"/>
  <g fill="#1A1200"><rect x="131" y="456" width="17" height="17" rx="5"/><rect x="152" y="456" width="17" height="17" rx="5"/><rect x="131" y="477" width="17" height="17" rx="5"/><path d="m160.500 474 10 10-10 10-10-10Z"/><rect x="128" y="505" width="44" height="6" rx="3" opacity=".7"/></g>
  <g fill="#FFF" opacity=".55"><rect x="53" y="458" width="34" height="32" rx="8"/><rect x="50" y="504" width="40" height="6" rx="3"/><circle cx="230" cy="474" r="16"/><rect x="210" y="504" width="40" height="6" rx="3"/></g>
  ${drawTouch(176, 508)}`;

/**
 * The panel covers the screen from 84 down to its lower edge at 604 and shares the screen's corner
 * radius of 46 there. The widget is centred: it starts at 82 and is 136 wide, which puts its
 * middle at 150, half the phone's width.
 */
const searchBrivet = `<path d="M12 118a34 34 0 0 1 34-34h208a34 34 0 0 1 34 34v440a46 46 0 0 1-46 46H58a46 46 0 0 1-46-46Z" fill="#1D1916"/>
  <rect x="126" y="96" width="48" height="5" rx="2.500" fill="#FFF" opacity=".35"/>
  <rect x="32" y="118" width="236" height="50" rx="25" fill="#FFF" fill-opacity=".1" stroke="#FFB703" stroke-width="3"/>
  <circle cx="60" cy="141" r="8" fill="none" stroke="#FFF" stroke-width="4"/><path d="m66 147 8 8" stroke="#FFF" stroke-width="4" stroke-linecap="round"/>
  <rect x="86" y="138" width="76" height="10" rx="5" fill="#FFF" opacity=".85"/><path d="M170 131v24" stroke="#FFB703" stroke-width="3" stroke-linecap="round"/>
  <g transform="translate(32 192)">${appIcon}</g>
  <rect x="88" y="200" width="86" height="10" rx="5" fill="#FFF" opacity=".85"/><rect x="88" y="218" width="54" height="7" rx="3.500" fill="#FFF" opacity=".35"/>
  <rect x="32" y="250" width="236" height="204" rx="30" fill="#FFF" fill-opacity=".06"/>${drawWidget('search', 82, 278, 136)}
  <rect x="98" y="430" width="104" height="7" rx="3.500" fill="#FFF" opacity=".35"/>
  <rect x="78" y="482" width="144" height="52" rx="26" fill="#FFB703"/><path d="M150 496v24M138 508h24" stroke="#1A1200" stroke-width="6" stroke-linecap="round"/>`;

/** A phone whose new widget can still be moved. */
const drawNewWidget = (name: string) =>
  drawPhone(
    name,
    `${drawWidget(name, 52, 96, 196)}
  <rect x="36" y="80" width="228" height="228" rx="52" fill="none" stroke="#FFF" stroke-width="3" stroke-dasharray="2 10" stroke-linecap="round"/>
  <g fill="#FFF"><circle cx="150" cy="80" r="8"/><circle cx="150" cy="308" r="8"/><circle cx="36" cy="194" r="8"/><circle cx="264" cy="194" r="8"/></g>
  ${drawApps(8, 350)}${drawApps(4, 502)}`,
  );

/** How the widget gets onto the home screen, step by step. */
export const widgetInstallPictures = [
  { picture: drawPhone('hold', holdHomeScreen), tilt: 5 },
  { picture: drawPhone('tap', tapWidgets), tilt: -5 },
  { picture: drawPhone('find', searchBrivet), tilt: 5 },
  { picture: drawNewWidget('drag'), tilt: 5 },
] as const;

/** For the page before the guide. */
export const newWidgetPicture = drawNewWidget('new');
