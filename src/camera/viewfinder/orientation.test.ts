/*
 * Checks which way shortestArcDegrees turns; from 450 to 0 it goes to 360, a quarter turn back.
 */
import { shortestArcDegrees } from './orientation';

test('icons turn the short way, and half a turn backwards', () => {
  const turns = [
    [0, 270],
    [-90, 0],
    [0, 180],
    [450, 0],
    [10, 190],
    [-90, 180],
  ] as const;
  expect(turns.map(([from, to]) => shortestArcDegrees(from, to))).toEqual([-90, 0, -180, 360, -170, -180]);
});
