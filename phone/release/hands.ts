import { getText, listViews, send } from './screen';

type Trail = ReturnType<typeof listViews>[number];

const getNames = ([view]: Trail) => [
  view.props.accessibilityLabel,
  view.props.placeholder,
  view.name === 'RCTText' && getText(view),
];

/** Every name, placeholder and text on the screen. */
const look = () => [...new Set(listViews().flatMap(getNames).filter(Boolean))];

export const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Waits for what `get` finds. */
export async function until<Found>(get: () => Found, what: string) {
  for (const end = Date.now() + 30_000; Date.now() < end; await wait(50)) {
    const found = get();
    if (found) return found;
  }
  throw new Error(`The release never showed ${what}, but: ${look().join(', ')}`);
}

export const find = (name: string) =>
  until(() => listViews().findLast((trail) => getNames(trail).includes(name)), `"${name}"`);

/** As a finger does, or a screen reader where a gesture waits for the finger. */
export async function press(name: string) {
  await find(name);
  // What has just come up takes no press yet.
  await wait(600);
  const trail = await find(name);
  const [view] = trail;
  const gesture = trail.find(({ props }) =>
    JSON.stringify(props.accessibilityActions)?.includes('"activate"'),
  );
  if (gesture) return send(gesture, 'topAccessibilityAction', { actionName: 'activate' });
  const touch = { identifier: 0, target: view.tag, timestamp: performance.now(), pageX: 1, pageY: 1 };
  send(view, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
  send(view, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
}

export async function type(field: string, text: string) {
  const [view] = await find(field);
  send(view, 'topChange', { text, eventCount: 1 });
}

/** Tells the app that the pictures from `folder` have been drawn. */
export async function drawPictures(folder: string) {
  const list = () => listViews().filter(([{ props }]) => JSON.stringify(props.source)?.includes(folder));
  await until(() => list().length > 0, `a picture of ${folder}`);
  for (const [view] of list()) send(view, 'topLoad', { source: {} });
}
