import { expect, it } from 'vitest';
import type { EventOf } from '../core/Dispatcher';
import { Box } from './Box';
import { Label } from './Label';
import { Sprite } from './Sprite';
import { Stage } from './Stage';

/** Writes down the events of some nodes as "name:type". */
class Log {
  readonly lines: string[] = [];

  watch(node: Sprite, ...types: EventOf<Sprite>[]): void {
    for (const type of types) {
      const lines = this.lines;
      node.on(type, { line: `${node.name}:${type}` }, function () {
        lines.push(this.line);
      });
    }
  }

  take(): string[] {
    return this.lines.splice(0);
  }
}

function named(name: string, parent?: Sprite): Sprite {
  const node = new Sprite();
  node.name = name;
  parent?.addChild(node);
  return node;
}

it('tells a subtree once that it has come or gone, with the flag right everywhere', () => {
  const stage = new Stage();
  const log = new Log();
  const [a, b] = [named('a'), named('b')];
  const leaf = named('leaf', a);
  log.watch(a, 'added', 'removed', 'display', 'undisplay');
  log.watch(leaf, 'display', 'undisplay');
  a.visible = false;
  stage.addChild(b);
  let seen: unknown;
  a.on('display', null, () => {
    seen = leaf.stage;
  });
  stage.addChild(a);
  expect(log.take()).toEqual(['a:added', 'a:display', 'leaf:display']);
  expect(seen).toBe(stage);
  b.addChild(a);
  expect(log.take()).toEqual(['a:removed', 'a:added']);
  b.addChild(a);
  expect(log.take()).toEqual([]);
  b.removeSelf();
  expect(log.take()).toEqual(['a:undisplay', 'leaf:undisplay']);
  expect(leaf.stage).toBeNull();
});

it('tells only what is true when a listener takes the subtree off again', () => {
  const stage = new Stage();
  const log = new Log();
  const box = named('box');
  log.watch(named('leaf', box), 'display', 'undisplay');
  box.once('display', box, box.removeSelf);
  stage.addChild(box);
  expect(log.take()).toEqual([]);
  stage.addChild(box);
  expect(log.take()).toEqual(['leaf:display']);
});

it('leaves with its events when destroyed, and takes no calls after that', () => {
  const stage = new Stage();
  const node = named('node', stage);
  const child = named('child', node);
  const seen: boolean[] = [];
  node.on('undisplay', null, () => seen.push(node.destroyed));
  node.destroy();
  node.addChild(named('late')).x = 3;
  node.pos(1, 2).size(3, 4).gray = true;
  stage.addChild(node);
  node.event('undisplay');
  expect(seen).toEqual([true]);
  expect([child.destroyed, node.numChildren, stage.numChildren]).toEqual([true, 0, 0]);
});

it('leaves the displayed tree also when a listener destroys it on its way to another parent', () => {
  const stage = new Stage();
  const node = named('node', stage);
  const log = new Log();
  log.watch(node, 'undisplay', 'added');
  node.on('removed', node, function () {
    this.destroy();
  });
  named('other', stage).addChild(node);
  expect(log.take()).toEqual(['node:undisplay']);
  expect(node.stage).toBeNull();
});

it('keeps a box as large as its visible children reach', () => {
  const box = new Box();
  const child = named('child', box).pos(10, 20).size(100, 50);
  const log = new Log();
  box.name = 'box';
  log.watch(box, 'resize');
  child.scaleX = 2;
  expect([box.width, box.height]).toEqual([210, 70]);
  expect(log.take()).toEqual(['box:resize']);
  child.visible = false;
  expect([box.width, box.height]).toEqual([0, 0]);
  box.width = 30;
  expect(box.width).toBe(30);
  box.width = null;
  expect(box.width).toBe(0);
  expect(log.take()).toEqual(['box:resize', 'box:resize', 'box:resize']);
});

it.each([
  [{ left: 10 }, 10],
  [{ left: 10, right: 20 }, 280],
  [{ right: 20, centerX: 5 }, 155],
  [{ right: 20, scaleX: 0.5 }, 330],
  [{ right: 0, anchorX: 0.5 }, 350],
  [{ left: 0, scaleX: -1 }, 100],
])('docks by %j', (props, x) => {
  const parent = new Sprite().size(200, 100);
  const node = Object.assign(parent.addChild(new Sprite()).size(100, 50), props);
  parent.width = 400;
  expect(node.x).toBe(x);
});

it('keeps its values when given something that is no number', () => {
  const node = new Sprite().pos(5, 6).scale(2);
  node.alpha = 0.5;
  const none = undefined as unknown as number;
  Object.assign(node, { x: Number.NaN, y: none, scaleX: none, alpha: null });
  expect([node.x, node.y, node.scaleX, node.alpha]).toEqual([5, 6, 2, 0.5]);
});

it('turns points through mirrored, scaled and anchored parents', () => {
  const stage = new Stage();
  const outer = stage.addChild(new Sprite()).pos(300, 100).size(100, 100);
  outer.scaleX = -2;
  const inner = outer.addChild(new Sprite()).pos(50, 50).size(40, 20);
  inner.anchorX = 0.5;
  inner.anchorY = 1;
  inner.rotation = 90;
  const label = inner.addChild(new Label());
  expect(outer.toStage(10, 10)).toEqual({ x: 280, y: 110 });
  const point = inner.toStage(0, 0);
  expect([point.x, point.y]).toEqual([expect.closeTo(160), expect.closeTo(130)]);
  const back = label.fromStage(point.x, point.y);
  expect([back.x, back.y]).toEqual([expect.closeTo(0), expect.closeTo(0)]);
  const across = outer.toNode(label, 50, 50);
  expect([across.x, across.y]).toEqual([expect.closeTo(20), expect.closeTo(20)]);
});

it('gives the fields of a record to the children of their names', () => {
  const cell = new Box();
  const text = cell.addChild(new Label());
  text.name = 'num';
  const icon = named('icon', cell);
  cell.dataSource = { num: 12, icon: { x: 7, visible: false }, missing: 1 };
  expect([text.text, icon.x, icon.visible]).toEqual(['12', 7, false]);
});
