/*
 * Checks by hand-worked positions how the grid sorts, fills, reverses and spaces its rows.
 */
import { expect, test } from 'vitest';
import { Box, create } from '#engine';
import { GridBox } from './GridBox';

function places(box: GridBox): Record<string, [x: number, y: number]> {
  box.layout();
  return Object.fromEntries(box.children.map(({ tag, x, y }) => [tag, [x, y]]));
}

test('rows in the order of the tags, the first from right to left', () => {
  const box = create(GridBox);
  box.Cols = [{ num: 2, dir: 1 }, { num: 2 }];
  for (const tag of ['10', '9', '2']) {
    const cell = box.addChild(create(Box));
    cell.size(50, tag === '9' ? 40 : 30);
    cell.tag = tag;
  }
  // Row one holds 2 and 9, reversed; 10 starts the next at 40 + 10 = 50, the tallest height plus
  // the gap.
  expect(places(box)).toEqual({ 2: [60, 0], 9: [0, 0], 10: [0, 50] });

  box.SpaceY = -20;
  box.Top = false;
  expect(places(box)).toEqual({ 2: [60, 0], 9: [0, 0], 10: [0, -20] });

  // Index 1 is tag 9; hidden, it takes no place.
  box.childAt(1)!.visible = false;
  box.Cols = [{ num: 5, dir: 1 }];
  expect(places(box)).toMatchObject({ 2: [60, 0], 10: [0, 0] });
});
