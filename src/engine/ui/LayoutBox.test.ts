/*
 * Checks where `VBox` and `HBox` put their children, with plain boxes of known sizes whose places
 * can be added up by hand. A requested layout waits in `beforeDraw`, so each case either runs that
 * queue, as a drawing would, or calls `layout` for an immediate one. Places are read back by child
 * name, which keeps the expected values independent of the order of the children in their parent.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { create } from '../core/create';
import { beforeDraw } from '../core/timers';
import { Box } from '../display/Box';
import type { Sprite } from '../display/Sprite';
import { box, vbox } from '../scene/builders';
import { makeNode } from '../scene/makeNode';
import { HBox } from './HBox';
import { VBox } from './VBox';
import '../scene/stockClasses';

function block(name: string, width: number, height: number): Box {
  const node = new Box();
  node.name = name;
  node.size(width, height);
  return node;
}

function places(parent: Sprite, axis: 'x' | 'y'): Record<string, number> {
  return Object.fromEntries(parent.children.map((child) => [child.name, child[axis]]));
}

describe('vertical box', () => {
  let [a, b, c] = [new Box(), new Box(), new Box()];
  let stack = create(VBox);

  beforeEach(() => {
    [a, b, c] = [block('a', 10, 100), block('b', 10, 50), block('c', 10, 30)];
    stack = create(VBox);
    for (const child of [a, b, c]) stack.addChild(child);
    // Settles the stack at 0, 100 and 150 first, so that each case changes places that a layout
    // has already written.
    beforeDraw.run();
  });

  it.each<[string, () => void, Record<string, number>]>([
    ['in the order of adding', () => {}, { a: 0, b: 100, c: 150 }],
    ['added again last', () => stack.addChild(a), { a: 80, b: 0, c: 50 }],
    [
      'placed by their lower edges',
      () => {
        a.anchorY = 1;
        stack.addChild(a);
      },
      { a: 180, b: 0, c: 50 },
    ],
    [
      'by a y written afterwards',
      () => {
        // `a` still has its 0, so the written values ask for the order a, c, b. `LayoutBox`
        // listens for `resize` and `visible` but not for a new y, hence the explicit request
        // below.
        c.y = 1;
        b.y = 2;
        stack.layoutLater();
      },
      { a: 0, c: 100, b: 130 },
    ],
    [
      'without hidden ones',
      () => {
        a.visible = false;
      },
      { a: 0, b: 0, c: 50 },
    ],
    [
      'around one that has grown',
      () => {
        b.height = 70;
      },
      { a: 0, b: 100, c: 170 },
    ],
  ])('stacks its children %s', (_, change, expected) => {
    change();
    beforeDraw.run();
    expect(places(stack, 'y')).toEqual(expected);
  });

  it('brings a hidden child back to its place', () => {
    // The order of the stack is another one than that of the children.
    [b.y, a.y, c.y] = [0, 1, 2];
    stack.layoutLater();
    beforeDraw.run();
    a.visible = false;
    // The others close up here, which puts `c` at 50, just where `a` stood before. `a` must still
    // come back between `b` and `c`.
    beforeDraw.run();
    a.visible = true;
    beforeDraw.run();
    expect(places(stack, 'y')).toEqual({ b: 0, a: 50, c: 150 });
  });

  it('keeps the order of a layout by its designed places', () => {
    const size = { width: 10, height: 20 };
    const designed = makeNode(
      vbox({ space: 5 }, { low: box({ ...size, y: 60 }), high: box({ ...size, y: 3 }) }),
    );
    designed.layout();
    expect(places(designed, 'y')).toEqual({ low: 25, high: 0 });
  });

  it('takes in what a box inside still has to lay out', () => {
    const [outer, inner] = [create(VBox), create(VBox)];
    outer.addChild(inner);
    outer.addChild(block('last', 10, 10));
    inner.addChild(block('x', 10, 40));
    inner.addChild(block('y', 10, 40)).y = 0;
    // One run has to be enough: `layout` first finishes the waiting layout of `inner`, whose two
    // blocks make it 80 high, and then places `last` below it.
    beforeDraw.run();
    expect(outer.childByName('last')!.y).toBe(80);
  });
});

describe('horizontal box', () => {
  // The two shown blocks take 20 + 30 = 50; the hidden one takes neither room nor a gap. At the
  // right, 100 - 50 - 5 leaves a start of 45. Spread ignores `space` and puts the whole rest of 50
  // between them, so `b` stands at 20 + 50 = 70.
  it.each([
    ['side by side', {}, [0, 25]],
    ['overlapping', { space: -10 }, [0, 10]],
    ['at the right', { align: 'right', width: 100 }, [45, 70]],
    ['spread', { align: 'spread', width: 100 }, [0, 70]],
  ])('places its children %s', (_, props, expected) => {
    const row = Object.assign(create(HBox), { space: 5 }, props);
    row.addChild(block('a', 20, 10));
    row.addChild(block('hidden', 50, 10)).visible = false;
    row.addChild(block('b', 30, 10));
    row.layout();
    expect([row.childAt(0)!.x, row.childAt(2)!.x]).toEqual(expected);
  });

  it('gives a mirrored child its room', () => {
    const row = create(HBox);
    // Mirrored, the block reaches to the left of its x, so x must be 20 for it to cover 0 to 20.
    row.addChild(block('a', 20, 10)).scaleX = -1;
    row.addChild(block('b', 30, 10));
    row.layout();
    expect(places(row, 'x')).toEqual({ a: 20, b: 20 });
  });

  it('puts a child that is added again last', () => {
    const row = create(HBox);
    const first = row.addChild(block('a', 20, 10));
    row.addChild(block('b', 30, 10));
    beforeDraw.run();
    row.addChild(first);
    beforeDraw.run();
    expect(places(row, 'x')).toEqual({ a: 30, b: 0 });
  });

  it('puts them in the middle of its height', () => {
    // Without a set height the tallest child counts, here 50, which puts `a` at (50 - 10) / 2 =
    // 20.
    const row = Object.assign(create(HBox), { valign: 'middle' });
    row.addChild(block('a', 20, 10));
    row.addChild(block('b', 30, 50));
    row.layout();
    expect(places(row, 'y')).toEqual({ a: 20, b: 0 });
  });
});
