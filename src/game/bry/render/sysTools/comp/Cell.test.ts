/*
 * Checks Cell from two sides: at run time that a list passes its rows on to showRecord, and at
 * compile time that layouts and rows fit the types which a cell declares. The second kind is
 * judged by the type checker, which also reports an expected error that does not come.
 */
import { expect, test } from 'vitest';
import { classes, custom, image, type Label, label, list, makeNode } from '#engine';
import { Cell } from './Cell';

interface Count {
  dwCount: number;
}

class CountCell extends Cell<Count, { labCount: Label; labUnit?: Label }> {
  protected override showRecord({ dwCount }: Count): void {
    this.controls.labCount.text = dwCount;
  }
}
classes.register('test.CountCell', CountCell);

test('a layout has the controls that a cell wants, and a list the rows that it shows', () => {
  const cell = custom(CountCell, { height: 20 }, { labCount: label(), imgMore: image() });
  const listCounts = makeNode(list({ cell }));
  // The null row does not reach showRecord, so the label of the second cell keeps its initial
  // empty text.
  listCounts.array = [{ dwCount: 3 }, null];
  expect(listCounts.cells.map(({ controls }) => controls.labCount.text)).toEqual(['3', '']);
});

test('the compiler refuses what does not fit', () => {
  // @ts-expect-error A renamed control.
  custom(CountCell, {}, { labNumber: label() });
  // @ts-expect-error A control of another class.
  custom(CountCell, {}, { labCount: image() });
  // @ts-expect-error No controls at all.
  custom(CountCell, {});
  const listCounts = makeNode(list({ cell: custom(CountCell, {}, { labCount: label() }) }));
  // @ts-expect-error Rows of something else.
  listCounts.array = ['nonsense', 3];
  expect(listCounts.cells).toHaveLength(2);
});
