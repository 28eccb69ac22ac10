import type { CropRectangle } from '../../native/deviceTypes';

/**
 * The square of a picture that is nearest to the part in view. While the picture still swings back into its frame,
 * that part can lie beyond an edge or be no square.
 */
export function getSquareInside(
  { originX, originY, width, height }: CropRectangle,
  picture: { width: number; height: number },
): CropRectangle {
  const side = Math.min(width, height, picture.width, picture.height);
  const place = (center: number, length: number) => Math.min(Math.max(0, center - side / 2), length - side);
  return {
    originX: place(originX + width / 2, picture.width),
    originY: place(originY + height / 2, picture.height),
    width: side,
    height: side,
  };
}
