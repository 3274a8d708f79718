/*
 * Checks reading a map record, blocking and freeing cells, finding ways and finding places to
 * stand, on small maps drawn as rows of characters. mapRecord turns the rows into bytes, which
 * setDatadata loads into the shared MapUtil.curCfg. MapConfig looks creatures up in
 * ModelRoot.data, so both statics are made anew before each test. In the drawings # is a blocked
 * cell and s a safe one.
 */
import { beforeEach, expect, test } from 'vitest';
import { Cret } from '#src/gamePlay/proxys/logicImpl/materias/Cret';
import { Data } from '#src/gamePlay/proxys/logicImpl/materias/Data';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import { CretType } from '#src/gamePlay/proxys/logicImpl/types/CretType';
import { Logger } from '#src/vemo/tools/log/Logger';
import { LogLevel } from '#src/vemo/tools/log/LogLevel';
import { mapRecord } from '#tests/mapRecord';
import type { MapInfo } from '../tables/MapTpl';
import { MapConfig } from './MapConfig';
import { MapUtil } from './MapUtil';

// Refused records are logged as errors, which would clutter the test output.
Logger.getMe().level = LogLevel.OFF;

// Id 1 becomes the player's own role, which is never in its own way.
beforeEach(() => {
  ModelRoot.data = new Data();
  ModelRoot.data.mainRole.sv('tmpId', 1);
  MapUtil.curCfg = new MapConfig();
});

/** Shows a map, and gives the cells of a way on it. */
function route(rows: string[], start: [number, number], target: [number, number]) {
  // The map must be loaded before the search, which answers null without one. The optional
  // chaining below turns that null into undefined, so the cases without a way expect undefined.
  MapUtil.curCfg.setDatadata(mapRecord(rows));
  const [from, to] = [start, target].map(([x, y]) => ({ x, y }));
  const way = MapUtil.curCfg.handleRoutine(from!, to!);
  return way?.map((pixel) => Object.values(MapUtil.pix2Grid(pixel)));
}

test('a record tells the measures and the cells; the last ones may reach beyond the map', () => {
  const bytes = mapRecord(['#0s', '000', 'm00']);
  // The little-endian header now says id 0x1234, width 100 and height 100. With cells of 54 by 36
  // that makes ceil(100 / 54) = 2 columns and ceil(100 / 36) = 3 rows, so column 2 is off the map
  // although three were drawn.
  bytes.set([0x34, 0x12, 100, 0, 100, 0]);
  const config = new MapConfig();
  expect(config.canMove(0, 0)).toBe(false);
  config.setDatadata(bytes);
  expect([config.id, config.cols, config.rows]).toEqual([0x1234, 2, 3]);
  expect([config.canMove(0, 0), config.canMove(1, 0), config.canMove(2, 0)]).toEqual([
    false,
    true,
    false,
  ]);
  config.dispose();
  expect(config.canMove(1, 0)).toBe(false);
});

test.each<[string, (bytes: Uint8Array) => Uint8Array]>([
  ['without its last cell', (bytes) => bytes.subarray(0, -1)],
  ['without a header', (bytes) => bytes.subarray(0, 5)],
  ['with cells of no size', (bytes) => bytes.fill(0, 10, 12)],
  ['with a negative width', (bytes) => bytes.fill(0xff, 2, 4)],
])('a record %s is refused', (_name, spoil) => {
  const config = new MapConfig();
  // A good map is loaded first, to show that a refused record also clears the old cells.
  config.setDatadata(mapRecord(['00', '00']));
  expect(config.setDatadata(spoil(mapRecord(['00', '00'])))).toBeNull();
  expect(config.canMove(0, 0)).toBe(false);
});

// Each case gives the rows, the start, the target and the cells expected. In the second, going
// straight down through (1, 1) takes as many steps and no diagonals, yet the way over (2, 1) is
// what the search gives. A blocked start does not stop the search, but a blocked target does.
test.each<[string, string[], [number, number], [number, number], number[][] | undefined]>([
  [
    'straight on',
    ['000', '000', '000'],
    [0, 0],
    [2, 2],
    [
      [0, 0],
      [1, 1],
      [2, 2],
    ],
  ],
  [
    'not the cheapest',
    ['000', '#00', '000'],
    [1, 0],
    [0, 2],
    [
      [1, 0],
      [2, 1],
      [1, 2],
      [0, 2],
    ],
  ],
  [
    'no corner cut',
    ['0#', '00'],
    [0, 0],
    [1, 1],
    [
      [0, 0],
      [0, 1],
      [1, 1],
    ],
  ],
  [
    'from a blocked cell',
    ['#0'],
    [0, 0],
    [1, 0],
    [
      [0, 0],
      [1, 0],
    ],
  ],
  ['onto a blocked cell', ['0#'], [0, 0], [1, 0], undefined],
  ['to where one stands', ['00'], [0, 0], [0, 0], undefined],
  ['behind a wall', ['0#0', '0#0'], [0, 0], [2, 1], undefined],
])('a way: %s', (_name, rows, start, target, expected) => {
  expect(route(rows, start, target)).toEqual(expected);
});

/**
 * The creature has to be in ModelRoot.data with its feature and location before handleCretAdded,
 * which gets only the id and looks up the rest.
 */
function enter(tmpId: number, btCretType: number, wCurX: number, wCurY: number): Cret {
  const cret = new Cret();
  cret.sv('tmpId', tmpId);
  cret.sv('feature', { btCretType, Feature: {} });
  cret.sv('location', { wCurX, wCurY });
  ModelRoot.data.crets[tmpId] = cret;
  MapUtil.curCfg.handleCretAdded(tmpId);
  return cret;
}

test('creatures are in the way until the last one has left, but for those who never are', () => {
  const config = MapUtil.curCfg;
  config.setDatadata(mapRecord(['0s0', '000']));
  config.changeMapNPCInfos([{ gridX: 2, gridY: 1 }]);
  const free = (x: number, y: number) => config.canMove(x, y);
  enter(1, CretType.PLAYER, 0, 0);
  enter(2, CretType.PLAYER, 1, 0);
  enter(3, CretType.MONSTER, 0, 1);
  // The first three block nothing: the own role, a player on a safe cell, and a monster while the
  // map has no collideMon. Only the NPC's cell is closed.
  expect([free(0, 0), free(1, 0), free(0, 1), free(2, 1)]).toEqual([true, true, true, false]);
  ModelRoot.data.sv('map', { templateInfo: { collideMon: 1 } as MapInfo });
  for (const id of [4, 5]) enter(id, CretType.MONSTER, 2, 1);
  for (const id of [6, 7]) enter(id, CretType.PLAYER, 0, 1);
  // Player 7 still stands on the cell, so it stays closed until the last id is gone.
  config.handleCretRemove(6);
  expect(free(0, 1)).toBe(false);
  // 99 belongs to no creature and is ignored. Cell (2, 1) stays closed after both monsters have
  // left, because the NPC is still there.
  for (const id of [7, 4, 5, 99]) config.handleCretRemove(id);
  expect([free(0, 1), free(2, 1)]).toEqual([true, false]);
});

test('players on safe cells beside an NPC would hide it', () => {
  const config = MapUtil.curCfg;
  config.setDatadata(mapRecord(['s0s0', '000s']));
  config.changeMapNPCInfos([{ gridX: 1, gridY: 1 }]);
  // The NPC at (1, 1) covers columns 0 to 2 in both rows. Cells 0 and 2 are safe and covered, 1 is
  // covered but not safe, 3 is neither, and 7 is safe but lies in column 3.
  const cells = [0, 1, 2, 3, 7].map((cell) => config.getGridPointById(cell));
  expect(cells.map(({ x, y }) => config.maskPlayer(x, y))).toEqual([
    true,
    false,
    true,
    false,
    false,
  ]);
  // Ids 8 and -1 fall in rows 2 and -1, outside the map, and so are not safe.
  expect([0, 3, 7, 8, -1].map((cell) => config.isSafeIndex(cell))).toEqual([
    true,
    false,
    true,
    false,
    false,
  ]);
});

// Only the four straight neighbours count. In the first map (2, 1) touches the free cell (1, 0)
// just diagonally, so it is reported; in the second (1, 1) opens it.
test('a cell that nobody can leave sideways is an error of the map', () => {
  const config = MapUtil.curCfg;
  config.setDatadata(mapRecord(['00#', '##0']));
  expect(() => config.checkIsolatedCoord()).toThrow('坐标x=2y=1');
  config.setDatadata(mapRecord(['00#', '#00']));
  config.checkIsolatedCoord();
});

// Rings around the target are searched while they are smaller than the distance to it, capped at
// 10. So a blocked neighbour gets ring 0 only, and in the last case the nearest free cell is 10
// away, one ring too far. (1, 1) and (3, 1) are equally near to (2, 3), and the left one is found
// first.
test.each<[string, string[], [number, number], [number, number], number[] | undefined]>([
  ['the target itself', ['0000'], [0, 0], [3, 0], [3, 0]],
  ['the nearest beside a blocked one', ['0000', '0000', '000#'], [0, 2], [3, 2], [2, 2]],
  ['the left one of two', ['00000', '00#00'], [2, 3], [2, 1], [1, 1]],
  ['none beside where one stands', ['0#'], [0, 0], [1, 0], undefined],
  ['none eleven cells off', [`00${'#'.repeat(10)}`], [0, 0], [11, 0], undefined],
])('a place to stand: %s', (_name, rows, here, target, expected) => {
  MapUtil.curCfg.setDatadata(mapRecord(rows));
  const [from, to] = [here, target].map(([x, y]) => ({ x, y }));
  const spot = MapUtil.getCanMoveSpotAround(from!, to!);
  expect(spot ? [spot.x, spot.y] : undefined).toEqual(expected);
});

test('cells and pixels', () => {
  const point = { x: 100, y: 100 };
  expect(MapUtil.pix2Grid(point, true)).toEqual({ x: 1, y: 2 });
  expect(MapUtil.grid2Pix({ x: 1, y: 2 })).toEqual({ x: 81, y: 90 });
  // Without the second argument the point itself is changed. This gives (1, 2) only because the
  // first call left the point at (100, 100).
  MapUtil.pix2Grid(point);
  expect(point).toEqual({ x: 1, y: 2 });
});

test('one can get near to what cannot be stood on', () => {
  MapUtil.curCfg.setDatadata(mapRecord(['000#', '0000', '###0']));
  const here = { x: 0, y: 0 };
  const near = (x: number, y: number, range: number) => MapUtil.canMoveTo(here, { x, y }, range);
  // The way to the blocked (3, 0) ends at (2, 0), one step off: enough for range 1, not for 0. The
  // third case is already there and needs no way.
  expect([near(3, 0, 1), near(3, 0, 0), near(0, 0, 0), near(3, 2, 0)]).toEqual([
    true,
    false,
    true,
    true,
  ]);
});
