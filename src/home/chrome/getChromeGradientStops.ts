const BACKGROUND = [6, 5, 5];
const shade = (alpha: number) => `rgba(${BACKGROUND.join(', ')}, ${alpha})`;

type Six<Value> = [Value, Value, Value, Value, Value, Value];

/** The dark bands behind the header and the nav bar, from their upper to their lower edge. */
export const getChromeGradientStops = () => ({
  topColors: [1, 0.823, 0.676, 0.52, 0.18, 0].map(shade) as Six<string>,
  bottomColors: [0, 0.111, 0.332, 0.576, 0.723, 1].map(shade) as Six<string>,
  locations: [0, 0.2667, 0.4667, 0.6667, 0.8667, 1] as Six<number>,
});
