import type { ViewRectangle } from '../../native/deviceTypes';

/** The largest place of the photo's shape in the middle of the container, relative to it. */
export function fitIntoContainer(photo: ViewRectangle, container: ViewRectangle) {
  const ratio = photo.height / photo.width;
  const width = Math.min(container.width, container.height / ratio);
  const height = width * ratio;
  return { width, height, left: (container.width - width) / 2, top: (container.height - height) / 2 };
}

/** How a photo that stands in its place on the pile has to be drawn to cover its cell in the picker. */
export function getFlightStart(photo: ViewRectangle, container: ViewRectangle) {
  const { width, height, left, top } = fitIntoContainer(photo, container);
  return {
    scale: photo.width / width,
    x: photo.x + photo.width / 2 - (container.x + left + width / 2),
    y: photo.y + photo.height / 2 - (container.y + top + height / 2),
  };
}
