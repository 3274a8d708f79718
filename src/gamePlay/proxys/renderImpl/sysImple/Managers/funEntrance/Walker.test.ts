import { expect, test } from 'vitest';
import { Box, create, frameLoop, type Sprite, stage } from '#engine';
import { Walker } from './Walker';

type Place = readonly [x: number, y: number];

function walk(...points: Place[]): Sprite {
  const walker = stage.addChild(create(Box));
  points.forEach(([x, y], index) => {
    const point = walker.addChild(create(Box)).pos(x, y);
    point.name = `path${index}`;
  });
  const model = walker.addChild(create(Box)).pos(points[0]?.[0] ?? 0, points[0]?.[1] ?? 0);
  new Walker(model, walker);
  return model;
}

test('a figure walks ten pixels a second, to and fro, and looks where it goes', () => {
  const model = walk([0, 0], [30, 40]);
  const seen: unknown[] = [];
  for (let part = 0; part < 4; part++) {
    frameLoop.step(2500);
    seen.push([Math.round(model.x), Math.round(model.y), model.skewY]);
  }
  expect(seen).toEqual([
    [15, 20, 0],
    [30, 40, 180],
    [15, 20, 180],
    [0, 0, 0],
  ]);
});

test.each<[string, Place[]]>([
  ['one point', [[7, 8]]],
  [
    'points on one place',
    [
      [7, 8],
      [7, 8],
      [7, 8],
    ],
  ],
  ['no point', []],
])('with %s it stands still', (_name, points) => {
  const model = walk(...points);
  frameLoop.step(5000);
  expect([model.x, model.y]).toEqual(points[0] ?? [0, 0]);
});
