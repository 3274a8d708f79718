/*
 * Checks the model's records, server clock, bag, slot containers and statuses without a server.
 * Engine time comes from `now`, which the tests move by hand, and each test starts with a fresh
 * `Data` in `ModelRoot`, since the model reads that shared root. The status table is replaced by
 * one row, so the rounds of a status can be counted exactly.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { clock, frameLoop, timer } from '#engine';
import type { EquipInfo } from '#src/game/resource/pattern/resource/templates/EquipTpl';
import type { ItemInfo } from '#src/game/resource/pattern/resource/templates/ItemTpl';
import { Bag } from './Bag';
import { Cret } from './Cret';
import { Data } from './Data';
import type { ItemRecord } from './ItemRecord';
import { ModelRoot } from './ModelRoot';
import { Record } from './Record';
import type { StatusRecord, StatusRow } from './StatusRecord';

let now = 0;

function at(ms: number): void {
  now = ms;
  clock.tick();
}

// `now` keeps the value that the previous test left, so a test about time must set its own start.
beforeEach(() => {
  clock.source = () => now;
  ModelRoot.data = new Data();
});

test('a record copies its records, not its lists', () => {
  const list = [1];
  const record = new Record<{ [key: string]: unknown }>({ 12: 0, _a: 0, 3: 0 });
  record.sr('child', { x: 1 });
  record.sv('list', list);
  // Keys that look like whole numbers come first in rising order, whatever the order of insertion;
  // the others follow as they were added.
  expect(Object.keys(record.data)).toEqual(['3', '12', '_a', 'child', 'list']);
  const copy = record.toObj();
  expect(copy.child).toEqual({ x: 1 });
  // `toBe` asks for the same array: a change to the list in the copy would also reach the record.
  expect(copy.list).toBe(list);
  expect(Record.fromObj({ none: null, n: 2 }).v('none')).toEqual(new Record());
});

test('the server clock runs from the first arrival of each value', () => {
  const data = ModelRoot.data;
  expect(data.srvSysSec).toBeUndefined();
  // Until both the server time and the opening time are told, the day is NaN and compares false
  // with every number.
  expect(data.openSrvDay).toBeNaN();
  at(5000);
  data.srvSysSec = 1000;
  at(7500);
  expect(data.srvSysSec).toBe(1002.5);
  at(9000);
  // The same value told again does not restart the clock: 1000 + (9000 - 5000) / 1000 = 1004.
  data.srvSysSec = 1000;
  expect(data.srvSysSec).toBe(1004);
  data.srvSysSec = 1004;
  expect(data.srvSysSec).toBe(1004);
  const day = (seconds: number) => {
    data.srvSysSec = seconds;
    return data.openSrvDay;
  };
  data.openSrvSec = 1_000_000;
  // Engine time stands still here, so only the told seconds count. Started days are rounded up:
  // half a second after the opening is day 1, 86 400 seconds are still day 1, and one more second
  // makes day 2.
  expect([1_000_000, 1_000_000.5, 1_086_400, 1_086_401].map(day)).toEqual([0, 1, 1, 2]);
});

test('the server clock is right also when it is told to a page that wakes once a minute', () => {
  const data = ModelRoot.data;
  const tell = () => {
    data.srvSysSec = 1000;
  };
  at(10_000);
  timer.frameOnce(1, data, tell);
  // Only the source moves, without a tick, as after a long sleep. Were the arrival dated 10 000
  // instead of 70 000, the clock would read 1060.
  now = 70_000;
  frameLoop.catchUp();
  expect(data.srvSysSec).toBeCloseTo(1000);
});

/**
 * `expireTime` 1 lets the item expire, but an `endtime` of 0 means that it never does.
 */
function item(i64Id: string, dwBaseId: number, dwCount: number, endtime = 0): ItemRecord {
  return { i64Id, dwBaseId, dwCount, endtime, baseInfo: { type: 2, expireTime: 1 } as ItemInfo };
}

test('a bag counts by template, binding and expiry', () => {
  const bag = new Bag(10);
  expect(bag.getItemsByBaseId(7)).toBeNull();
  expect(bag.full).toBe(false);
  ModelRoot.data.srvSysSec = 500;
  for (const one of [item('_1', 7, 5), item('_2', 7, 7), item('_3', 7, 3, 400)]) {
    bag.items.set(one.i64Id!, one);
    bag.updateRef(one, true);
  }
  // At server time 500 the item ending at 400 has expired. So 0 counts the valid ones (5 + 7), -1
  // counts all, 1 the expired 3, and 2 matches nothing.
  const counts = [0, -1, 1, 2].map((expired) => bag.getItemCountByBaseId('7', -1, expired));
  expect(counts).toEqual([12, 15, 3, 0]);
  expect([0, 1].map((bound) => bag.getItemCountByBaseId(7, bound))).toEqual([12, 0]);
  // An update replaces the count of the same id: 9 + 7 = 16, still without the expired 3.
  bag.updateRef(item('_1', 7, 9), false);
  expect(bag.getItemCountByBaseId(7)).toBe(16);
  for (const id of ['_1', '_2']) bag.delRef(item(id, 7, 0));
  // The expired item is still held, so the list is empty but exists; null comes once the last item
  // of the type has gone.
  expect(bag.getItemsByType(2)).toEqual([]);
  bag.delRef(item('_3', 7, 0));
  expect([bag.getItemsByType(2), bag.getItemsByBaseId(7)]).toEqual([null, null]);
});

test('what is worn is found by its slot', () => {
  const { cooker, wingEquip, warBeamEquip, rune } = ModelRoot.data;
  const piece: ItemRecord = {
    dwBaseId: 7,
    i64Id: 70,
    equipInfo: { index: 2 } as EquipInfo,
    Location: { btLocation: 7, btTableID: 0, btIndex: 0 },
  };
  cooker.addCooker(piece);
  wingEquip.addWingEquip(piece);
  warBeamEquip.addWarBeamEquip(piece);
  rune.addRune(piece);
  const worn = () => [
    cooker.getCooker(3, 2),
    cooker.getCookerByLoc(7, 2),
    wingEquip.getWingEquip(2),
    warBeamEquip.getWarBeamEquip(2),
    rune.getRune(2),
    rune.items.get(70),
  ];
  expect(worn()).toEqual(Array(6).fill(piece));
  // Location 7 answers to formation type 3 above, whereas 3 taken as a location belongs to no
  // formation and gives -1.
  expect([cooker.loc2FmtType(3), rune.isWearing(2), rune.isWearing(1)]).toEqual([-1, true, false]);
  cooker.delCooker(piece);
  wingEquip.delWingEquip(piece);
  warBeamEquip.delWarBeamEquip(piece);
  rune.delRune(piece);
  expect(worn()).toEqual(Array(6).fill(undefined));
});

const paralysis: StatusRow = {
  id: 5,
  level: 1,
  lastRound: 2,
  changeModel: '0',
  toggleEff: '0',
  spEffect: 3,
  dyeType: 0,
};

// Vitest lifts this call above the imports, so `paralysis` may be read only in the innermost
// function, which runs after the constant is set. The key 1 is the level.
vi.mock('#src/game/resource/pattern/resource/templates/TplTable', () => ({
  TplTable: { getTbl: () => ({ getTplInfo: () => ({ 1: paralysis }) }) },
}));

test('a status lasts for its rounds and frees the creature at the end of one', () => {
  const cret = new Cret();
  const status = (changetype: number): StatusRecord => ({ dwStatusId: 5, dwLevel: 1, changetype });
  cret.attachState(status(1));
  cret.updateStatesAfterRound();
  expect([cret.paralysis, cret.stateArr[0]!.dwRestRound]).toEqual([true, 1]);
  // Change type 0 for a status already there leaves its remaining rounds alone; type 4 below sets
  // them back to the full 2.
  cret.attachState(status(0));
  expect(cret.stateArr).toMatchObject([{ dwRestRound: 1 }]);
  cret.attachState(status(4));
  expect(cret.stateArr).toMatchObject([{ dwRestRound: 2, bNew: true }]);
  cret.updateStatesAfterRound();
  cret.updateStatesAfterRound();
  expect([cret.paralysis, cret.stateArr.length]).toEqual([false, 0]);
  cret.attachState(status(1));
  // Deleting takes the status off the list but leaves the paralysis on; only the refresh below
  // works it out again.
  cret.deleteStatus(5);
  expect([cret.paralysis, cret.stateArr.length]).toEqual([true, 0]);
  cret.refreshStates([]);
  expect(cret.paralysis).toBe(false);
});
