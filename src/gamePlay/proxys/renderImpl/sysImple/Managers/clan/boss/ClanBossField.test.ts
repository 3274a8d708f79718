import { expect, test, vi } from 'vitest';
import { showRecord } from '#sandbox/battle/showRecord';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { FieldBench } from '#tests/FieldBench';
import { doors } from '../../../doors';
import { SysRef } from '../../../SysRef';
import { CombatInfoManager } from '../../combat/CombatInfoManager';
import { FuncOpenManager } from '../../funcOpen/FuncOpenManager';
import { MessageBox } from '../../messageBox/MessageBox';
import { ClanManager } from '../ClanManager';
import { ClanBossField } from './ClanBossField';
import { ClanBossManager } from './ClanBossManager';

const Clandb = { dwID: 7, szName: '望川客' };

const bench = new FieldBench({
  funcopenManager: FuncOpenManager,
  combatInfoManager: CombatInfoManager,
  clanManager: ClanManager,
  clanBossManager: ClanBossManager,
  clanBossField: ClanBossField,
});

test('only the own heroes have bars: the life of the boss is that which the clan has left', async () => {
  bench.enter();
  const field = SysRef.clanBossField;
  await bench.fight(field, showRecord(11_001));
  bench.run(3000);
  const stages = field.troops.stages.filter(({ visible }) => visible);
  const bars = (foe: boolean) =>
    stages.filter(({ isFoe }) => isFoe === foe).map((one) => one.controls.boxHud.visible);
  expect(new Set(bars(false))).toEqual(new Set([true]));
  expect(new Set(bars(true))).toEqual(new Set([false]));
  // The window leads back to it.
  bench.notice('6.29', { Clandb });
  SysRef.clanBossManager.openMe();
  expect([field.combating, SysRef.clanBossManager.isOpen]).toEqual([true, false]);
  field.checkFinishChlg();
});

test('the bosses of the next clan have lives of their own', async () => {
  bench.enter();
  const { clanBossManager: window } = SysRef;
  const present = async () => {
    bench.notice('6.29', { Clandb });
    await bench.open(window);
    return window.view.listBoss.selectedIndex;
  };
  bench.notice('6.45', { index: 3 });
  bench.notice('6.84', { bossId: 1024006, bosshp: 0 });
  expect(await present()).toBe(2);
  bench.notice('6.1', { btType: 90 });
  expect(await present()).toBe(0);
  expect(window.view.listBoss.array!.map((chapter) => chapter!.killed)).not.toContain(true);
});

test('a battle tells what the boss has lost, as it was counted on the way', async () => {
  bench.enter();
  const { clanBossField: field, combatInfoManager } = SysRef;
  const shown = vi.fn();
  doors.showFightRewards = shown;
  const counts: number[] = [];
  vi.spyOn(combatInfoManager, 'renderTotalDmg').mockImplementation(() => {
    counts.push(field.totalDmg);
  });
  await bench.fight(field, showRecord(11_001));
  bench.playOut(field, 100);
  bench.notice('7.13', { win: true, insid: 11_001, res: [{ itemid: 701001, itemcount: 5000 }] });
  const [{ rwds, tipStr }] = shown.mock.calls[0]!;
  expect(rwds).toMatchObject([{ dwBaseId: 701001, dwCount: 5000 }]);
  const damage = StrTools.getCurrencyStr(Math.max(...counts));
  expect(tipStr).toContain(`本次造成伤害：${damage}<`);
});

test.each([
  [5, true],
  [6, false],
])('with chapter %i ahead the window sells something: %s', async (index, sells) => {
  bench.enter();
  const { clanBossManager: window } = SysRef;
  bench.notice('6.29', { Clandb });
  bench.notice('6.45', { index });
  await bench.open(window);
  expect([!window.view.btnAdd.disabled, window.view.btnBuff.visible]).toEqual([sells, sells]);
});

test('an attempt that is bought on a slow line is used as soon as it has come', async () => {
  bench.enter();
  const { clanBossManager: window } = SysRef;
  bench.notice('6.29', { Clandb });
  bench.notice('6.45', { daily: constantOf(14) });
  await bench.open(window);
  const ask = vi.spyOn(MessageBox, 'showMsg').mockReturnValue(null!);
  bench.tap(window.view.btnChlg);
  const [, buy] = ask.mock.calls[0]!;
  buy!(true);
  bench.run(1000);
  const asked = () =>
    bench.sent.map(({ code }) => code).filter((code) => /^6\.(46|85)$/.test(code));
  expect(asked()).toEqual(['6.85']);
  bench.notice('6.45', { daily: constantOf(14), buy: 1 });
  bench.run(200);
  expect(asked()).toEqual(['6.85', '6.46']);
  ask.mockRestore();
});
