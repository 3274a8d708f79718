import { beforeEach, expect, test, vi } from 'vitest';
import { Box, create, type Point, stage } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { Data } from '#src/gamePlay/proxys/logicImpl/materias/Data';
import type { MapScene } from '#src/gamePlay/proxys/logicImpl/materias/MapScene';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { SysRef } from '../../SysRef';
import type { FunEntranceManager } from '../funEntrance/FunEntranceManager';
import { UIUtils } from './UIUtils';

const bench = new ScreenBench();
bench.run(10);
fillTable(TplType.EXP);
fillTable(TplType.MAP, { id: 7, actID: 9 });
// The row has no `templateInfo`, so this NPC exists but has no place to go to.
fillTable(TplType.NPC, { id: 7 });

let orders: unknown[] = [];

beforeEach(() => {
  orders = [];
  const note = (cmd: string, body: unknown) => orders.push([cmd, body]);
  const data = new Data();
  ModelRoot.data = data;
  const logic = { data, StuffPicking: false };
  const logicLeader = { logic, handleMapCommand: note, handleUICommand: note };
  BRYRender.logicLeader = logicLeader as unknown as typeof BRYRender.logicLeader;
  const avatar = { handleLogicCommand: note };
  BRYRender.bryAvatar = avatar as unknown as typeof BRYRender.bryAvatar;
});

test('orders to the role', () => {
  // 0.5 is not below 0.5, so `findRoadByXY` takes the second place, 1002 at 40 and 50.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  const places = { list: [], firstPos: '1001|20|30', secendPos: '1002|40|50' };
  // The spy sits on the prototype, so every table returns this row until the mocks are restored.
  vi.spyOn(TplTable.prototype, 'getTplInfo').mockReturnValue(places);
  UIUtils.findRoad(5);
  UIUtils.findByNpc(7);
  UIUtils.findRoadByXY();
  // Gives two orders, the cancelled behaviour and then the cleared target, so five calls make six
  // entries.
  UIUtils.stopAttack();
  UIUtils.autoHunting();
  vi.restoreAllMocks();
  expect(orders).toEqual([
    ['changeBehave', { dwType: 0, dwMapId: 5, dwGridX: -1, dwGridY: -1, dwDestIdType: 1 }],
    ['changeBehave', { dwType: 1, dwBaseId: 7, dwDestIdType: 1 }],
    ['changeBehave', { dwType: 0, dwMapId: 1002, dwGridX: 40, dwGridY: 50 }],
    ['changeBehave', null],
    ['lockTarget', { targetTmpId: 0 }],
    ['logicStartAutoHunting', { flag: true }],
  ]);
});

test('rows that say nothing of a place send nobody there', () => {
  ModelRoot.data.wealth.sv(6, 99);
  UIUtils.findRoadByXY();
  UIUtils.transmitToNpc(7);
  UIUtils.transmitToNpc(8);
  expect([orders, bench.sent]).toEqual([[], []]);
  expect([UIUtils.getActivityID(7), UIUtils.getActivityID(8)].map(Number)).toEqual([9, -1]);
});

// Four items have a root of 2, raised to the least side of 3, so offsets start at -1 and the
// fourth item opens the second row. Five items round up to 3 and then to the even side 4, so
// offsets start at -1.5 and the fifth item opens the second row at -0.5.
test.each<[number, Point[]]>([
  [
    4,
    [
      { x: -1, y: -1 },
      { x: 0, y: -1 },
      { x: 1, y: -1 },
      { x: -1, y: 0 },
    ],
  ],
  [5, [-1.5, -0.5, 0.5, 1.5].map((x) => ({ x, y: -1.5 })).concat({ x: -1.5, y: -0.5 })],
])('%i items drop in a square, fly to the role and are told', (count, cells) => {
  const shown = stage.addChild(create(Box).pos(100, 100));
  const role = stage.addChild(create(Box).pos(300, 300));
  const flying: Box[] = [];
  const scene: Partial<MapScene> = {
    getRole: () => role,
    getDropItem: () => shown,
    makeDropItem: () => {
      flying.push(create(Box));
      return flying.at(-1)!;
    },
  };
  ModelRoot.scene = scene as MapScene;
  const items = cells.map((_, dwBaseId) => ({ dwBaseId }));
  const told = vi.fn();
  UIUtils.showFakeDropItems(items, { x: 10, y: 20 }, told);
  const drops = orders.map((one) => (one as [string, { item: Record<string, number> }])[1].item);
  const places = drops.map(({ dwCurx, dwCury }) => ({ x: dwCurx! - 10, y: dwCury! - 20 }));
  expect(places).toEqual(cells);
  // The drops lie for 2000, then 400 of the 800 of their flight pass, so they are halfway between
  // 100 and 300.
  bench.run(2400);
  expect(flying.map(({ x }) => Math.round(x))).toEqual(cells.map(() => 200));
  expect(told).not.toHaveBeenCalled();
  // Flights end at 2800 and the callback comes at 3000, so both are over now.
  bench.run(600);
  expect(flying.map(({ parent }) => parent)).toEqual(cells.map(() => null));
  expect(told.mock.calls).toEqual([[items]]);
  // Each item is dropped once and removed once.
  expect(orders).toHaveLength(2 * count);
  // `beforeEach` renews the data but not the scene, which would otherwise stay for later tests.
  ModelRoot.scene = null;
});

test('an item flies into the middle of the bag, if there is a bottom bar', () => {
  const icon = create(Box);
  icon.size(32, 32);
  UIUtils.flyItem2Bag(icon, { x: 100, y: 100 });
  expect(icon.parent).toBeNull();

  const btnBag = stage.addChild(create(Box).pos(200, 300));
  btnBag.size(80, 60);
  SysRef.funEntranceManager = { view: { btnBag } } as unknown as FunEntranceManager;
  UIUtils.flyItem2Bag(icon, { x: 100, y: 100 });
  expect([icon.x, icon.y]).toEqual([100, 100]);
  bench.run(1000);
  // The middle of the bag is at 240 and 330; half the icon's 32 comes off each, as its corner is
  // what gets placed.
  expect([icon.x, icon.y, icon.parent]).toEqual([224, 314, null]);
});

test('an icon flies on a bulged way to the middle of its target', () => {
  // Drives the random factor to its upper end of 12, so the bulge is 200 times 1.2, that is 240.
  vi.spyOn(Math, 'random').mockReturnValue(0.99);
  const start = stage.addChild(create(Box).pos(100, 100));
  const target = stage.addChild(create(Box).pos(290, 290));
  target.size(20, 20);
  const arrived = vi.fn();
  UIUtils.flyIcon2Target('bun.png', start, target, arrived);
  const icon = BRYRender.myMain.children.at(-1)!;
  bench.run(250);
  // Halfway the bulge has its greatest share, 1 - 0.5 ** 5 or 0.96875, which puts x at 432.5,
  // while y keeps to the straight way.
  expect([icon.x, icon.y]).toEqual([
    expect.closeTo(200 + 200 * 1.2 * (1 - 0.5 ** 5)),
    expect.closeTo(200),
  ]);
  bench.run(250);
  // The bulge is back at 0, so the icon meets the target's middle exactly. It is still there
  // because this callback, unlike the default one, does not remove it.
  expect([icon.x, icon.y, icon.parent]).toEqual([300, 300, BRYRender.myMain]);
  expect(arrived.mock.calls).toEqual([[icon, target]]);
  // Covers the 200 in which the icon shrinks before it is removed.
  bench.run(210);
  expect(icon.parent).toBeNull();
  vi.restoreAllMocks();
});
