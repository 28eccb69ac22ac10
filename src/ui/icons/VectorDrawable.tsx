import { useEffect, useReducer } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type JsxAST, parse, SvgAst } from 'react-native-svg';
import { startDrawables } from './drawables/start';

type LaterDrawables = typeof import('./drawables/later').laterDrawables;
export type VectorDrawableName = keyof typeof startDrawables | keyof LaterDrawables;

export type VectorDrawableStyle = ViewStyle & { tintColor?: string };

interface VectorDrawableProps {
  resourceName: VectorDrawableName;
  style?: StyleProp<VectorDrawableStyle>;
}

/** Draws the named drawing at the size and in the tint of its style; white without one. */
export function BrivetVectorDrawable({ resourceName, style }: VectorDrawableProps) {
  const drawing = useDrawing(resourceName);
  const { tintColor = 'white', ...box } = StyleSheet.flatten(style) ?? {};
  return (
    <View style={box}>
      <SvgAst
        ast={drawing}
        override={{ width: '100%', height: '100%', 'aria-hidden': true, ...getTint(tintColor) }}
      />
    </View>
  );
}

/** Lines overlap the shapes that they thicken, so a translucent tint is laid over the drawing as a whole. */
function getTint(tintColor: string) {
  const [, channels, opacity] = /^(rgba\(.+), ([\d.]+)\)$/.exec(tintColor) ?? [];
  return channels ? { color: `${channels}, 1)`, opacity } : { color: tintColor };
}

let markup: Partial<Record<VectorDrawableName, string>> = startDrawables;
let loading: Promise<void> | undefined;

/** Fetches the drawings that the first screens do without; the app asks for them once it is at rest. */
export function loadDrawables() {
  loading ??= import('./drawables/later').then(
    ({ laterDrawables }) => {
      markup = { ...startDrawables, ...laterDrawables };
    },
    () => {
      // Offline, perhaps: the next drawing that is missing asks again.
      loading = undefined;
    },
  );
  return loading;
}

// Lists draw the same few icons hundreds of times; each is parsed once.
const parsed = new Map<VectorDrawableName, JsxAST | null>();

function useDrawing(name: VectorDrawableName): JsxAST | null {
  const [, redraw] = useReducer((draws: number) => draws + 1, 0);
  const text = markup[name];
  useEffect(() => {
    if (!text) loadDrawables().then(redraw);
  }, [text]);
  if (!text) return null;
  if (!parsed.has(name)) parsed.set(name, parse(text));
  return parsed.get(name) ?? null;
}
