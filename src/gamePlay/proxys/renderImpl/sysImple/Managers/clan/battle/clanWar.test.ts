import { expect, test } from 'vitest';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../../SysRef';
import { ClanManager } from '../ClanManager';
import { CBFieldBoxPanel } from './CBFieldBoxPanel';
import { CBMatchPanel } from './CBMatchPanel';
import { CBRankManager } from './CBRankManager';
import { CBTargetPanel } from './CBTargetPanel';
import { ClanBattleManager } from './ClanBattleManager';

const bench = new HeroBench({
  clanManager: ClanManager,
  clanBattleManager: ClanBattleManager,
});
bench.play('rich');
LoginInfo.loginRole = '我';
const sentAs = (code: string) => bench.sent.filter((one) => one.code === code);

const robot = 101;
const member = { headId: 0, onlyId: 5, scoreVal: 900, starVal: 1, szName: '<b>甲</b>' };

test('an opponent is asked for by his place, somebody of the own clan is not', async () => {
  const panel = CBMatchPanel.getMe();
  await bench.open(panel);
  const { listMember, tabTargetType, labInvalidDesc, boxBattleInfo } = panel.view;
  bench.notice('31.46', { myInfos: [member], tarInfos: [member, { robotId: robot }, member] });
  bench.sent.length = 0;
  listMember.selectedIndex = 0;
  expect(sentAs('31.42')).toEqual([]);
  tabTargetType.selectedIndex = 1;
  expect(listMember.array).toMatchObject([
    { szName: '<b>甲</b>' },
    { szName: '守旗老将', scoreVal: 6000, index: 1 },
    { index: 2 },
  ]);
  listMember.selectedIndex = 2;
  expect(sentAs('31.42')).toMatchObject([{ body: { eType: 5, tarPosVal: 3 } }]);
  for (const [cantType, text] of [
    [1, expect.stringContaining('每赛季')],
    [2, '本次轮空'],
    [6, '您的公会没有资格参赛'],
    [9, '您的公会没有资格参赛'],
  ] as const) {
    bench.notice('31.46', { cantType });
    expect([boxBattleInfo.visible, labInvalidDesc.text]).toEqual([false, text]);
  }
  bench.notice('2.6', { maincmd: 31, subcmd: 42, code: 1 });
  panel.closeMe();
});

test.each([
  [0, [false, false, false], false],
  [1, [false, false, true], false],
  [2, [false, true, true], false],
  [3, [true, true, true], true],
])('with %i stars these difficulties are closed: %o', async (starVal, closed, pursuit) => {
  const panel = CBTargetPanel.getMe();
  await bench.open(CBMatchPanel.getMe());
  bench.notice('31.49', { starVal, robotId: robot, tarPosVal: 1, tarClanLev: 1 });
  await bench.opened(panel);
  const { view } = panel;
  const buttons = [view.btnChlgSimple, view.btnChlgNormal, view.btnChlgHard];
  expect(buttons.map(({ disabled }) => disabled)).toEqual(closed);
  expect([view.btnPursuitChlg.visible, view.boxStarChlg.visible]).toEqual([pursuit, !pursuit]);
  expect([view.labName.text, view.listCard.array!.length]).toEqual(['守旗老将', 6]);
  panel.closeMe();
});

test('who taps twice challenges once', async () => {
  const panel = CBTargetPanel.getMe();
  await bench.open(CBMatchPanel.getMe());
  bench.notice('31.49', { robotId: robot, tarPosVal: 4, tarClanLev: 1 });
  await bench.opened(panel);
  bench.tap(panel.view.btnChlgNormal);
  bench.tap(panel.view.btnChlgNormal);
  expect(sentAs('31.51')).toMatchObject([{ body: { tarPosVal: 4, battleType: 2 } }]);
  bench.notice('2.6', { maincmd: 31, subcmd: 50, code: 5 });
  bench.tap(panel.view.btnChlgHard);
  expect(sentAs('31.51')).toHaveLength(2);
  panel.closeMe();
});

test('boxes stand at their places; who has opened one is told so', async () => {
  const panel = CBFieldBoxPanel.getMe();
  CBMatchPanel.getMe().closeMe();
  bench.notice('6.29', { Clandb: { dwID: 7, szName: '望川客' } });
  await bench.open(SysRef.clanBattleManager);
  expect(SysRef.clanBattleManager.view.labMaxStageTip.visible).toBe(false);
  const opened = { dropPos: 2, szName: '乙', info: { itemid: 701001, itemcount: 5 } };
  bench.notice('6.68', { num: 0 });
  expect(panel.isOpen).toBe(false);
  bench.notice('6.68', { num: 5, infos: [opened, { ...opened, dropPos: 9 }], bWin: true });
  await bench.opened(panel);
  const { listBox, labOpenedTip } = panel.view;
  const filled = () => listBox.array!.map((box) => box!.info !== null);
  expect([filled(), labOpenedTip.visible]).toEqual([[false, true, false, false, false], false]);
  listBox.selectedIndex = 1;
  expect(sentAs('6.69')).toEqual([]);
  listBox.selectedIndex = 4;
  expect(sentAs('6.69')).toMatchObject([{ body: { index: 5 } }]);
  bench.notice('6.69', { index: 5, item: opened.info });
  expect([filled()[4], labOpenedTip.visible]).toEqual([true, true]);
  panel.closeMe();
});

test('the own row has the place of its name, or says that nobody took part', async () => {
  const panel = CBRankManager.getMe();
  await bench.open(panel);
  panel.view.tabRankType.selectedIndex = 1;
  const row = (szName: string) => ({ szName, dwVal: 3, headId: 0, scoreVal: 8 });
  const { labRank } = panel.view.boxMyRankInfo.controls;
  for (const [myInfo, names, text] of [
    [row('我'), ['甲', '乙', '丙', '丁', '我'], '5'],
    [row('我'), ['甲'], '未上榜'],
    [undefined, ['甲'], '未参与'],
  ] as const) {
    bench.notice('31.45', { myInfo, ranks: names.map(row) });
    expect(labRank.text).toBe(text);
  }
  panel.closeMe();
});
