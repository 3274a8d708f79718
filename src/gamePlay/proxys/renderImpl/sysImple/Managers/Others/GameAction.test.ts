import { beforeEach, expect, test, vi } from 'vitest';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { GameAction } from './GameAction';
import { MapSwitchTool } from './MapSwitchTool';

const done: unknown[] = [];

/** A feature that notes every call on it. */
function feature(name: string) {
  const note =
    (call: string) =>
    (...values: unknown[]) =>
      done.push([name, call, ...values]);
  return class extends ManagerBase {
    override openMe = note('openMe') as () => never;
    openByIndex = note('openByIndex');
    openByType = note('openByType');
    openBag = note('openBag');
    open2Msg = note('open2Msg');
    replay = note('replay');
    reqTargetInfo = note('reqTargetInfo');
    changeUI2CombatMode = note('changeUI2CombatMode');
    handleChlgCombat = note('handleChlgCombat');
    fightInfo = [{ fightrecord: 'first duel' }, { fightrecord: 'second duel' }];
  };
}

const fields = [
  'funEntranceManager',
  'summonManager',
  'shopManager',
  'dailyInsManager',
  'bagManager',
  'relicManager',
  'turnTableManager',
  'videoManager',
  'othersManager',
  'playerInter',
  'combatChlgManager',
  'csArenaManager',
  'krManager',
  'fRiftManager',
  'wishSummonMan',
];
const bench = new ScreenBench(Object.fromEntries(fields.map((name) => [name, feature(name)])));
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});

beforeEach(() => {
  done.length = 0;
  bench.sent.length = 0;
  message.mockClear();
});

test.each<[number, string | undefined, ...unknown[]]>([
  [2, undefined, 'funEntranceManager', 'changeUI2CombatMode'],
  [4, undefined, 'summonManager', 'openByIndex', 3],
  [48, undefined, 'summonManager', 'openByIndex', 2],
  [11, undefined, 'relicManager', 'openMe'],
  [25, undefined, 'relicManager', 'openMe'],
  [51, undefined, 'krManager', 'openMe'],
  [52, undefined, 'fRiftManager', 'openMe'],
  [74, undefined, 'wishSummonMan', 'openMe'],
  [18, undefined, 'shopManager', 'openByType', 2],
  [37, undefined, 'shopManager', 'openByType', 1, 1],
  [39, undefined, 'dailyInsManager', 'openByType', 0],
  [44, undefined, 'dailyInsManager', 'openByType', 5],
  [46, undefined, 'turnTableManager', 'openByIndex', 1],
  [53, undefined, 'bagManager', 'openBag', 4, 0],
  [85, undefined, 'csArenaManager', 'open2Msg'],
  [81, '90071992547409931', 'othersManager', 'reqTargetInfo', '90071992547409931'],
  [90, '7', 'videoManager', 'replay', 16, 7, 2],
  [90, '90071992547409931', 'videoManager', 'replay', 16, '90071992547409931', 2],
  [100, '1', 'combatChlgManager', 'handleChlgCombat', 'second duel', true],
  [101, '12_3', 'videoManager', 'replay', 3, 12, 2],
])('action %i with %s', (id, value, ...call) => {
  expect(GameAction.doAction(id, { value })).toBe(true);
  expect(done).toEqual([call]);
  expect(message).not.toHaveBeenCalled();
});

test('what needs a number does nothing without one, like unknown actions', () => {
  for (const id of [1, 75, 81, 90, 100, 101, 0, 55, 999]) {
    expect(GameAction.doAction(id)).toBe(true);
    expect(GameAction.doAction(id, { value: 'name' })).toBe(true);
  }
  GameAction.doAction(100, { value: '5' });
  GameAction.doAction(101, { value: '12' });
  expect([done, bench.sent]).toEqual([[], []]);
});

test('a clan link applies to the clan', () => {
  GameAction.doAction(1, { value: '30' });
  expect(bench.sent).toEqual([{ code: '6.6', body: { clanID: 30 } }]);
});

test("the season's result is that of the named player, or the own one", () => {
  doors.showSeasonResult = (player) => done.push(player);
  GameAction.doAction(49, { value: '77' });
  // What links in announcements bring along.
  GameAction.doAction(49, { value: '{"nID":30,"onlyids":[77]}' });
  GameAction.doAction(49);
  expect(done).toEqual(['77', 0, 0]);
});

test('the player hears of features that are still to come', () => {
  for (const id of [3, 12]) GameAction.doAction(id);
  expect(message.mock.calls).toEqual([['暂未开放'], ['暂未开放']]);
});

test('the way to an NPC leads over its map', () => {
  fillTable(TplType.NPC, { NpcID: 5, MapID: 1001, PointX: 20, PointY: 16 });
  const remember = vi.spyOn(MapSwitchTool, 'set2VisitNPC');
  for (const id of [4, 5]) GameAction.transmit2VisitNPC(id);
  expect(remember.mock.calls).toEqual([[1001, 5]]);
  const body = { parmValue: 1001, flyType: 1, param1: 5, param2: 20, param3: 16 };
  expect(bench.sent).toEqual([{ code: '2.29', body }]);
});

test.each([
  ['lie in the gift that the player has not opened', true, false, 0],
  ['are enough for a hero', true, true, 2],
  ['have left their gift', false, false, 2],
])('a quest leads to the first fragments, also when they %s', (_, hasGift, canCombine, tab) => {
  vi.spyOn(bench.logIn().bag, 'hasItemByBaseId').mockReturnValue(hasGift);
  Object.assign(SysRef.bagManager, { canCombine });
  GameAction.doAction(54, { holder: 202001 });
  expect(done).toEqual([['bagManager', 'openBag', tab, 0]]);
});
