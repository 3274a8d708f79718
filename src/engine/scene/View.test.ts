import { afterEach, describe, expect, it } from 'vitest';
import { classes } from '../core/ClassRegistry';
import { create } from '../core/create';
import { setErrorSink } from '../core/errors';
import { Box } from '../display/Box';
import type { Label } from '../display/Label';
import { stage } from '../display/Stage';
import type { PointerInfo } from '../input/PointerInfo';
import { List } from '../ui/List';
import { box, builder, custom, each, image, label, list, script } from './builders';
import { makeNode } from './makeNode';
import { parts } from './parts';
import type { SceneNode } from './SceneNode';
import { scenes } from './Scenes';
import { Script } from './Script';
import { View, view } from './View';
import './stockClasses';

const log: string[] = [];

class Witness extends Box {
  size2 = 0;

  override setUp(): void {
    super.setUp();
    log.push(`made ${this.size2}`);
    this.on('added', this, this.heard);
  }

  override built(): void {
    log.push(`built ${this.size2} with ${this.numChildren}`);
  }

  private heard(): void {
    log.push(`added to ${this.parent?.name}`);
  }
}
classes.register('test.Witness', Witness);

class Marker extends Script {
  text = '';

  protected override onAwake(): void {
    log.push(`awake ${this.text}`);
  }

  protected override onEnable(): void {
    log.push(`enable ${this.text}`);
  }

  protected override onDisable(): void {
    log.push(`disable ${this.text}`);
  }
}
classes.register('test.Marker', Marker);

const windowFrame = (title: string) => ({
  imgFrame: image({ width: 600, height: 400 }),
  labTitle: label({ text: title }),
});

const Cell = box(
  { width: 100, height: 50 },
  { labName: label(), inner: box({}, { icon: image() }) },
);

class bagUI extends view('testBag', {
  ...windowFrame('背 包'),
  boxBag: box(
    { x: 20, y: 167 },
    {
      listItems: list({ cell: Cell, columns: 5, spaceY: -27 }),
      labTitle: label({ text: 'second' }),
      name: label({ text: 'taken' }),
      ...each(['box1', 'box2'], (index) => box({ x: index * 100 })),
    },
  ),
}) {}

afterEach(() => {
  log.length = 0;
});

describe('views', () => {
  it('have the named controls of every depth as members', () => {
    const bag = create(bagUI);
    expect(bag.name).toBe('testBag');
    expect(bag.listItems).toBeInstanceOf(List);
    expect(bag.listItems.parent).toBe(bag.boxBag);
    expect([bag.boxBag.y, bag.listItems.columns, bag.box2.x]).toEqual([167, 5, 100]);
    // A name of the class stays the class's; one that stands twice gives the first control.
    // @ts-expect-error The compiler does not let it be used.
    expect(bag.labTitle.text).toBe('背 包');
    expect((bag.boxBag.childByName('name') as Label).text).toBe('taken');
    expect(create(bagUI).listItems).not.toBe(bag.listItems);
  });

  it('take every press inside them', () => {
    class smallUI extends view('testSmall', {}, { width: 100, height: 50 }) {}
    const small = stage.addChild(create(smallUI));
    const targets: unknown[] = [];
    stage.on('click', targets, ({ target }: PointerInfo) => targets.push(target));
    for (const y of [20, 60]) {
      stage.pointer.press(10, y);
      stage.pointer.release(10, y);
    }
    expect(targets).toEqual([small, stage]);
    small.destroy();
  });

  it('are built from the layout of a file that has the same name', () => {
    class plainUI extends view('testPlain', { labText: label({ text: 'program' }) }) {}
    const written = JSON.stringify({ testPlain: plainUI.layout }).replace('program', 'file');
    expect(create(plainUI).labText.text).toBe('program');
    scenes.replace(JSON.parse(written) as Record<string, SceneNode>);
    expect(create(plainUI).labText.text).toBe('file');
  });

  it('may give short class names a meaning of their own, also for cells made later', () => {
    class Other extends Box {}
    const other = builder<Other>('Witness');
    class shortUI extends view('testShort', {
      witness: other(),
      listAll: list({ cell: other({ width: 10, height: 10 }) }),
    }) {
      protected override runtimeClasses() {
        return { Witness: Other };
      }
    }
    const shown = create(shortUI);
    shown.listAll.array = [1];
    expect(shown.witness).toBeInstanceOf(Other);
    expect(shown.listAll.cellOf(0)).toBeInstanceOf(Other);
    expect(classes.get('Witness')).toBeUndefined();
  });
});

describe('building a node', () => {
  it('sets properties, then children, components and the hook, then adds it', () => {
    const layout = box(
      { name: 'root' },
      {
        outer: custom(Witness, { size2: 1 }, { inner: custom(Witness, { size2: 2 }) }, [
          script(Marker, { text: 'mark' }),
        ]),
      },
    );
    const root = makeNode(layout);
    expect(log).toEqual([
      'made 0',
      'made 0',
      'built 2 with 0',
      'added to outer',
      'awake mark',
      'built 1 with 1',
      'added to root',
    ]);
    log.length = 0;
    stage.addChild(root);
    root.removeSelf();
    expect(log).toEqual(['enable mark', 'disable mark']);
    expect(Script.of.call(Marker, root.childAt(0)!)).toBe(Marker.of(root.childAt(0)!));
  });

  it('gives the parts of cells by name', () => {
    const { labName, icon, inner } = parts(makeNode(Cell), Cell);
    labName.text = 'a';
    expect(icon.parent).toBe(inner);
  });

  it('puts a box where a class is missing', () => {
    const errors: unknown[] = [];
    setErrorSink((error) => errors.push(error));
    expect(makeNode({ type: 'nothing.Like.This' })).toBeInstanceOf(Box);
    expect(errors).toHaveLength(1);
    expect(makeNode('noSuchScene')).toBeInstanceOf(Box);
  });

  it('makes a stock view of a layout that is known by name only', () => {
    scenes.add('testPrefab', bagUI.layout);
    const prefab = makeNode('testPrefab');
    expect(prefab).toBeInstanceOf(View);
    expect(prefab.childByName('boxBag')?.childByName('listItems')).toBeInstanceOf(List);
  });
});

it('types refuse what a scene or a control lacks', () => {
  const bag = create(bagUI);
  // @ts-expect-error the scene has no such control
  expect(bag.btnMissing).toBeUndefined();
  // @ts-expect-error the part belongs to another scene
  expect(parts(makeNode(Cell), Cell).listItems).toBeUndefined();
  // @ts-expect-error the property does not exist
  label({ txt: '' });
  // @ts-expect-error it can only be read
  label({ textWidth: 5 });
  // @ts-expect-error code is no plain data
  list({ renderHandler: null });
});
