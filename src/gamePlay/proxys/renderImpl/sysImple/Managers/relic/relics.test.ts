/*
 * Plays the relic screens against the sandbox server and compares what the player sees with what
 * the server holds. The helper play sets up a fresh account whose first relics are awake and opens
 * the screen; the tests then tap or send requests and let bench.exchange bring the answers before
 * they check. The server's relic is read through record and the client's through relicManager, so
 * a test that edits the server's has to send a 3.27 notice to bring the other along. Two tests
 * check plain functions without a player.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { Sprite } from '#engine';
import goals from '#sandbox/features/goals';
import relicSkins from '#sandbox/features/relicSkins';
import relicFeature from '#sandbox/features/relics';
import { countOf } from '#sandbox/players/bags';
import { did, reached } from '#sandbox/players/deeds';
import { lineUps } from '#sandbox/players/lineUps';
import { partyOf } from '#sandbox/players/parties';
import { hasSkin } from '#sandbox/players/relicSkins';
import { newRelic, relicStrength, relics } from '#sandbox/players/relics';
import { give } from '#sandbox/players/rewards';
import type { Guest } from '#sandbox/testing/Guest';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../SysRef';
import type { LineUpWindow } from '../card/shared/LineUpWindow';
import { MessageBox } from '../messageBox/MessageBox';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { CoinType } from '../shop/CoinType';
import { DailyTaskManager } from '../task/DailyTaskManager';
import { growthRow } from './growthRow';
import { RelicActedTip } from './RelicActedTip';
import { RelicFashionCmd } from './RelicFashionCmd';
import { RelicFashionManager } from './RelicFashionManager';
import type { RelicFashionInfo } from './RelicFashionTpl';
import { RelicManager } from './RelicManager';
import type { CarriedRelic } from './RelicOperCell';
import { RelicOperPanel } from './RelicOperPanel';
import { isActive } from './RelicSkins';
import { reachOf } from './subsys/RelicEmblemManager';
import { RelicLevManager } from './subsys/RelicLevManager';
import { RelicRefineManager } from './subsys/RelicRefineManager';
import { RelicSkillManager } from './subsys/RelicSkillManager';
import { RelicSys } from './subsys/RelicSys';
import { RelicUpTip } from './subsys/RelicUpTip';

const bench = new HeroBench(
  {
    dailyTaskManager: DailyTaskManager,
    relicManager: RelicManager,
    relicLevManager: RelicLevManager,
    relicSkillManager: RelicSkillManager,
    relicRefineManager: RelicRefineManager,
    relicFashionManager: RelicFashionManager,
  },
  [goals, relicFeature, relicSkins],
);
const { relicManager, relicLevManager, relicSkillManager, relicRefineManager } = SysRef;
vi.spyOn(SysRef.funcopenManager, 'panelCanOpen').mockReturnValue(true);
vi.spyOn(SysRef.funcopenManager, 'sysAvailable').mockReturnValue(true);
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});

/** The material for levels, skills and refining. */
const [stones, scrolls, jades] = [212001, 212002, 212003];

let guest: Guest;
/**
 * Each play takes a new name, t1, t2 and so on, so that no test finds the relics or goods of the
 * one before.
 */
let accounts = 0;

/** Wakes the first relics and opens the screen on one of them. */
async function play(awake = 1, shown = 1): Promise<void> {
  guest = bench.play(`t${++accounts}`);
  // The record goes to both sides: into the sandbox's store for its checks, and by notice to the
  // client for the screen. With awake 0 there is none, and relic 1 is the next to wake.
  for (let index = 1; index <= awake; index++) {
    const record = newRelic(index);
    relics.of(guest.player).set(index, record);
    bench.notice('3.27', { infos: [record] });
  }
  relicManager.openByIndex(shown);
  await bench.opened(relicManager);
}

/** What the player has of a material. */
const held = (id: number) => countOf(guest.player, id);

/**
 * Gives a hundred of each, so the counts in the tests read as 100 less the cost; two ids make
 * '212001_100|212002_100'.
 */
const own = (...ids: number[]) => give(guest.player, ids.map((id) => `${id}_100`).join('|'));

const record = () => relics.of(guest.player).get(relicManager.CurrRelic.index)!;

beforeEach(() => message.mockClear());

test('a relic wakes up by its four tasks, and the next one follows', async () => {
  await play(0);
  const { view } = relicManager;
  expect([relicManager.Acting, view.labVal.text, view.btnNext.visible]).toEqual([
    { index: 1, val: 0 },
    '0/ 4',
    false,
  ]);
  reached(guest.player, 'stages', 8);
  reached(guest.player, 'heroLevel', 12);
  reached(guest.player, 'quickHunts', 1);
  bench.hearServer();
  expect(RDBinder.hasSender(relicManager, RDType.RELIC)).toBe(true);
  // The boss fights are still to come, so the claim of task 3 brings nothing, and bits 0, 1 and 2
  // make three done tasks.
  for (const task of [0, 2, 3, 1]) {
    relicManager.reqAct(1, task);
    bench.exchange();
  }
  expect([relicManager.Acting, view.labVal.text]).toEqual([{ index: 1, val: 3 }, '3/ 4']);
  reached(guest.player, 'bossFights', 8);
  // Task 3 is asked for twice before the answer, and the totals below hold its reward once. Its
  // bit makes the mask 15, so relic 1 is awake and the screen moves on to relic 2.
  relicManager.reqAct(1, 3);
  relicManager.reqAct(1, 3);
  bench.exchange();
  await bench.opened(RelicActedTip.getMe());
  expect([held(stones), held(scrolls)]).toEqual([70, 4]);
  expect([relicManager.Acting, view.labVal.text, view.labName.text]).toEqual([
    { index: 2, val: 0 },
    '0/ 4',
    '玄冰鉴',
  ]);
  RelicActedTip.getMe().closeMe();
});

test('relics wake in their order', async () => {
  await play(1);
  relicManager.reqAct(3, 0);
  bench.exchange();
  expect(relics.of(guest.player).has(3)).toBe(false);
  // Positions count from 0, so 3 is relic 4, two beyond relic 2, which wakes next. The list goes
  // back to relic 1.
  relicManager.view.listRelic.selectedIndex = 3;
  expect(message).toHaveBeenLastCalledWith('需解锁上一个神器');
  expect(relicManager.view.listRelic.selectedIndex).toBe(0);
});

test('steps for a level go on by themselves until it is reached', async () => {
  await play();
  own(stones);
  const { view } = relicLevManager;
  bench.tap(view.btnLevUpAll);
  // A second tap before the answer stops it, and nothing more is paid.
  expect(view.btnLevUpAll.label).toBe('停止升级');
  bench.exchange();
  // One step costs 1 stone and brings 10 of the 30 experience that level 2 needs, hence a third of
  // the bar.
  expect([record().exp, held(stones), view.barExp.value]).toEqual([10, 99, 1 / 3]);
  // Two more steps reach the level; the other rounds show that nothing is paid after that, as 97
  // stones are left.
  for (let step = 0; step < 5; step++) {
    bench.run(500);
    bench.exchange();
  }
  expect([record().lev, record().exp, held(stones)]).toEqual([2, 0, 97]);
  await bench.opened(RelicUpTip.getMe());
  expect([relicLevManager.autoUp, view.btnLevUpAll.label]).toEqual([false, '一键升级']);
  expect(relicManager.view.labLev.text).toContain('强化+2');
  RelicUpTip.getMe().closeMe();
});

test('the steps end with the page, with another relic, and with a refusal', async () => {
  await play(2);
  const steps = [
    () => relicManager.view.tabRelicOper.selectByTag(1),
    () => {
      relicManager.CurrIndex = 2;
    },
    // There are no stones.
    () => bench.exchange(),
    () => bench.notice('2.6', { maincmd: 3, subcmd: 52, code: 1 }),
    () => bench.loseLine(),
  ];
  for (const end of steps) {
    relicManager.view.tabRelicOper.selectByTag(0);
    relicLevManager.autoUp = true;
    end();
    // Forgets what was sent up to here, so that only a step taken during the next second would
    // show.
    bench.sent.length = 0;
    bench.run(1000);
    expect([relicLevManager.autoUp, bench.sent]).toEqual([false, []]);
    bench.notice('3.53', { thecode: 10, index: 1 });
  }
});

test('nothing is paid behind a question, nor begun while a step is under way', async () => {
  await play();
  own(stones);
  // This request is still unanswered when autoUp is set, so the switch stays off.
  relicLevManager.reqLevUp();
  relicLevManager.autoUp = true;
  expect(relicLevManager.autoUp).toBe(false);
  bench.exchange();
  relicLevManager.autoUp = true;
  bench.exchange();
  const question = MessageBox.showMsg('?');
  await bench.opened(question);
  bench.run(600);
  expect([relicLevManager.autoUp, bench.sent]).toEqual([false, []]);
  question.closeMe();
});

test.each([
  ['skill', 'skilllev', 2, relicSkillManager, 'btnSkillUp', scrolls, 98],
  ['refining', 'jllev', 1, relicRefineManager, 'btnRefine', jades, 97],
] as const)(
  'two quick taps raise the %s once',
  async (_name, field, level, page, button, item, left) => {
    await play();
    // The sandbox's record is raised first and then sent, so that both sides agree on level 6,
    // which is enough for either raise.
    record().lev = 6;
    bench.notice('3.27', { infos: [record()] });
    own(item);
    await bench.open(page);
    const tapped = page.view[button as keyof typeof page.view] as Sprite;
    bench.tap(tapped);
    // This tap comes before the answer to the first; the price is taken once, 2 of 100 scrolls or
    // 3 of 100 jades.
    bench.tap(tapped);
    bench.exchange();
    expect([record()[field], relicManager.CurrRelic[field], held(item)]).toEqual([
      level,
      level,
      left,
    ]);
    expect(message).toHaveBeenCalledWith(expect.stringMatching(/^神器技能伤害 \+\d+$/));
  },
);

test('a relic that is too low, and one at its end, cannot be raised', async () => {
  // The last level has no price of its own.
  growthRow(TplType.RELIC_UP, 1, 60)!.cost1 = [0];
  await play();
  await bench.open(relicSkillManager);
  const { btnSkillUp, labDesc, labFull, boxCost } = relicSkillManager.view;
  // The flags are, in order, the disabled button, the hint of the missing level, the mark of the
  // last level and the price. A relic that is too low shows the hint, one at its end the mark;
  // both hide the price.
  const shown = () => [btnSkillUp.disabled, labDesc.visible, labFull.visible, boxCost.visible];
  expect([...shown(), labDesc.text]).toEqual([true, true, false, false, '神器3级后可继续升级']);
  // The spread makes a copy, so the sandbox's relic stays at level 1 and only the client sees 60
  // and 12.
  bench.notice('3.27', { infos: [{ ...record(), lev: 60, skilllev: 12 }] });
  expect(shown()).toEqual([true, false, true, false]);
  await bench.open(relicLevManager);
  const { boxBtn, labLevCost1 } = relicLevManager.view;
  expect([boxBtn.disabled, labLevCost1.text]).toEqual([true, '0/0']);
});

test('costs number the currencies as those of hero levels do', async () => {
  const { cost2 } = growthRow(TplType.RELIC_REFINE, 1, 0)!;
  const [gold = 0] = cost2;
  cost2[0] = 3;
  await play();
  await bench.open(relicRefineManager);
  // The page is drawn by now, so the row gets its own currency back before the check; a failing
  // check would otherwise leave the 3 for later tests, as growthRow hands out one shared row.
  cost2[0] = gold;
  expect(relicRefineManager.view.imgCost2.resID).toBe(CoinType.getCoinResId(CoinType.EXPERIENCE));
});

test.each([
  [9, 0, 0],
  [10, 0, 5],
  [25, 4, 10],
  [60, 20, 20],
])('a relic of level %i with emblem %i gets as far as %i', (lev, sylev, reach) => {
  const relic = { index: 1, task: 15, lev, skilllev: 1, exp: 0, jllev: 0, sylev };
  expect(reachOf(relic)).toBe(reach);
});

test('a recast relic stays awake and gives back what was spent on it', async () => {
  await play();
  own(stones, scrolls);
  const before = [stones, scrolls].map(held);
  // Level 3 has to come before the skill step, as skill level 2 asks for it. Three steps make a
  // level, so six of the eight reach level 3 and two leave 20 experience.
  for (const way of [...Array(8).fill(RelicSys.LEVEL), RelicSys.SKILL]) {
    relicManager.reqGrow(way);
    bench.exchange();
  }
  expect(record()).toMatchObject({ lev: 3, exp: 20, skilllev: 2 });
  expect([stones, scrolls].map(held)).toEqual([before[0]! - 8, before[1]! - 2]);
  await bench.opened(RelicUpTip.getMe());
  RelicUpTip.getMe().closeMe();
  bench.run(300);
  const ask = vi.spyOn(MessageBox, 'showMsg').mockReturnValue(null!);
  bench.tap(relicManager.view.btnRedo);
  // The second argument of showMsg is the callback; calling it with true plays the player's yes,
  // which the mocked box cannot give.
  ask.mock.calls[0]![1]!(true);
  bench.exchange();
  expect([stones, scrolls].map(held)).toEqual(before);
  expect(relicManager.CurrRelic).toEqual(newRelic(1));
  expect(relicManager.view.btnRedo.visible).toBe(false);
  ask.mockRestore();
});

test('the page of levels shows what the relic has in battles, skins included', async () => {
  await play();
  Object.assign(record(), { lev: 7, exp: 20 });
  bench.notice('3.27', { infos: [record()] });
  const attack = () => relicLevManager.view.listAttrLev.array![0]!.value;
  const before = attack();
  expect(relicStrength(guest.player, 1)!.values[2]).toBe(before);
  give(guest.player, '203006_10');
  SysRef.sendRpcNotice(RelicFashionCmd.REQ_ACTIVE, { nId: 101, nTaskIndex: 0 });
  SysRef.sendRpcNotice(RelicFashionCmd.REQ_USE, { nId: 101, nGodWeaponId: 1 });
  bench.exchange();
  relicLevManager.renderPanel();
  // The skin adds 5 percent, rounded down: an attack of 130 would become 136, from 136.5.
  expect(attack()).toBe(Math.floor(before * 1.05));
  expect(relicStrength(guest.player, 1)!.values[2]).toBe(attack());
  lineUps.of(guest.player)[0]!.relic = 1;
  expect(partyOf(guest.player).relic).toMatchObject({ id: 1, skin: 101 });
});

test('of the tasks for a skin each is taken by itself, and the last one brings the skin', async () => {
  await play();
  reached(guest.player, 'stages', 30);
  did(guest.player, 'bossFights', 30);
  did(guest.player, 'quickHunts', 20);
  did(guest.player, 'itemsUsed', 40);
  const skins = [0, 1, 2, 3].map((nTaskIndex) => {
    SysRef.sendRpcNotice(RelicFashionCmd.REQ_ACTIVE, { nId: 102, nTaskIndex });
    bench.exchange();
    return hasSkin(guest.player, 102);
  });
  expect(skins).toEqual([false, false, false, true]);
});

test('a lent skin ends at its time', () => {
  const tpl = { actByItem: 0, avT: 3, reqTask: [1, 2] } as RelicFashionInfo;
  const lent = (nTask: number, rest: number) =>
    isActive({
      tpl,
      ins: { nId: 1, nTask, dwTimesec: ModelRoot.data.serverNow + rest, dwGwId: 0 },
    });
  // Both tasks are needed, bits 0 and 1: 3 has both, 7 has them and one more that is not asked
  // for, 1 lacks the second. With 0 seconds left even 3 is over, because a lent skin needs more
  // than 0.
  expect([lent(3, 10), lent(7, 10), lent(3, 0), lent(1, 10)]).toEqual([true, true, false, false]);
});

test('a team gets a relic, and takes one from another team only when asked', async () => {
  await play(2);
  const man = { setRelic: vi.fn(), takeRelic: vi.fn() } as unknown as LineUpWindow;
  const panel = RelicOperPanel.getMe();
  const choice = { man, fmtType: 4, index: 1 };
  const rows = () => panel.view.listRelic.array as CarriedRelic[];
  panel.open(choice);
  await bench.opened(panel);
  expect(rows().map(({ acted, isEquiped }) => [acted, isEquiped])).toEqual([
    [true, true],
    [true, false],
    [false, false],
    [false, false],
    [false, false],
  ]);
  panel.open({ ...choice, saveRelic: { 4: 1, 5: 2, 6: 0 }, types: [4, 5, 6] });
  // Relic 1 is carried by this very team and reads 0, although the map gives it team 1. Relic 2
  // belongs to type 5, the second in types, so it reads 2.
  expect(rows().map(({ teamEquip }) => teamEquip)).toEqual([0, 2, 0, 0, 0]);
  const ask = vi.spyOn(MessageBox, 'showMsg').mockReturnValue(null!);
  // Position 1 is relic 2, which team 2 has, so the tap asks first and takeRelic waits for the
  // callback.
  bench.tap(panel.view.listRelic.cellOf(1)!.controls.act);
  expect(man.takeRelic).not.toHaveBeenCalled();
  ask.mock.calls[0]![1]!(true);
  expect(man.takeRelic).toHaveBeenCalledWith(4, 2, 2);
  expect(panel.isOpen).toBe(false);
});
