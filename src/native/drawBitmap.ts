const HEADER = 62;

type Color = readonly [red: number, green: number, blue: number];

/**
 * A square picture of two colours, as a `data:` address. Of the formats that every phone reads, this one (BMP) needs
 * no compression.
 */
export function drawBitmap(
  side: number,
  [ground, ink]: readonly [Color, Color],
  isInked: (x: number, y: number) => boolean,
): string {
  // Rows end on four bytes, and the lowest comes first.
  const rowLength = Math.ceil(side / 32) * 4;
  const bytes = new Uint8Array(HEADER + side * rowLength);
  const view = new DataView(bytes.buffer);
  bytes.set([0x42, 0x4d]);
  view.setUint32(2, bytes.length, true);
  view.setUint32(10, HEADER, true);
  view.setUint32(14, 40, true);
  view.setInt32(18, side, true);
  view.setInt32(22, side, true);
  // One plane with one bit for each point.
  view.setUint16(26, 1, true);
  view.setUint16(28, 1, true);
  for (const [index, color] of [ground, ink].entries()) bytes.set([...color].reverse(), 54 + 4 * index);

  for (let y = 0; y < side; y++) {
    const row = HEADER + (side - 1 - y) * rowLength;
    for (let x = 0; x < side; x++) {
      if (isInked(x, y)) bytes[row + (x >> 3)] = (bytes[row + (x >> 3)] ?? 0) | (0x80 >> (x & 7));
    }
  }
  return `data:image/bmp;base64,${btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''))}`;
}
