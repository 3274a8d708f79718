/*
 * Checks how `List` shares out its cells among the rows of an array, and how it scrolls and
 * selects. `Cell` records every row it is given, so the cases can tell a cell that was bound again
 * from one that was merely moved or left alone. Cells are 50 by 20 in most cases, from which the
 * expected places and scroll values follow. Pointer cases put the list on the shared stage and
 * destroy it at the end, and frames pass only where a case steps `frameLoop` itself.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { classes } from '../core/ClassRegistry';
import { create } from '../core/create';
import { frameLoop } from '../core/FrameLoop';
import { clock } from '../core/timers';
import { Box } from '../display/Box';
import { stage } from '../display/Stage';
import { box, custom } from '../scene/builders';
import { cellPace } from './cellPace';
import { List } from './List';
import '../scene/stockClasses';

/** Counts what it is given. */
class Cell extends Box {
  rows: unknown[] = [];
  parentAtFirst = false;

  override get dataSource(): unknown {
    return this.rows.at(-1);
  }

  override set dataSource(value: unknown) {
    // Notes whether the cell already hung in the list when its first row came; a data setter may
    // rely on its parent.
    if (this.rows.length === 0) this.parentAtFirst = this.parent !== null;
    this.rows.push(value);
  }
}
classes.register('test.ListCell', Cell);

function makeList(props: Partial<List<Cell>> = {}): List<Cell> {
  const list = create(List<Cell>);
  // The list has no array yet, so neither the template nor the properties assigned after it make
  // or place a cell.
  list.cell = custom(Cell, { width: 50, height: 20 });
  return Object.assign(list, props);
}

/** What the drawn cells show, from the first row on. */
function shown(list: List<Cell>): unknown[] {
  return list.cells.filter((cell) => cell.visible).map((cell) => cell.dataSource);
}

const ten = [...'abcdefghij'];

describe('rows and cells', () => {
  it('has a cell for every row that can be seen, in its place', () => {
    // Lines stand 20 - 4 = 16 apart, so the third begins at 32, just below the edge, and two lines
    // of two cells remain. Ten rows fill five lines, the last of which begins at 4 * 16.
    const list = makeList({ columns: 2, spaceX: 5, spaceY: -4, height: 32 });
    list.array = ten;
    expect(shown(list)).toEqual(['a', 'b', 'c', 'd']);
    expect(list.cellOf(3)).toMatchObject({ x: 55, y: 16, parentAtFirst: true });
    expect(list.cellOf(4)).toBeNull();
    expect(list.scrollBar.max).toBe(4 * 16 + 20 - 32);
  });

  it.each([
    ['as far apart as allowed', 200, 30],
    ['as far as there is room', 70, 25],
    ['close together where they scroll', 50, 20],
  ])('places loose lines %s', (_, height, second) => {
    // Three lines need 60. A height of 200 allows the full 10 between them, 70 leaves 10 to share
    // between two gaps, and 50 makes the list scroll, where nothing is added.
    const list = makeList({ columns: 1, looseness: 10, height });
    list.array = ['a', 'b', 'c'];
    expect(list.cellOf(1)!.y).toBe(second);
  });

  it('makes and binds within the call, for the same array too', () => {
    const list = makeList();
    const array = ['b', 'a'];
    list.array = array;
    list.selectedIndex = 1;
    // Sorting in place tells the list nothing, so `refresh` is needed. The selection belongs to
    // the index and stays 1, although another row stands there now.
    array.sort();
    list.refresh();
    expect(shown(list)).toEqual(['a', 'b']);
    array.push('c');
    list.array = array;
    expect(shown(list)).toEqual(['a', 'b', 'c']);
    expect(list.selectedIndex).toBe(1);
  });

  it('hides cells past the end without giving them anything', () => {
    const list = makeList();
    list.array = ten.slice(0, 3);
    const last = list.cellOf(2)!;
    list.selectedIndex = 2;
    const heard: number[] = [];
    list.selectHandler = (index) => heard.push(index);
    list.array = ['x'];
    // The cell is hidden but keeps its old row, as it is not bound to an empty value. The lost
    // selection is reset to -1 without calling the handler.
    expect(last).toMatchObject({ visible: false, rows: ['c'] });
    expect([list.selectedIndex, heard]).toEqual([-1, []]);
    list.array = null;
    expect(shown(list)).toEqual([]);
  });

  it('shows an empty row by a cell that gets none', () => {
    const list = makeList();
    list.array = ['a', null, 'c'];
    expect(shown(list)).toEqual(['a', null, 'c']);
  });

  it('lets a cell move or hide itself until the next layout', () => {
    const list = makeList();
    // The handler runs after the cell was shown and placed, so what it writes here stays. Setting
    // `spaceY` later places the cells again without calling it, and x goes back to 0.
    list.renderHandler = (cell, index) => {
      if (index === 1) cell.visible = false;
      cell.x = index * 7;
    };
    list.array = ['a', 'b', 'c'];
    expect(list.cellOf(1)!.visible).toBe(false);
    expect(list.cellOf(2)!.x).toBe(14);
    list.spaceY = 1;
    expect(list.cellOf(2)!.x).toBe(0);
  });
});

describe('in a page, where cells take their time', () => {
  beforeEach(() => {
    // With no time allowed, one cell is still made at once because its size is needed for the
    // grid; the others wait for later frames.
    cellPace.limit = 0;
    frameLoop.step(0);
  });

  afterEach(() => {
    // The limit is shared by all lists, and the other cases expect their cells within the call.
    cellPace.limit = Number.POSITIVE_INFINITY;
  });

  it('makes new cells when the others were drawn, and those that are there show their rows at once', () => {
    const list = makeList();
    list.array = ['a', 'b', 'c'];
    expect(shown(list)).toEqual(['a']);
    list.array = ['x', 'y', 'z'];
    // The existing cell shows `x` without waiting. The first step brings no further cell, and the
    // next two bring one each; those late cells get the new rows and were never given `b` or `c`.
    for (const texts of ['x', 'x', 'xy', 'xyz']) {
      expect(shown(list).join('')).toBe(texts);
      frameLoop.step(0);
    }
    expect(list.cells.map(({ rows }) => rows)).toEqual([['a', 'x'], ['y'], ['z']]);
  });

  it('has the cell that somebody asks for, and marks a selected one that comes later', () => {
    const list = makeList();
    list.cell = custom(Cell, { width: 50, height: 20 }, { selectBox: box({ visible: false }) });
    list.array = ['a', 'b', 'c'];
    // Row 2 has no cell to mark yet. Asking for it below makes the missing cells within the call,
    // and binding them applies the selection.
    list.selectedIndex = 2;
    expect(shown(list)).toEqual(['a']);
    expect(list.cellOf(2)!.childByName('selectBox')!.visible).toBe(true);
    expect(list.cellOf(3)).toBeNull();
  });
});

describe('changes of one row', () => {
  it.each<[string, (list: List<Cell>) => void, string[], string[], number]>([
    ['inserted', (list) => list.insert(1, 'x'), ['a', 'x', 'b', 'c'], ['x'], 3],
    ['appended', (list) => list.insert(3, 'x'), ['a', 'b', 'c', 'x'], ['x'], 2],
    ['replaced', (list) => list.replace(1, 'x'), ['a', 'x', 'c'], ['x'], 2],
    ['removed', (list) => list.remove(0), ['b', 'c'], [], 1],
    ['removed, the selected one', (list) => list.remove(2), ['a', 'b'], [], -1],
    ['one that is not there', (list) => list.remove(-1), ['a', 'b', 'c'], [], 2],
  ])('touch no other cell: %s', (_, change, rows, bound, selected) => {
    const list = makeList();
    list.array = ['a', 'b', 'c'];
    list.selectedIndex = 2;
    const given: unknown[] = [];
    list.renderHandler = (cell) => given.push(cell.dataSource);
    // Inserting or removing renumbers the cells behind the row instead of binding them, and the
    // selection moves along: 2 becomes 3 after an insert at 1. An index of -1 must be refused,
    // since `splice` would take it as the last row.
    change(list);
    expect(shown(list)).toEqual(rows);
    expect(list.cells.map((cell) => cell.y)).toEqual(rows.map((_row, index) => index * 20));
    expect(given).toEqual(bound);
    expect(list.selectedIndex).toBe(selected);
  });
});

describe('scrolling', () => {
  it('uses cells again and leaves those that stay alone', () => {
    const list = makeList({ height: 50 });
    list.array = ten;
    expect(shown(list)).toEqual(['a', 'b', 'c']);
    const [a, b] = [list.cellOf(0)!, list.cellOf(1)!];
    // The window now covers 25 to 75, so row 0 leaves and row 3 enters. The cell that `a` gave up
    // shows `d`, while `b` is not bound a second time.
    list.scrollBar.value = 25;
    expect(shown(list)).toEqual(['b', 'c', 'd']);
    expect(list.cellOf(3)).toBe(a);
    expect(b.rows).toEqual(['b']);
    // Row 9 begins at 180, but ten rows of 20 in a height of 50 scroll no further than 150.
    list.scrollTo(9);
    expect(list.scrollBar.value).toBe(150);
    expect(shown(list)).toEqual(['h', 'i', 'j']);
  });

  it('keeps its place for new data as far as that reaches', () => {
    const list = makeList({ height: 50 });
    list.array = ten;
    list.scrollBar.value = 100;
    list.array = [...ten];
    expect(list.scrollBar.value).toBe(100);
    list.array = ten.slice(0, 5);
    expect(list.scrollBar.value).toBe(50);
    expect(shown(list)).toEqual(['c', 'd', 'e']);
  });

  it('follows a finger, which is no tap then, and glides on', () => {
    const list = makeList({ height: 50, selectEnable: true });
    stage.addChild(list);
    list.array = ten;
    const events: string[] = [];
    for (const type of ['dragStart', 'dragEnd'] as const) {
      // The object passed as the owner becomes `this` in the handler, which needs a plain function
      // to read the type from it.
      list.scrollBar.on(type, { type }, function () {
        events.push(this.type);
      });
    }
    stage.pointer.press(10, 45);
    for (const y of [30, 20, 10]) {
      stage.pointer.move(10, y);
      frameLoop.step(16);
    }
    // The value matches the way from 30 to 10: the first move starts the drag and does not scroll.
    expect(list.scrollBar.value).toBe(20);
    stage.pointer.release(10, 10);
    expect([events, list.selectedIndex]).toEqual([['dragStart', 'dragEnd'], -1]);
    for (let frame = 0; frame < 200; frame++) frameLoop.step(16);
    expect(list.scrollBar.value).toBeGreaterThan(30);
    // By now the glide must have ended, so one more frame may not change the value.
    const rest = list.scrollBar.value;
    frameLoop.step(16);
    expect(list.scrollBar.value).toBe(rest);
    list.destroy();
  });

  it('pulls beyond the end only as far as it may, and comes back', () => {
    const list = makeList({ height: 50 });
    stage.addChild(list);
    list.array = ten;
    list.scrollBar.elasticDistance = 15;
    stage.pointer.press(10, 5);
    stage.pointer.move(10, 20);
    stage.pointer.move(10, 49);
    // The move from 20 to 49 pulls by 29, and beyond the end half of that counts, which stays just
    // under the allowed 15.
    expect(list.scrollBar.value).toBe(-14.5);
    stage.pointer.release(10, 49);
    for (let frame = 0; frame < 60; frame++) frameLoop.step(16);
    expect(list.scrollBar.value).toBe(0);
    list.destroy();
  });

  it('lets a finger hold the content beyond the end while new rows come', () => {
    const list = makeList({ height: 50 });
    stage.addChild(list);
    list.array = ten;
    list.scrollBar.elasticDistance = 15;
    list.scrollTo(9);
    stage.pointer.press(10, 45);
    stage.pointer.move(10, 30);
    stage.pointer.move(10, 10);
    list.array = [...ten];
    // The end is at 150 and the pull of 20 adds 10. Setting the array writes the range again,
    // which must not snap the content back under the finger.
    expect(list.scrollBar.value).toBe(160);
    list.destroy();
  });
});

describe('taps', () => {
  // Nobody means a list that has come under his finger just now.
  beforeEach(() => clock.advance(1000));

  it('select when that is switched on, after the cell has heard of them', () => {
    const list = makeList();
    stage.addChild(list);
    list.array = ten;
    const tap = () => {
      stage.pointer.press(10, 25);
      stage.pointer.release(10, 25);
    };
    const heard: number[] = [];
    // A handler alone does not make taps select; `selectEnable` decides that.
    list.selectHandler = () => {};
    tap();
    expect(list.selectedIndex).toBe(-1);
    list.selectEnable = true;
    // The cell hears the click before the list does, so it still reads -1 here.
    list.cellOf(1)!.on('click', heard, () => heard.push(list.selectedIndex));
    tap();
    expect([heard, list.selectedIndex]).toEqual([[-1], 1]);
    list.destroy();
  });

  it('select in the list around a list as well', () => {
    const inner = create(List);
    inner.cell = box({ width: 10, height: 10 });
    const outer = makeList({ selectEnable: true });
    stage.addChild(outer);
    outer.array = ['a', 'b'];
    outer.cellOf(1)!.addChild(inner);
    inner.array = [1];
    // The point lies in the inner list's cell inside the second outer cell. Both lists hear the
    // click, but the inner one has `selectEnable` off, and the outer one finds its own cell
    // through the pointer's chain.
    stage.pointer.press(5, 25);
    stage.pointer.release(5, 25);
    expect([outer.selectedIndex, inner.selectedIndex]).toEqual([1, -1]);
    outer.destroy();
  });
});

it('follows its cells with a side that has no size', () => {
  const list = makeList({ columns: 3, spaceX: 10 });
  let resized = 0;
  list.on('resize', list, () => resized++);
  list.array = ten.slice(0, 2);
  // Two rows fill two of the three columns: 2 * 50 + 10 = 110. Ten rows need all three and four
  // lines, 170 by 80. Width and height change together there, yet a single `resize` is heard.
  expect([list.width, list.height, resized]).toEqual([110, 20, 1]);
  list.array = ten;
  expect([list.width, list.height, resized]).toEqual([170, 80, 2]);
});
