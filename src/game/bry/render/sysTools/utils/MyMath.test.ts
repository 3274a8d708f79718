/*
 * Checks the eight directions at the edges of their sectors, then directions and distances between
 * points, and random numbers with a fixed source.
 */
import { expect, test, vi } from 'vitest';
import { MyMath } from './MyMath';

// The upper edge belongs to a sector: -75 is still 0, -74 is 1. Direction 6 lies on both sides of
// 180.
test.each([
  [-75, 0, -90],
  [-74, 1, -45],
  [-15, 1, -45],
  [0, 2, 0],
  [16, 3, 45],
  [105, 4, 90],
  [106, 5, 135],
  [180, 6, 180],
  [-165, 6, 180],
  [-164, 7, -135],
  [-105, 7, -135],
])('the angle %i has the direction %i, whose middle is %i', (angle, dir, middle) => {
  expect([MyMath.getDirByAngle(angle), MyMath.getSimilarAngleByAngle(angle)]).toEqual([
    dir,
    middle,
  ]);
});

test('ways between points', () => {
  const start = { x: 0, y: 0 };
  const dirs = [
    [0, 0],
    [10, -10],
    [10, -5],
    [10, -2],
  ].map(([x = 0, y = 0]) => MyMath.getDirByTwoPoint(start, { x, y }));
  expect(dirs).toEqual([2, 1, 1, 2]);
  expect(MyMath.getDistanceByTwoPoint(start, { x: 3, y: -4 })).toBe(5);
});

test('random whole numbers include both ends', () => {
  const random = vi.spyOn(Math, 'random');
  const draw = (fraction: number) => {
    random.mockReturnValue(fraction);
    return MyMath.getRandomInt(3, 5);
  };
  // Three values are possible, so 0.34 gives floor(1.02) + 3 = 4.
  expect([0, 0.34, 0.999].map(draw)).toEqual([3, 4, 5]);
  random.mockRestore();
});
