import { describe, expect, it } from 'vitest';
import { Box } from './Box';
import { Sprite } from './Sprite';
import { Stage } from './Stage';

/** Writes down the events of some nodes as "name:type". */
class Log {
  readonly lines: string[] = [];

  watch(node: Sprite, ...types: string[]): void {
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

describe('displayed tree', () => {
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
});
