/*
 * Writes SVG path data for shapes at a slot's place in the grid, each closed, so that many can be
 * joined into one path.
 */
import { DAY_BORDER_RADIUS, DAY_SIDE, getDayPlace } from '../calendarMetrics';

const DOT_RADIUS = 6;

/** The outline of a day's square, for drawings that hold many of them. */
export function drawSquare(slot: number): string {
  const { left, top } = getDayPlace(slot);
  const corner = DAY_BORDER_RADIUS;
  const edge = DAY_SIDE - 2 * corner;
  const turn = (x: number, y: number) => `a${corner} ${corner} 0 0 1 ${x} ${y}`;
  return `M${left + corner} ${top}h${edge}${turn(corner, corner)}v${edge}${turn(-corner, corner)}h${-edge}${turn(-corner, -corner)}v${-edge}${turn(corner, -corner)}Z`;
}

export function drawDot(slot: number): string {
  const { left, top } = getDayPlace(slot);
  // Two half circles, there and back, because an SVG arc that ends where it starts draws nothing.
  const half = `a${DOT_RADIUS} ${DOT_RADIUS} 0 0 1`;
  return `M${left + DAY_SIDE / 2 - DOT_RADIUS} ${top + DAY_SIDE / 2}${half} ${2 * DOT_RADIUS} 0${half} ${-2 * DOT_RADIUS} 0Z`;
}
