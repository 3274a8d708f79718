import { expect, test, vi } from 'vitest';
import tower from '#sandbox/features/tower';
import { climbs } from '#sandbox/players/climbs';
import { changeValue, ingots, wealthOf } from '#sandbox/players/wealth';
import { clock } from '#sandbox/time/Clock';
import { day } from '#sandbox/time/zone';
import { HeroBench } from '#tests/HeroBench';
import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import { ItemGetPanel } from '../item/ItemGetPanel';
import { RankManager } from '../rank/RankManager';
import { RankType } from '../rank/RankType';
import { PracticeTowerChaPanel } from './PracticeTowerChaPanel';
import { PracticeTowerCmd } from './PracticeTowerCmd';
import { PracticeTowerField } from './PracticeTowerField';
import { PracticeTowerManager } from './PracticeTowerManager';
import { PracticeTowerRecordPanel } from './PracticeTowerRecordPanel';
import { PracticeTowerRwdPanel } from './PracticeTowerRwdPanel';
import { PracticeTowerTimeBuyPanel } from './PracticeTowerTimeBuyPanel';
import type { PracticeTowerInfo } from './PracticeTowerTpl';
import { inOrder } from './rankTower';
import { floorsAround } from './towerFloors';

const bench = new HeroBench(
  {
    practiceTower: PracticeTowerManager,
    practiceTowerField: PracticeTowerField,
    rankManager: RankManager,
  },
  [tower],
);

const rows = [1, 2, 3, 4, 5].map((index) => ({ index }) as PracticeTowerInfo);

test.each([
  [0, ['3 seen', '2 seen', '1 next']],
  [1, ['3 seen', '2 next', '1 cleared']],
  [3, ['5 seen', '4 next', '3 cleared', '2 cleared', '1 cleared']],
  // The last row is never entered.
  [4, ['5 seen', '4 cleared', '3 cleared', '2 cleared', '1 cleared']],
])('with %i floors cleared the list shows %j', (top, shown) => {
  const stateOf = ({ com, curFloor }: { com: boolean; curFloor: boolean }) =>
    com ? 'cleared' : curFloor ? 'next' : 'seen';
  expect(floorsAround(rows, top).map((row) => `${row.index} ${stateOf(row)}`)).toEqual(shown);
});

test('the highest climber is the first; then rounds count, then the time', () => {
  const climber = (name: string, record: number, round: number, triggertime: number) =>
    ({ name, record, round, triggertime }) as netData.pbTowerRankSingle;
  const all = [
    climber('d', 5, 4, 2),
    climber('c', 5, 4, 1),
    climber('b', 5, 3, 9),
    climber('a', 6, 9, 9),
  ];
  expect(inOrder(all).map(({ name }) => name)).toEqual(['a', 'b', 'c', 'd']);
});

/** Has cleared two floors. */
async function enter(used = 0) {
  const { player } = bench.play('t1');
  Object.assign(climbs.of(player), { top: 2, taken: 0 });
  const { practiceTower } = SysRef;
  await bench.open(practiceTower);
  bench.exchange();
  practiceTower.myInfo.usedtime += used;
  return { player, practiceTower };
}

const asked = () => bench.sent.map(({ body }) => body);

test('climbers that are told late stay out of the ranking that is shown by then', async () => {
  const { practiceTower } = await enter();
  const { rankManager } = SysRef;
  const caption = () => rankManager.view.boxMine.controls.val.text;
  rankManager.openWithIndex(RankType.ENDLESS);
  await bench.opened(rankManager);
  bench.exchange();
  expect(caption()).toBe('2层');
  doors.askTowerRanks!();
  rankManager.openWithIndex(RankType.LEVEL);
  bench.exchange();
  expect(caption()).not.toBe('2层');
  rankManager.closeMe();
  practiceTower.closeMe();
});

test('an attempt is bought for a sweep, which follows; one bought by itself brings nothing else', async () => {
  const { player, practiceTower } = await enter(10);
  const floor = practiceTower.view.listTower.array!.find((row) => row?.index === 1)!;
  const [panel, shop] = [PracticeTowerChaPanel.getMe(), PracticeTowerTimeBuyPanel.getMe()];
  panel.showPanel(floor);
  await bench.opened(panel);
  bench.exchange();
  bench.tap(panel.view.btnWipe);
  await bench.opened(shop);
  const money = wealthOf(player, ingots);
  changeValue(player, ingots, -money);
  bench.tap(shop.view.btnSure);
  bench.tap(shop.view.btnSure);
  expect(asked()).toEqual([{ querytype: 3, parm1: 0 }]);
  bench.exchange();
  expect([shop.isOpen, asked()]).toEqual([true, []]);
  changeValue(player, ingots, money);
  shop.closeMe();
  practiceTower.offerAttempt(false);
  await bench.opened(shop);
  bench.tap(shop.view.btnSure);
  bench.exchange();
  expect([shop.isOpen, asked(), practiceTower.myInfo.buyedtime]).toEqual([false, [], 1]);
});

test('a floor that is open at midnight has the attempts of the new day', async () => {
  const { practiceTower } = await enter(10);
  const panel = PracticeTowerChaPanel.getMe();
  panel.showPanel(practiceTower.view.listTower.array!.find((row) => row?.index === 1)!);
  await bench.opened(panel);
  clock.move(day);
  bench.hearServer();
  bench.tap(panel.view.btnWipe);
  expect(asked()).toContainEqual({ querytype: 4, parm1: 1 });
  expect(PracticeTowerTimeBuyPanel.getMe().isOpen).toBe(false);
  bench.exchange();
  panel.closeMe();
});

test('the records of a floor, and the rewards for what is reached', async () => {
  const { player, practiceTower } = await enter();
  const panel = PracticeTowerChaPanel.getMe();
  const floor = practiceTower.view.listTower.array!.find((row) => row?.index === 2)!;
  panel.showPanel(floor, true);
  await bench.opened(panel);
  expect([panel.view.btnCha.visible, panel.view.labFastest.text]).toEqual([false, '暂无玩家']);
  bench.exchange();
  expect(panel.view.labFastest.text).not.toBe('暂无玩家');
  bench.tap(panel.view.btnView);
  const records = PracticeTowerRecordPanel.getMe();
  await bench.opened(records);
  const shown = records.view.listView.cells.map(({ controls }) => [
    controls.btnLook.visible,
    controls.btnShare.visible,
  ]);
  expect(shown).toEqual([
    [true, false],
    [true, false],
    [false, false],
  ]);
  const targets = PracticeTowerRwdPanel.getMe();
  targets.showPanel(practiceTower.myInfo);
  await bench.opened(targets);
  targets.view.listRwd.array![0]!.take();
  bench.exchange();
  const states = targets.view.listRwd.array!.map((row) => row!.state);
  expect(states.slice(0, 2)).toEqual(['taken', 'open']);
  climbs.of(player).top = 12;
  targets.refreshPanel(Object.assign(practiceTower.myInfo, { topfloor: 12 }));
  const ways = () => targets.view.listRwd.array!.map((row) => (row!.go ? '前往' : row!.state));
  expect(ways().slice(0, 4)).toEqual(['taken', 'ready', 'ready', '前往']);
  // Those before it come with it.
  targets.view.listRwd.array![2]!.take();
  for (let target = 2; target <= 3; target++) bench.exchange();
  expect([ways().slice(0, 4), climbs.of(player).taken]).toEqual([
    ['taken', 'taken', 'taken', '前往'],
    3,
  ]);
});

test('what the first targets have brought is shown when a later one is refused', async () => {
  const { practiceTower } = await enter();
  const show = vi.spyOn(ItemGetPanel.getMe(), 'showPanel').mockImplementation(() => {});
  practiceTower.takeTargets(3);
  const prizeitems = [{ itemid: 701001, itemcount: 5 }];
  bench.notice(PracticeTowerCmd.RET_RWD_GET, { thecode: 0, theindex: 2, prizeitems });
  expect(show).not.toHaveBeenCalled();
  bench.notice(PracticeTowerCmd.RET_RWD_GET, { thecode: 1 });
  expect(show.mock.calls).toEqual([[[{ dwBaseId: 701001, dwCount: 5 }]]]);
  show.mockRestore();
});

test('the last attempt leads to no further floor, and one that is refused or never comes back to the tower', async () => {
  const { practiceTower } = await enter();
  const leave = vi.spyOn(SysRef.practiceTowerField, 'leaveEmpty').mockImplementation(() => {});
  expect(practiceTower.canGoOn).toBe(true);
  const ends = [
    () => bench.notice('2.6', { maincmd: 16, subcmd: 27, code: 5 }),
    () => bench.notice('2.6', { maincmd: 16, subcmd: 24, code: 1 }),
    () => bench.run(10_100),
  ];
  for (const end of ends) {
    practiceTower.reqChaNextStage();
    expect(leave).not.toHaveBeenCalled();
    end();
    expect(leave).toHaveBeenCalledOnce();
    leave.mockClear();
  }
  practiceTower.myInfo.usedtime += practiceTower.myInfo.attemptsLeft;
  expect(practiceTower.canGoOn).toBe(false);
});
