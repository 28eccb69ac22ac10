/** Where one of several faces lies, and how wide it is, as parts of the room for all of them. */
interface ClusterPosition {
  width: number;
  top?: number;
  bottom?: number;
  left?: number;
  right?: number;
  zIndex: number;
}

export const MAX_DISPLAYED_AVATARS = 4;

const layouts: readonly (readonly ClusterPosition[])[] = [
  [],
  [{ width: 1, top: 0, left: 0, zIndex: 1 }],
  [
    { width: 0.3873, top: 0.1455, left: 0.1636, zIndex: 2 },
    { width: 0.3551, bottom: 0.154, right: 0.154, zIndex: 1 },
  ],
  [
    { width: 0.3706, top: 0.1615, left: 0.1641, zIndex: 3 },
    { width: 0.278, top: 0.2756, right: 0.1441, zIndex: 1 },
    { width: 0.3397, bottom: 0.1109, right: 0.3101, zIndex: 2 },
  ],
  [
    { width: 0.4206, top: 0.098, left: 0.1329, zIndex: 4 },
    { width: 0.2949, top: 0.2206, right: 0.0961, zIndex: 2 },
    { width: 0.2453, bottom: 0.2012, left: 0.1153, zIndex: 3 },
    { width: 0.3855, bottom: 0.0787, right: 0.2188, zIndex: 1 },
  ],
];

export const getClusterLayout = (count: number) => layouts[Math.min(count, MAX_DISPLAYED_AVATARS)] ?? [];
