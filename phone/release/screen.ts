const { silent } = require('./silent');

interface View {
  tag: number;
  name: string;
  props: Record<string, unknown>;
  /** React's own side of it, to which events go. */
  instance: object;
  children: Reference[];
}
/** React holds these, and may have them copied to the animation thread, but not what lies behind them. */
type Reference = { view: View };

const refer = (view: View): Reference => Object.defineProperty({}, 'view', { value: view }) as Reference;
const change = ({ view }: Reference, changed: Partial<View>) => refer({ ...view, ...changed });
const mergeProps = ({ view }: Reference, props: object) => ({ props: { ...view.props, ...props } });

type Handler = (instance: object, event: string, content: object) => void;
let handleEvent: Handler;
let shown: Reference[] = [];

const WIDTH = 400;
const HEIGHT = 800;

/** What React Native draws with. */
(globalThis as { nativeFabricUIManager?: object }).nativeFabricUIManager = silent({
  unstable_DefaultEventPriority: 32,
  unstable_DiscreteEventPriority: 2,
  unstable_getCurrentEventPriority: () => 32,
  registerEventHandler(handler: Handler) {
    handleEvent = handler;
  },
  createNode: (tag: number, name: string, _root: number, props: View['props'] | null, instance: object) =>
    refer({ tag, name, props: props ?? {}, instance, children: [] }),
  cloneNode: (node: Reference) => change(node, {}),
  cloneNodeWithNewChildren: (node: Reference) => change(node, { children: [] }),
  cloneNodeWithNewProps: (node: Reference, props: object) => change(node, mergeProps(node, props)),
  cloneNodeWithNewChildrenAndProps: (node: Reference, props: object) =>
    change(node, { ...mergeProps(node, props), children: [] }),
  appendChild(node: Reference, child: Reference) {
    node.view.children.push(child);
    return node;
  },
  createChildSet: () => [],
  appendChildToSet: (set: Reference[], child: Reference) => void set.push(child),
  completeRoot(_root: number, set: Reference[]) {
    shown = set;
    setTimeout(layOut);
  },
  measure: (_node: Reference, tell: (...size: number[]) => void) => tell(0, 0, WIDTH, HEIGHT, 0, 0),
  measureInWindow: (_node: Reference, tell: (...size: number[]) => void) => tell(0, 0, WIDTH, HEIGHT),
  getBoundingClientRect: () => [0, 0, WIDTH, HEIGHT],
});

const laidOut = new Set<number>();

/** Nothing lays them out here, so that each new view gets the same size. */
function layOut() {
  const frame = { x: 0, y: 0, width: WIDTH, height: HEIGHT };
  for (const [view] of listViews()) {
    if (laidOut.has(view.tag) || view.name === 'RCTRawText') continue;
    laidOut.add(view.tag);
    send(view, 'topLayout', { layout: frame });
    if (view.name === 'RNCSafeAreaProvider')
      send(view, 'topInsetsChange', { frame, insets: { top: 24, bottom: 0, left: 0, right: 0 } });
  }
}

/** All views on the screen, each followed by those around it, the nearest first. */
export function listViews(nodes = shown, around: View[] = []): [View, ...View[]][] {
  return nodes.flatMap(({ view }) => [[view, ...around], ...listViews(view.children, [view, ...around])]);
}

export const send = (view: View, event: string, content: object) =>
  handleEvent(view.instance, event, content);

export function getText({ name, props, children }: View): string {
  return name === 'RCTRawText' ? String(props.text) : children.map(({ view }) => getText(view)).join('');
}
